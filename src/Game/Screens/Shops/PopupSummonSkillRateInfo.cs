/*
 * Shows the chance of each skill at one summon level and lets two arrow buttons step through the
 * levels. Build makes the popup with one line per entry of SkillCsvData.list; OnCreate then
 * collects those lines, names them and fetches the rate rows. RefreshInfo rewrites the rates and
 * titles from currentLevel, and Turn calls it after each step. Lines, skills and rate rows are
 * matched by position alone, so the skill table and the rate table must keep the same order.
 */
namespace Orvantis.Game;

/// <summary>Chances of every skill at one summon level.</summary>
public sealed class PopupSummonSkillRateInfo : BaseFrame
{
    const float CellSize = 52;

    public SceneObject itemParent;
    public Label textLevelTitle, textLevelButton;
    public Button buttonPrev, buttonNext;
    public SummonSkillRateItem[] summonSkillRateItems = [];
    public List<EquipmentRateCsvData> summonRateData = [];
    public int currentLevel = 1;

    public override void OnCreate()
    {
        // Finds the lines that Build hung under itemParent, so Build has to run first.
        summonSkillRateItems = [.. itemParent.GetAllBelow<SummonSkillRateItem>()];
        // The rate of 0 is a filler that RefreshInfo overwrites below; a skill without a rate row
        // keeps it.
        foreach (var (i, skill) in SkillCsvData.list.Take(summonSkillRateItems.Length).Index())
            summonSkillRateItems[i].SetSkill(skill, 0);
        summonRateData = EquipmentRateCsvData.typeListDict.GetValueOrDefault(EquipmentRateCsvData.Type.skill) ?? [];
        buttonPrev.Clicked.Add(OnClickPrev);
        buttonNext.Clicked.Add(OnClickNext);
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        // Levels count from 1 and the rates from 0: level 3 reads summonRates[2].
        foreach (var (i, row) in summonRateData.Take(summonSkillRateItems.Length).Index())
            summonSkillRateItems[i].textRate.Text = SummonRateItem.TextOf(row.summonRates[currentLevel - 1]);
        // Turn does not clamp, so these two switches hold currentLevel between 1 and
        // SummonKind.TopLevel.
        buttonPrev.Interactable = currentLevel > 1;
        buttonNext.Interactable = currentLevel < SummonKind.TopLevel;
        textLevelTitle.Text = LocalizeString.Format("Lv.{0} 확률".LC(), currentLevel);
        textLevelButton.Text = $"Lv.{currentLevel}";
    }

    public void OnClickPrev() => Turn(-1);
    public void OnClickNext() => Turn(1);

    void Turn(int by)
    {
        currentLevel += by;
        RefreshInfo();
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
    }

    public static SceneObject Build(out PopupSummonSkillRateInfo popup)
    {
        popup = new();
        var list = ListOf(out popup.itemParent, columns: 2, rowHeight: 64, gap: 4).Sized(612, 380);
        foreach (var _ in SkillCsvData.list)
            popup.itemParent.Children.Add(Line());
        return Popup("PopupSummonSkillRateInfo", popup, "소환 확률", 660, Column(612,
            Text(out popup.textLevelTitle, 18, Palette.Value, Align.Center, ink: true),
            list,
            Row(Space().Growing(), Arrow("ButtonPrev", out popup.buttonPrev).Flipped(), Text(out popup.textLevelButton, 18, align: Align.Center).Sized(120, 44),
                Arrow("ButtonNext", out popup.buttonNext), Space().Growing())));
    }

    static SceneObject Line()
    {
        var item = new SummonSkillRateItem();
        return Widgets.Row("SummonSkillRateItem", item, 64, Cell(out item.itemSkill, CellSize), [Text(out item.textName, 15)],
            Text(out item.textRate, 15, Palette.Value, Align.Right).Sized(72, 44));
    }
}

/// <summary>The chance of one skill.</summary>
public sealed class SummonSkillRateItem : Component
{
    public Item itemSkill;
    public Label textName, textRate;

    public void SetSkill(SkillCsvData skill, float rate)
    {
        itemSkill.SetSkillCsvData(skill, 0, 0);
        textName.Text = skill.name;
        textRate.Text = SummonRateItem.TextOf(rate);
    }
}
