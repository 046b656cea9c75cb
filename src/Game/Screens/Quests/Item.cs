namespace Orvantis.Game;

/// <summary>The square cell that shows one reward, item or amount, everywhere in the game.</summary>
public partial class Item : Component
{
    public enum Type { Gear, Craft, Equipment, Resource, PetInfo, Skill, Null }

    public Image? imageBack;
    public Image imageFrame;
    public Image imageIcon;
    public Image? imageLock;
    public Label textCount;

    /// <summary>Rank of equipment, or level of a skill.</summary>
    public Label textSubRank;
    public Label? textRewardTime;

    /// <summary>A cell that can be chosen shows no tooltip.</summary>
    public SceneObject? imageSelected;
    public Button button;
    public Image? imageNotice;
    public SceneObject? fxResult, fxResultRare, fxResultEpic, fxResultLegend, fxResultMythic, resultRankUp;

    /// <summary>What shakes when the cell appears.</summary>
    public SceneObject imgGroup;
    public readonly EngineEvent<Item> eventSelectItem = new();

    /// <summary>Shows a reward; null hides the cell.</summary>
    public void SetReward(QELReward? reward, string prefix) { }
}
