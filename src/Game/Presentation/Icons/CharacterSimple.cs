/*
 * Ties a hero's id to a square icon and passes data and colours on to its CharacterIconUI.
 */
namespace Orvantis.Game;

/// <summary>One hero of a line-up.</summary>
public sealed class CharacterSimple : Component
{
    public CharacterIconUI iconUI;
    public string? uniqueId;

    public void SetData(string uniqueId, int level, int grade, int upgrade, int basePastMemory, int randomBuffPastMemory, float expRate)
    {
        this.uniqueId = uniqueId;
        // The id also serves as the name by which SetData looks the hero up in CharacterCsvData.
        iconUI.SetData(uniqueId, level, grade, upgrade, basePastMemory, randomBuffPastMemory, expRate);
    }

    public void SetColorGray() => iconUI.SetColorActive(false, true);
    public void SetColorNormal() => iconUI.SetColorActive(true, true);

    public static SceneObject Build(float size)
    {
        // The component and the out argument below share this one object, so the picture reaches
        // the component although it is assigned later. Labels and bar stay null.
        var icon = new CharacterIconUI();
        return new("CharacterSimple")
        {
            UiRect = new() { Size = new(size) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/cell-common"), TakesPointer = false }, new CharacterSimple { iconUI = icon }],
            Children = [Picture(out icon.icon, "", size - 6).In(new() { Size = new(size - 6) })],
        };
    }
}
