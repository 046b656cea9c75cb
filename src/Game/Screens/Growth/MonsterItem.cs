namespace Orvantis.Game;

/// <summary>A monster of a set, and how far it is researched; a click leads to its research.</summary>
public sealed class MonsterItem : Component
{
    public Image imageIcon, objectLock;
    public Label textLevel;
    public Button button;

    string _uniqueId = "";

    public static SceneObject Build(out MonsterItem monster, float size)
    {
        var cell = Cell(out var item, size);
        monster = new() { imageIcon = item.imageIcon, objectLock = item.imageLock!, textLevel = item.textCount, button = item.button };
        return cell.With(monster);
    }

    public override void OnCreate() => button.Clicked.Add(ShowResearch);

    public void SetMonster(string uniqueId, int level, bool locked)
    {
        _uniqueId = uniqueId;
        imageIcon.Sprite = CharacterIconSystem.GetMonster(uniqueId);
        textLevel.Text = LocalizeString.Format("Lv.{0}", level);
        (imageIcon.SceneObject.Active, textLevel.SceneObject.Active, objectLock.SceneObject.Active) = (true, true, locked);
    }

    void ShowResearch()
    {
        GotoUtil.Instance?.Goto_UpgradeFrame_Monster();
        // The list has its places only after its tab has opened.
        zv.delayCallIgnoreTimeScale(0.1f, () => CharacterMonsterPanel.Instance.Alive()?.Show(_uniqueId));
    }
}
