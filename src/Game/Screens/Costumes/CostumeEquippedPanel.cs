/*
 * Lets the player try costumes on a figure without touching the record. tempEquippedCostumes holds
 * what is tried on, and Worn reads what the record says; the difference decides the frames and
 * CanEquip. Show changes one slot and redraws its cell, the frames and the figure, while Reset
 * copies the record back. The panel also listens to the user's costume events after OnStart, to
 * keep its cells current.
 */
using Type = Orvantis.Game.CostumeCsvData.Type;

namespace Orvantis.Game;

/// <summary>The hero as he would look; nothing is worn for real until the player says so.</summary>
public sealed class CostumeEquippedPanel : Component
{
    public const float Width = 376, Top = 162, Foot = 675;
    const float CellSize = 40, CellGap = 4, CellsFromFoot = 92;

    /// <summary>
    /// The Type values serve as indexes into the cells and both costume arrays, so they must run
    /// from 0 without gaps.
    /// </summary>
    static readonly int slots = Enum.GetValues<Type>().Length;

    public CostumeItem[] costumeItems = new CostumeItem[slots];
    public CharacterSkeleton characterSkeleton;
    SceneObject sparks;
    public Sprite? spriteBase = Assets.Get<Sprite>("UI/cell-common"), spriteTempEquipped = Assets.Get<Sprite>("UI/cell-tried");

    /// <summary>By slot, as in the record.</summary>
    public readonly string?[] tempEquippedCostumes = new string?[slots];

    /// <summary>
    /// Read afresh at each use, so a change in the record is seen at once.
    /// </summary>
    static string?[] Worn => User.instance.userInfo.myEquippedCostumes;

    /// <summary>He tries on something else than he wears, and all of it is his.</summary>
    public bool CanEquip => tempEquippedCostumes.Where(static (id, slot) => !IsWorn(id, slot)).Any()
        && tempEquippedCostumes.All(static id => string.IsNullOrEmpty(id) || User.instance.GetMyCostume(id) > 0);

    public static SceneObject Build(out CostumeEquippedPanel panel)
    {
        panel = new() { characterSkeleton = new() { skeletonGraphic = new() { Data = Assets.Get<SkeletonData>("Rig/hero") } } };
        var board = new SceneObject("Outfit")
        {
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel") }, panel],
            Children =
            [
                Picture("Fx/glow:7DFFEE", 400).In(new() { Size = new(380, 420), AnchoredPosition = new(0, 60) }),
                Picture("Fx/ring", 240).In(new() { Size = new(240, 116), AnchoredPosition = new(0, -70) }),
                new("Figure")
                {
                    UiRect = new() { Size = default, AnchoredPosition = new(0, -70) },
                    LocalScale = new(1.24f, 1.24f, 1),
                    Components = [panel.characterSkeleton.skeletonGraphic, panel.characterSkeleton],
                },
                CharacterUpgradePanel.Sparks(40, 3.6f, 0.4f).As(out panel.sparks),
            ],
        };
        // Centres the row of cells, each 44 from the next. If there were five slots, the offsets
        // would run from -88 through 0 to 88.
        for (var i = 0; i < slots; i++)
            board.Children.Add(CostumeItem.Build(out panel.costumeItems[i], CellSize, inList: false)
                .At((i - (slots - 1) / 2f) * (CellSize + CellGap), CellsFromFoot, Align.Bottom));
        return board.OnBoardDown(84, Top, Width, Foot - Top);
    }

    public void ShowPutOn()
    {
        characterSkeleton.SceneObject.DOSparkle(0.45f, 1.08f, ease: Ease.OutBack, ignoreTimeScale: true, maxScale: 1.08f);
        CharacterUpgradePanel.Restart(sparks);
    }

    public override void OnStart()
    {
        // The figure gets the array itself, not a copy. Show later writes into that array and
        // merely calls RefreshSkeleton, so the array must be changed in place and never replaced.
        characterSkeleton.SetEquippedCostumes(tempEquippedCostumes);
        // Fills the array from the record before the figure is first drawn.
        Reset();
        characterSkeleton.RefreshSkeleton();
        User.instance.eventChangeEquippedCostume += RefreshInfo;
        User.instance.eventChangeCostume += OnChangeCostume;
    }

    public override void OnEnable() => characterSkeleton.skeletonGraphic.Play("idle", loop: true);

    /// <summary>
    /// Drops what was tried on. It redraws cells and frames but not the figure: a caller who wants
    /// that too must call RefreshSkeleton, as OnStart does. The record needs an entry for each
    /// slot, or the copy throws.
    /// </summary>
    public void Reset()
    {
        Array.Copy(Worn, tempEquippedCostumes, slots);
        RefreshInfo();
    }

    /// <summary>
    /// Fills the cells from what is worn, not from what is tried on; an empty slot gets no row. An
    /// id in the record must exist in the costume table, or the lookup throws.
    /// </summary>
    public void RefreshInfo()
    {
        for (var i = 0; i < slots; i++)
            costumeItems[i].SetData(string.IsNullOrEmpty(Worn[i]) ? null : CostumeCsvData.dict[Worn[i]!], (Type)i);
        RefreshItemFrames();
    }

    /// <summary>Tries something on, or takes it off.</summary>
    public void Show(CostumeCsvData? row, Type type)
    {
        // A null row empties the slot, which is how a costume is taken off.
        tempEquippedCostumes[(int)type] = row?.uniqueId;
        costumeItems[(int)type].SetData(row, type);
        RefreshItemFrames();
        // Comes last, since the figure is drawn from the slot changed above.
        characterSkeleton.RefreshSkeleton();
    }

    /// <summary>
    /// A slot that differs from the record gets the "tried" frame, also when its costume was taken
    /// off.
    /// </summary>
    public void RefreshItemFrames()
    {
        for (var i = 0; i < slots; i++)
            costumeItems[i].cell.imageFrame.Sprite = IsWorn(tempEquippedCostumes[i], i) ? spriteBase : spriteTempEquipped;
    }

    /// <summary>
    /// An empty slot can be null, as Show leaves it, or an empty string; both count as the same, so
    /// taking off nothing is no change.
    /// </summary>
    static bool IsWorn(string? id, int slot) => (id ?? "") == (Worn[slot] ?? "");

    /// <summary>
    /// Redraws only cells that show this very costume; what is tried on stays as it is.
    /// </summary>
    void OnChangeCostume(CostumeCsvData row)
    {
        foreach (var item in costumeItems)
            if (item.csvData == row)
                item.RefreshCostume();
    }
}
