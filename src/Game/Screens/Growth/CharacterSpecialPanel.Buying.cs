/*
 * Buys levels of the chosen special ability with dark matter and resets all of them for gems. The
 * total of all levels before the purchase sets the price, the unlocking and the quest counts, so
 * it is read once at the start. A reset goes through a confirmation, returns the dark matter spent
 * on the counted levels and clears each ability both in the player record and in the save data.
 * Both end with an effect over the rows.
 */
namespace Orvantis.Game;

public sealed partial class CharacterSpecialPanel
{
    const float SaveWithin = 1;

    public void OnClickUpgrade()
    {
        // Read before AddUpgrade, which raises the total and with it the price.
        var (total, row) = (Total, currentItem);
        var price = GetPrice(total);
        // The first reason that applies is shown: a locked ability is reported as locked even when
        // the dark matter is short too.
        var refusal = total < row.unlockLevel ? LocalizeString.Format("먼저 특수능력 레벨을 {0}까지 올려서 잠금을 풀어야 합니다.".LC(), row.unlockLevel)
            : price > Record.darkMatter ? "암흑물질이 부족합니다.".LC()
            : CharacterSpecialItem.LevelOf(row) >= row.maxUpgrade ? "더 이상 강화할 수 없습니다.".LC()
            : null;
        if (refusal is not null)
        {
            AlertUI.instance?.ShowAlert(refusal);
            return;
        }

        User.instance.AddUpgrade(row.uniqueId, 1);
        User.instance.Spend(nameof(UserInfo.darkMatter), price);
        Count("main_special", 1);
        // total is still the old value, so total + 1 is the level just reached.
        Count("normal_special", total + 1);
        Count("sevenDay2_7_special", total + 1);
        // Logged after the payment and the raise: dark matter and the ability's level are the new
        // ones, while the result holds the old total.
        User.Note("성장", "특수능력", null, row.name, "암흑물질", Record.darkMatter, -price, CharacterSpecialItem.LevelOf(row), result: total.ToString());
        ShowUpgradeEffectAni();
        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
    }

    public void OnClickReset()
    {
        const int price = GameConst.CharacterSpecialResetPrice;
        var total = Total;
        if (total < 1)
            AlertUI.instance?.ShowAlert("초기화할 능력이 없습니다.".LC());
        else if (Record.allDia < price)
            AlertUI.instance?.ShowAlert("보석이 부족합니다.".LC());
        else
            PopupConfirm.instance?.SetTitleAndDescAndPrice("초기화".LC(), "보석을 소모하여\n모든 특수능력을 초기화 하시겠습니까?".LC(),
                price.ToStringLC("N0"), Assets.Get<Sprite>("Icons/gem"), false, () => Reset(total, price));
    }

    /// <summary>All dark matter comes back.</summary>
    void Reset(int total, int price)
    {
        // Level n was bought at GetPrice(n - 1), so the sum runs from 0 to total - 1. A total of 3
        // gives back 100 + 150 + 200 = 450. It relies on GetPrice being the formula that was
        // charged.
        var refund = Enumerable.Range(0, total).Sum(GetPrice);
        foreach (var row in Rows)
        {
            Record.ResetUpgrade(row.uniqueId);
            // The zero is also written under the ability's own save key, beside the change to the
            // record.
            GameSaveDataManager.instance?.SetInt("upgrade_" + row.uniqueId, 0);
        }
        // Once, after the loop, when all the levels are already 0.
        User.instance.attrList[0].RecalcStatWithUpgradeEvent();
        var darkMatter = User.instance.Gain(nameof(UserInfo.darkMatter), refund);
        Record.SubtractDia(price, "성장", "특수능력", null, "초기화", rate: darkMatter, time: refund);
        ShowResetEffectAni();
    }

    /// <summary>A quest that asks for that total counts each level once.</summary>
    static void Count(string quest, int level)
    {
        // A missing quest counts as 0. With the quest at 5, reaching total 6 adds 1; after a
        // reset, reaching total 1 adds nothing, so levels bought again are not counted twice.
        if ((User.instance.GetQuestInfo(quest)?.count ?? 0) < level)
            User.instance.AddQuestCount(quest, 1);
    }

    void ShowUpgradeEffectAni()
    {
        // Rows and items share one order, set in OnStart, so the index of the data row finds its
        // widgets.
        var item = characterSpecialItems[Rows.IndexOf(currentItem)];
        Sparkle(item.icon.SceneObject, 0.9f, 1.1f);
        Sparkle(item.imageFrame.SceneObject, 1, 1);
        Sparkle(buttonUpgrade.SceneObject, 1, 1);
        CharacterUpgradePanel.Restart(item.fxUpgrade);
        AudioClips.PlayForUI(AudioClips.Instance?.upgradeSound);

        static void Sparkle(SceneObject part, float flash, float most) =>
            part.DOSparkleColorAddDescendantsAndSelf(0.3f, 1, SquashOption.None, Color.White, flash, Ease.InBack, ignoreTimeScale: true, maxScale: most);
    }

    void ShowResetEffectAni()
    {
        foreach (var (i, item) in characterSpecialItems.Index())
        {
            var group = item.Need<CanvasGroup>();
            // Starts from full, so a reset during a running fade does not take a half-faded row as
            // its normal look. Two loops, out and back, end at 1 again; the sixth row starts after
            // 0.25.
            group.Alpha = 1;
            group.DOFade(0, 0.1f).Ease(Ease.OutCubic).Loop(2, back: true).Real().After(i * 0.05f).Link(item.SceneObject);
        }
        AudioClips.PlayForUI(AudioClips.Instance?.liberationCompletetSound);
    }
}
