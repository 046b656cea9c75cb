/*
 * Lists raised monsters with their levels before and after, in a popup that reuses its rows. A
 * caller hands the results to SetResults, which fills one CharacterMonsterUpgradeItem for each and
 * then opens the popup; confirming closes it.
 */
namespace Orvantis.Game;

/// <summary>A line that was raised, with its levels before and after.</summary>
public sealed record MonsterUpgradeResult(CharacterCsvData csvData, int prevLevel, int currentLevel);

/// <summary>Lists what the raising of all lines has done.</summary>
public sealed class PopupMonsterResult : BaseFrame
{
    const float RowHeight = 64;

    [Manager]
    public static PopupMonsterResult? instance;

    public SceneObject monsterItemParent;

    public static SceneObject Build(out PopupMonsterResult popup)
    {
        popup = new();
        return Popup("PopupMonsterResult", popup, "몬스터 연구 결과", 600,
            ListOf(out popup.monsterItemParent).Sized(552, 360), Button(out popup.buttonConfirm!, "확인", ButtonKind.Aim, height: 60));
    }

    public void SetResults(List<MonsterUpgradeResult> results)
    {
        // Rows are added here but not removed, so their number follows the longest list so far.
        // After eight results, a list of three adds none, and the loop below switches five off.
        while (monsterItemParent.Children.Count < results.Count)
            monsterItemParent.Children.Add(CharacterMonsterUpgradeItem.Build(RowHeight));
        foreach (var (i, row) in monsterItemParent.Children.Index())
        {
            row.Active = i < results.Count;
            // A row that was switched off has no entry in results, so filling it would run past
            // the end of the list.
            if (row.Active)
                row.Need<CharacterMonsterUpgradeItem>().SetUpgradeResult(results[i]);
        }
        SetOn();
    }

    public override void OnClickConfirm()
    {
        base.OnClickConfirm();
        SetOff(false);
    }
}

/// <summary>
/// A reusable row: SetUpgradeResult overwrites the data, picture and text that an earlier result
/// left in it.
/// </summary>
public sealed class CharacterMonsterUpgradeItem : Component
{
    public Label textTitle;
    public Image imageMonster;
    public CharacterCsvData monsterData;

    public static SceneObject Build(float height)
    {
        var item = new CharacterMonsterUpgradeItem();
        return Row("CharacterMonsterUpgradeItem", item, height, Picture(out item.imageMonster, "", 48), [Text(out item.textTitle, 17)]);
    }

    public void SetUpgradeResult(MonsterUpgradeResult result)
    {
        monsterData = result.csvData;
        imageMonster.Sprite = CharacterIconSystem.GetMonster(monsterData.template);
        textTitle.Text = $"{monsterData.name} Lv.{result.prevLevel} → Lv.{result.currentLevel}";
    }

    /// <summary>
    /// Tied to enabling and not to filling, so new results on a row that simply stays enabled do
    /// not start the sparkle.
    /// </summary>
    public override void OnEnable() =>
        imageMonster.SceneObject.DOSparkle(0.3f, 1.1f, SquashOption.None, Color.White, 0.9f, Ease.InBack, maxScale: 1.1f);
}
