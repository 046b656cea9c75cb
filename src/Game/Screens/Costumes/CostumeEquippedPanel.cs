using Type = Orvantis.Game.CostumeCsvData.Type;

namespace Orvantis.Game;

/// <summary>The hero as he would look; nothing is worn for real until the player says so.</summary>
public sealed class CostumeEquippedPanel : Component
{
    public const float Width = 372, Top = 162, Foot = 675;
    const float CellSize = 68;

    static readonly int slots = Enum.GetValues<Type>().Length;

    public CostumeItem[] costumeItems = new CostumeItem[slots];
    public CharacterSkeleton characterSkeleton;
    public Sprite? spriteBase = Assets.Get<Sprite>("UI/cell-common"), spriteTempEquipped = Assets.Get<Sprite>("UI/cell-legend");

    /// <summary>By slot, as in the record.</summary>
    public readonly string?[] tempEquippedCostumes = new string?[slots];

    static string?[] Worn => User.instance.userInfo.myEquippedCostumes;

    public static SceneObject Build(out CostumeEquippedPanel panel)
    {
        panel = new() { characterSkeleton = new() { skeletonGraphic = new() { Data = Assets.Get<SkeletonData>("Rig/hero") } } };
        var board = new SceneObject("Outfit")
        {
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }, panel],
            Children =
            [
                Picture("Fx/glow:7DFFEE", 340).In(new() { Size = new(300, 360), AnchoredPosition = new(0, 30) }),
                Picture("Fx/ring", 200).In(new() { Size = new(200, 100), AnchoredPosition = new(0, -92) }),
                new("Figure")
                {
                    UiRect = new() { Size = default, AnchoredPosition = new(0, -92) },
                    LocalScale = new(1.05f, 1.05f, 1),
                    Components = [panel.characterSkeleton.skeletonGraphic, panel.characterSkeleton],
                },
            ],
        };
        for (var i = 0; i < slots; i++)
            board.Children.Add(CostumeItem.Build(out panel.costumeItems[i], CellSize, inList: false).At(14, 18 + i / 2 * (CellSize + 22), i % 2 == 0 ? Align.TopLeft : Align.TopRight));
        return board.OnBoardDown(84, Top, Width, Foot - Top);
    }

    public override void OnStart()
    {
        characterSkeleton.SetEquippedCostumes(tempEquippedCostumes);
        Reset();
        characterSkeleton.RefreshSkeleton();
        User.instance.eventChangeEquippedCostume += RefreshInfo;
        User.instance.eventChangeCostume += OnChangeCostume;
    }

    public override void OnEnable() => characterSkeleton.skeletonGraphic.Play("idle", loop: true);

    public void Reset()
    {
        Array.Copy(Worn, tempEquippedCostumes, slots);
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        for (var i = 0; i < slots; i++)
            costumeItems[i].SetData(string.IsNullOrEmpty(Worn[i]) ? null : CostumeCsvData.dict[Worn[i]!], (Type)i);
        RefreshItemFrames();
    }

    /// <summary>Tries something on, or takes it off.</summary>
    public void Show(CostumeCsvData? row, Type type)
    {
        tempEquippedCostumes[(int)type] = row?.uniqueId;
        costumeItems[(int)type].SetData(row, type);
        RefreshItemFrames();
        characterSkeleton.RefreshSkeleton();
    }

    public void RefreshItemFrames()
    {
        for (var i = 0; i < slots; i++)
            costumeItems[i].cell.imageFrame.Sprite = (tempEquippedCostumes[i] ?? "") == (Worn[i] ?? "") ? spriteBase : spriteTempEquipped;
    }

    void OnChangeCostume(CostumeCsvData row)
    {
        foreach (var item in costumeItems)
            if (item.csvData == row)
                item.RefreshCostume();
    }
}
