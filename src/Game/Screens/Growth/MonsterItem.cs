namespace Orvantis.Game;

/// <summary>A monster of a set, and how far it is researched.</summary>
public sealed class MonsterItem : SetMember
{
    public void SetMonster(string uniqueId, int level, bool locked) => Show(uniqueId, level, locked);

    protected override void ShowPicture() => imageIcon.Sprite = CharacterIconSystem.GetMonster(_uniqueId);

    protected override void GoToIt()
    {
        GotoUtil.Instance?.Goto_UpgradeFrame_Monster();
        // The list has its places only after its tab has opened.
        zv.delayCallIgnoreTimeScale(0.1f, () => CharacterMonsterPanel.Instance?.Show(_uniqueId));
    }
}
