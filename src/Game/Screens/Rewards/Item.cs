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

    /// <summary>What shakes when the cell appears; all of it unless set.</summary>
    public SceneObject imgGroup;
    public readonly EngineEvent<Item> eventSelectItem = new();

    public Type type = Type.Null;

    /// <summary>The currency of a resource cell.</summary>
    public QELReward.Type rewardType;
    public SkillCsvData? skillCsvData;
    public EquipmentCsvData? equipmentCsvData;
    public CostumeCsvData? costumeCsvData;

    /// <summary>Explained as in the shop.</summary>
    public QELReward? qelReward;
    public string? tooltipStr;
    public Vector3 _oriPos;

    CanvasGroup? _canvasGroup;

    public override void OnCreate()
    {
        Show(imageNotice, false);
        button.Clicked.Add(OnClickItem);
        _canvasGroup = Get<CanvasGroup>();
    }

    public override void OnDisable()
    {
        foreach (var effect in new[] { fxResultRare, fxResultEpic, fxResultLegend, fxResultMythic, resultRankUp })
            Show(effect, false);
        ResetAni();
    }

    /// <summary>Where it rests, for screens that move it.</summary>
    public void RefreshSaveOriPos() => _oriPos = (imgGroup ?? SceneObject).Position;

    static void Show(Component? part, bool on) => Show(part.Alive()?.SceneObject, on);

    static void Show(SceneObject? part, bool on)
    {
        if (part != null)
            part.Active = on;
    }
}
