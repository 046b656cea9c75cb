/*
 * Stacks the bonus rows of one type, either level bonuses or vote buffs. Init makes the rows from
 * the table, and RefreshInfo makes them if need be and then updates their marks for the player's
 * guild.
 */
namespace Orvantis.Game;

/// <summary>What the guild gives its members: for its levels, or for their votes.</summary>
public sealed class GuildBonusPanel : Component
{
    public const int Levels = 1, Votes = 2;

    public int type = Levels;
    public SceneObject bonusItemParent;
    public GuildBonusItem[] bonusItems = [];

    public static SceneObject Build(int type, out GuildBonusPanel panel)
    {
        panel = new() { type = type };
        return new SceneObject("GuildBonusPanel")
        {
            UiRect = new() { Size = new(312, 40), FitHeight = true },
            Components = [new Stack { Down = true, Stretch = true, Spacing = 6 }, panel],
        }.As(out panel.bonusItemParent);
    }

    public override void OnCreate() => Init();

    public void Init()
    {
        // Lets Init run from both OnCreate and RefreshInfo without doubling rows. If the table has
        // nothing for the type, the array stays empty and the next call tries again.
        if (bonusItems.Length > 0 || !GuildBonusCsvData.typeDictList.TryGetValue(type, out var rows))
            return;

        bonusItems = new GuildBonusItem[rows.Count];
        for (var i = 0; i < rows.Count; i++)
        {
            bonusItemParent.Children.Add(GuildBonusItem.Build(out bonusItems[i], hasVotes: type == Votes));
            bonusItems[i].SetCsvData(rows[i]);
        }
    }

    public void RefreshInfo()
    {
        Init();
        foreach (var item in bonusItems)
            item.RefreshMarks(User.instance.guildInfo);
    }
}
