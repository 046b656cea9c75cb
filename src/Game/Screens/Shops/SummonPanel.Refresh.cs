/*
 * Keeps the panel's texts, pictures, gauges and badges in step with the user's data. Most events
 * and a change of tab only raise needRefresh; OnLateFrame lowers it and calls Draw, so the many
 * changes of one summon cost a single redraw. OnEnable fills the gauges at once when the panel
 * appears, while Draw lets them glide. RefreshNotice also runs alone when only the record of taken
 * rewards changed.
 */
namespace Orvantis.Game;

// What the panel shows of a kind; drawn once a frame at most.
public sealed partial class SummonPanel
{
    const float GaugeTime = 0.3f;

    /// <summary>
    /// Indexed by the number of the gear type, so the order must follow the enum. Adding _T to a
    /// picture's name gives the icon on the left.
    /// </summary>
    static readonly (string Title, string Picture)[] slots =
    [
        ("스마트폰 소환<size=80%><color=#0bcef4> [공격력]</color></size>", "store_Phone"),
        ("옷 소환<size=80%><color=#0bcef4> [생명력]</color></size>", "store_Cloth"),
        ("헤드셋 소환<size=80%><color=#0bcef4> [EP 회복]</color></size>", "store_Headset"),
        ("보호구 소환<size=80%><color=#0bcef4> [방어력]</color></size>", "store_Gaiter"),
        ("장갑 소환<size=80%><color=#0bcef4> [EP]</color></size>", "store_Glove"),
        ("장신구 소환<size=80%><color=#0bcef4> [생명력 회복]</color></size>", "store_Acc"),
        ("생체칩 소환<size=80%><color=#0bcef4> [치명타 효과]</color></size>", "store_Vr"),
    ];

    public void RefreshInfo() => needRefresh = true;

    public override void OnLateFrame()
    {
        // Without user data the request stays raised and is served in the first frame that has it.
        if (!needRefresh || User.instance?.userInfo is null)
            return;

        // Lowered before Draw, so that a request raised while drawing is kept for the next frame.
        needRefresh = false;
        Draw();
    }

    public override void OnEnable()
    {
        pageOfRates.url = QELConst.rateInfoUrl;
        pageOfRates.SceneObject.Active = LocalizeManager.instance?.IsKorean() == true && HttpNetworkManager.HasPage(pageOfRates.url);
        if (User.instance?.userInfo is null)
            return;

        // OnDisable stopped the shine but left the badge on, and RefreshNotice starts it only when
        // the badge changes, so it has to be started again here.
        if (iconNoticeForRewardButton.Active)
            buttonRewardInfo.Need<Image>().DOShineStart();
        ShowExp(animated: false);
    }

    public override void OnDisable()
    {
        if (iconNoticeForRewardButton.Active)
            buttonRewardInfo.Need<Image>().DOShineStop();
    }

    void Draw()
    {
        var kind = Kind;
        textTitle.Text = kind.Title;
        if (kind.IsGear)
        {
            var (title, picture) = slots[(int)type];
            textTitle.Text = title.LC();
            imageIconCenter.Sprite = imageEcho.Sprite = CharacterIconSystem.GetUIIcon(picture);
            imageIconSimple.Sprite = CharacterIconSystem.GetUIIcon(picture + "_T");
        }

        // With a Step of 10 and a Level of 13 above TopLevel this reads Lv.10(+3).
        textLevel.Text = kind.Level > SummonKind.TopLevel ? $"Lv.{kind.Step}<size=80%>(+{kind.Level - kind.Step})</size>" : $"Lv.{kind.Step}";
        // The largest summon that can be paid leads; the single one leads also when none can be.
        var leading = CanPay(2) ? 2 : CanPay(1) ? 1 : 0;
        buttonSummon1.Need<PriceLook>().Show(prices[0].ToStringLC("N0"), CanPay(0), leads: leading == 0);
        ShowPull(1, buttonSummon11, imagePriceIcon11, textMyBox11, textMileage11, leading == 1);
        ShowPull(2, buttonSummon34, imagePriceIcon34, textMyBox34, textMileage34, leading == 2);
        textSummon34.Text = kind.CaptionOf34;
        ShowExp(animated: true);
        RefreshNotice();
    }

    bool CanPay(int summonIdx) => GetSummonBox(summonIdx) > 0 || Record.allDia >= prices[summonIdx];

    void ShowPull(int summonIdx, Button pull, Image icon, Label boxes, Label mileage, bool leads)
    {
        var owned = GetSummonBox(summonIdx);
        pull.Need<PriceLook>().Show(owned > 0 ? "1" : prices[summonIdx].ToStringLC("N0"), CanPay(summonIdx), leads);
        icon.Sprite = TextReward.IconOf(owned > 0 ? Kind.BoxOf(summonIdx) : QELReward.Type.dia);
        boxes.Text = owned > 0 ? $"x{owned.ToStringLC("N0")}" : "";
        mileage.Text = LocalizeString.Format("<color=#00e1fb>마일리지</color> {0}지급".LC(), Kind.Mileages[summonIdx]);
    }

    void ShowExp(bool animated)
    {
        textExp.Text = $"{Kind.Exp}/{Kind.ExpNeeded}";
        // The cast keeps the fraction: 30 of 40 fills the gauge to 0.75.
        imageGauge.FillTo((float)Kind.Exp / Kind.ExpNeeded, animated ? GaugeTime : 0);
        if (imageGaugeCeiling is null)
            return;

        imageGaugeCeiling.SceneObject.Parent!.Active = type == Type.skill;
        textCeiling?.Text = string.Format("신화 확정 {0}/{1}".LC(), Record.ceilingCount, GameConst.MaxCeilingCount);
        imageGaugeCeiling.FillTo((float)Record.ceilingCount / GameConst.MaxCeilingCount, animated ? GaugeTime : 0);
    }

    public void RefreshNotice()
    {
        var hasReward = Kind.HasReward;
        if (iconNoticeForRewardButton.Active != hasReward)
        {
            iconNoticeForRewardButton.Active = hasReward;
            var image = buttonRewardInfo.Need<Image>();
            if (hasReward)
                image.DOShineStart();
            else
                image.DOShineStop();
        }

        for (var slot = 0; slot < Math.Min(MarkedSlots, equipmentSubTabNoticeChildren.Length); slot++)
            equipmentSubTabNoticeChildren[slot].SetNotice(SummonKind.Of((Type)slot).HasReward);
        // Without tabs the panel's badge follows its own kind; with them it is on if any of the
        // first six tabs has one, whichever slot is open.
        noticeChild.SetNotice(equipmentSubTabNoticeChildren.Length == 0
            ? hasReward
            : equipmentSubTabNoticeChildren.Take(MarkedSlots).Any(tab => tab.IsNotice()));
    }

    void OnUpdateUserInfoInt(string key, int value)
    {
        // Keys are compared with those of the kind in view. A change of taken rewards touches only
        // badges, the other keys ask for a full redraw; value is not used because drawing reads
        // the data afresh.
        if (key == Kind.RewardedField)
            RefreshNotice();
        else if (key == Kind.LevelField || key == Kind.ExpField || (key == "ceilingCount" && type == Type.skill)
            || key is "dia" or "cashDia" || key == Kind.BoxOf(1).ToString() || key == Kind.BoxOf(2).ToString())
            RefreshInfo();
    }
}

static class GaugeFilling
{
    /// <summary>At once without a time.</summary>
    public static void FillTo(this Image gauge, float fill, float seconds)
    {
        // Ends a glide still under way, which would otherwise go on writing its own values over
        // the new ones.
        Tween.KillOf(gauge);
        if (seconds <= 0)
            gauge.Fill = fill;
        else
            Tween.To(() => gauge.Fill, value => gauge.Fill = value, fill, seconds).Ease(Ease.InOutCubic).Real().Target(gauge).Link(gauge.SceneObject);
    }
}
