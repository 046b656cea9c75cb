/*
 * Shows another player's name, power, chapter, dressed figure, six skills and six pieces of
 * equipment. Build lays out the controls, with extra lines from the caller below the texts, and
 * OnCreate ties the skin to the skeleton, which Show relies on. Show then fills chapter, figure,
 * skills and equipment from an OtherUserInfo; name and power are left to the caller. Until that
 * data is there, the caller can hide the figure with ShowFigure.
 */
namespace Orvantis.Game;

/// <summary>Another player as he fights: his figure, his skills and his equipment.</summary>
public sealed class PlayerProfile : Component
{
    const int Cells = 6;
    const float CellSize = 64;

    public Label textUserNickName, textPower, textChapter;
    public SkeletonView skeletonGraphic;
    public SkillButton[] equipedSkills = new SkillButton[Cells];
    public Item[] equipedItems = new Item[Cells];

    readonly CharacterSkeletonSkin skeletonSkin = new();

    /// <param name="lines">Below his name, power and chapter.</param>
    public static SceneObject Build(out PlayerProfile profile, float width, params SceneObject[] lines)
    {
        profile = new() { skeletonGraphic = new() { Data = Assets.Get<SkeletonData>("Rig/hero") } };
        var figure = new SceneObject("Figure")
        {
            UiRect = new() { Size = new(200, 196) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/panel"), TakesPointer = false }],
            Children = [new("Hero") { UiRect = UiRect.At(0, 20, 0, 0, Align.Bottom), LocalScale = new(0.62f, 0.62f, 1),
                Components = [profile.skeletonGraphic] }],
        };
        var texts = Column(new UiRect { Size = new(100, 196), Grow = 1 },
            Text(out profile.textUserNickName, 22, ink: true), Text(out profile.textPower, 16), Chapter(out profile.textChapter)).Spaced(4);
        texts.Need<Stack>().Align = Align.Left;
        foreach (var line in lines)
            texts.Children.Add(line);
        // Another player wrote this name, so tags in it are shown as they stand.
        profile.textUserNickName.Rich = false;

        var (skills, items) = (Line(width), Line(width));
        // Slot i of both arrays belongs to cell i of its line; Show counts on the same six
        // positions.
        for (var i = 0; i < Cells; i++)
        {
            skills.Children.Add(SkillSlot(out profile.equipedSkills[i], size: CellSize));
            profile.equipedSkills[i].forOtherUserInfo = true;
            items.Children.Add(Cell(out profile.equipedItems[i], CellSize));
        }
        return Column(width, Row(new UiRect { Size = new(width, 196) }, figure, texts).Spaced(16), skills, items).Spaced(14).With(profile);

        static SceneObject Line(float width) => Row(new UiRect { Size = new(width, CellSize + 4) }).Spaced(20).Centered();
    }

    static SceneObject Chapter(out Label chapter) => Text(out chapter, 16, Palette.Value);

    public override void OnCreate()
    {
        skeletonSkin.Init(skeletonGraphic.Skeleton, null);
        // Each pass has its own skill variable, so every button explains its own slot, with
        // whatever skill that slot holds at the time of the click.
        foreach (var skill in equipedSkills)
            skill.button.Clicked.Add(() => Explain(skill));
    }

    public override void OnEnable() => skeletonGraphic.Play("idle", loop: true);

    /// <summary>Until his profile is there, only what the list knows.</summary>
    public void ShowFigure(bool on) => skeletonGraphic.SceneObject.Active = on;

    public void Show(OtherUserInfo info)
    {
        textChapter.Text = ChapterCsvData.chapterNumDict.GetValueOrDefault(info.clearedChapterNum)?.name ?? "-";
        // Hidden while the skin changes, so the figure does not stand there in the former player's
        // costume. Showing it again below also ends a ShowFigure(false) of the caller.
        ShowFigure(false);
        // Must be set before RefreshSkeleton, which dresses the figure in them.
        skeletonSkin.equippedCostumes = info.equippedCostumes;
        skeletonSkin.RefreshSkeleton();
        ShowFigure(true);
        skeletonGraphic.Play("idle", loop: true);

        // The page of skills in use. If there are no pages or the index lies outside them, page is
        // null and all six slots are set to null; a page with four skills leaves slots 4 and 5
        // null.
        var page = info.equippedSkills?.ElementAtOrDefault(info.currentSkillSlotIdx);
        for (var i = 0; i < Cells; i++)
            equipedSkills[i].SetSkill(page?.ElementAtOrDefault(i), i);
        // The order matters, because the position picks the equipment type: the third entry, at i
        // = 2, is looked up under equipmentSub1 + 2. The six types must therefore follow one
        // another in the enum.
        int[] worn =
        [
            info.equippedEquipmentSubIdx1, info.equippedEquipmentSubIdx2, info.equippedEquipmentSubIdx3,
            info.equippedEquipmentSubIdx4, info.equippedEquipmentSubIdx5, info.equippedEquipmentSubIdx6,
        ];
        // An index that is not in the table clears the cell, so that nothing stays from the player
        // shown before.
        foreach (var (i, idx) in worn.Index())
            if (EquipmentCsvData.typeDictDict.GetValueOrDefault(EquipmentCsvData.Type.equipmentSub1 + i)?.GetValueOrDefault(idx) is { } row)
                equipedItems[i].SetEquipmentCsvData(row, 0);
            else
                equipedItems[i].SetNull();
    }

    static void Explain(SkillButton skill)
    {
        // An empty slot has no csvData, and a skill may have an empty text; neither opens a
        // tooltip.
        if (skill.csvData?.GetTooltipString(1) is { Length: > 0 } text)
            TooltipUI.instance?.Show(text, skill.SceneObject);
    }
}
