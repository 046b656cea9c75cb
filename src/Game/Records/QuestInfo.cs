namespace Orvantis.Game;

/// <summary>Progress of one quest or counter: rewards taken, and what was counted.</summary>
public sealed class QuestInfo
{
    public int level;
    public int count;

    public QuestInfo() { }
    public QuestInfo(int level, int count) => (this.level, this.count) = (level, count);
}
