/*
 * Turns a product and the player's state into what the card shows. SetData is the entry: it stores
 * csvData, which the refresh methods read, and then fills notice, reward pictures, price, texts
 * and countdown. After that OnFrame calls RefreshSaleTime, which raises eventEndSale when a
 * running countdown reaches its end. Further methods lay states over the card, such as sold out,
 * locked by chapter or complete; a later SetData rewrites the price and notice but leaves the dark
 * cover as it is.
 */
using Category = Orvantis.Game.ShopCsvData.Category;
using PriceType = Orvantis.Game.ShopCsvData.PriceType;

namespace Orvantis.Game;

// What the card tells of its product.
public sealed partial class ShopItem
{
    const float CellsWidth = 235, CellGap = 6;
    const int HalfDay = 12 * 3600;

    int Total => User.instance.GetPurchasedProductCount(csvData!.productId);
    /// <summary>
    /// A negative count from the user is read as nothing bought.
    /// </summary>
    int InPeriod => Math.Max(0, User.instance.GetPeriodProduct(csvData!.productId));

    public void SetData(ShopCsvData data)
    {
        // Must come first: the refresh methods below read csvData, not the parameter.
        csvData = data;
        textName.Text = data.name;
        imageIcon.Sprite = Assets.Get<Sprite>($"UI/ShopIcon/{data.productId}");
        // Other flags hide the badge, though its text and sprite are still set.
        imageHotNewBonus.SceneObject.Active = data.flag is "hot" or "new";
        imageHotNewBonus.Sprite = Assets.Get<Sprite>(data.flag == "new" ? "UI/tag-new" : "UI/tag");
        textHotNewBonus.Text = data.flag.ToUpperInvariant();
        RefreshNotice();
        RefreshItemIcons();
        RefreshPrice();

        textDesc.Text = data.desc;
        textInfo.Text = InfoLine();
        textInfo.SceneObject.Active = textInfo.Text.Length > 0;
        textDesc.SceneObject.Active = data.desc.Length > 0;
        textSaleRemainTime.SceneObject.Active = false;
        // Forgets the former product's countdown. Being different from 0, it makes the next call
        // refresh the label; being negative, it raises no end of sale for the new product.
        prevSaleTime = -99;
        RefreshSaleTime();
    }

    /// <summary>Something free, new or rare can be had here now.</summary>
    void RefreshNotice() => iconNotice.SetNotice(csvData switch
    {
        { priceType: PriceType.ad, productId: "dia_ad" } => InPeriod < csvData.dayLimit && User.instance.IsAdReady,
        { priceType: PriceType.ad } => false,
        _ => (Total < csvData!.limitCount || InPeriod < csvData.dayLimit)
            && (csvData.showNotice || csvData.weeklyIntIdx >= 0)
            && csvData.achievePower <= User.instance.Power,
    });

    void RefreshItemIcons()
    {
        var rewards = csvData!.rewards;
        // Goes over the cells, not the rewards, so that spare cells are passed an empty value
        // instead of keeping the former product's reward.
        for (var i = 0; i < items.Length; i++)
            items[i].SetReward(rewards.ElementAtOrDefault(i), "");

        // Many rewards overlap.
        var size = items[0].SceneObject.UiRect!.Size.X;
        // Shares the leftover width among the gaps, at most CellGap. Five cells of 40 leave 35 for
        // 4 gaps, 8.75, so 6 is used; eight need 320 of 235, which gives about -12 and an overlap.
        // Fewer than two would divide by zero or less.
        itemParent.Need<Stack>().Spacing = rewards.Count < 2 ? CellGap : MathF.Min(CellGap, (CellsWidth - rewards.Count * size) / (rewards.Count - 1));
    }

    void RefreshPrice()
    {
        var product = csvData!;
        var look = buttonBuy.Need<PriceLook>();
        var (isAd, price) = (product.priceType == PriceType.ad, PriceOf(product));
        // A dayLimit below 1 means that the product cannot be used up here.
        var isUsedUp = product.dayLimit >= 1 && InPeriod >= product.dayLimit;
        // An advertisement shows as such even when used up. A product at its limit shows "-" in
        // place of a price, and counts as affordable so that it is not marked for lack of funds.
        if (isAd || price == 0 && !isUsedUp)
            look.ShowFree(isAd ? "광고 보기" : "무료");
        else
            look.Show(isUsedUp ? "-" : price.ToStringLC("N0"), isUsedUp || Balance(product.priceType).Amount >= price,
                leads: product.achievePower <= User.instance.Power);
        if (isAd)
            buttonBuy.Need<ButtonLook>().Kind = User.instance.IsAdReady ? ButtonKind.Ad : ButtonKind.Other;

        // A free product has no currency to show; an advertisement has price 0 as a rule but keeps
        // its own icon.
        imagePriceIcon.SceneObject.Active = isAd || price > 0;
        imagePriceIcon.Sprite = isAd
            ? Assets.Get<Sprite>("UI/tool-ad")
            : TextReward.IconOf((QELReward.Type)TextReward.GetRewardIconIdx((int)product.priceType));
    }

    /// <summary>
    /// The first match wins: a total limit comes before a daily one, then monthly, then weekly,
    /// then the two weekend days. A single purchase that needs power shows the power instead of the
    /// limit. With a dayLimit of 3 and one bought, the values are 3, 1 and 3.
    /// </summary>
    string InfoLine() => csvData switch
    {
        { limitCount: 1, achievePower: > 0 } => PowerLine(csvData.achievePower),
        { limitCount: 1 } => Fill("{0}회만 구입 가능", 1),
        { limitCount: > 1 and var limit } => Fill("{0}회만 구입 가능 ({1}/{2})", limit, Total, limit),
        { dayLimit: > 0 and var limit } => Fill("1일 {0}회 구입 가능 ({1}/{2})", limit, InPeriod, limit),
        { monthlyLimit: > 0 and var limit } => Fill("매월 {0}회 구입 가능 ({1}/{2})", limit, InPeriod, limit),
        { weeklyLimit: > 0 and var limit } => Fill("매주 {0}회 구입 가능 ({1}/{2})", limit, InPeriod, limit),
        { weeklyIntIdx: 0 } => "일요일만 1회 구입 가능".LC(),
        { weeklyIntIdx: 6 } => "토요일만 1회 구입 가능".LC(),
        _ => "",
    };

    public void RefreshPower()
    {
        textInfo.Text = PowerLine(csvData!.achievePower);
        textInfo.SceneObject.Active = true;
    }

    /// <summary>
    /// Red while the player is below the needed power, green from equality on.
    /// </summary>
    static string PowerLine(double power) => LocalizeString.Format(
        (User.instance.Power < power ? "전투력 <color=#ff0000>{0}</color> 필요" : "전투력 <color=#00ff00>{0}</color> 필요").LC(), NumberHelper.GetNumString(power));

    static string Fill(string text, params object[] values) => LocalizeString.Format(text.LC(), values);

    /// <summary>How long the offer stands, if it ends.</summary>
    public void RefreshSaleTime()
    {
        // Whole seconds, so the early return below skips the frames in which the text would not
        // change.
        var remain = csvData is null ? 0 : (int)RemainingSale(csvData);
        if (remain == prevSaleTime)
            return;

        // Raised once, on the step from a positive time to none. Products without an end stay at 0
        // and do not raise it.
        if (prevSaleTime > 0 && remain <= 0)
            eventEndSale.Raise();
        prevSaleTime = remain;
        // The parent is the "Sale" object, which starts inactive; the label alone would stay
        // invisible.
        textSaleRemainTime.SceneObject.Parent!.Active = textSaleRemainTime.SceneObject.Active = remain > 0;
        if (remain > 0)
            textSaleRemainTime.Text = TimeHelper.GetTimeLocalStringSimple(remain, true) + (LocalizeManager.instance?.IsKorean() == true ? " 남음" : "");
    }

    static double RemainingSale(ShopCsvData product)
    {
        var now = User.instance.modServerTime;
        // Random packages follow the clock, not their own dates. Skill packages change at midnight
        // and noon: at 13:00, 46800 % 43200 = 3600 seconds have passed and 39600 remain. Mileage
        // ones count to a midnight given by DaysToMonday; other categories have no countdown.
        if (product.randomPackage.Length > 0)
            return product.category switch
            {
                Category.package_skill => HalfDay - now.TimeOfDay.TotalSeconds % HalfDay,
                Category.mileage => (now.Date.AddDays(ShopPanel.DaysToMonday(now)) - now.DateTime).TotalSeconds,
                _ => 0,
            };
        // The named day still belongs to the sale, hence the added day. A date that cannot be read
        // gives 0 and so no countdown.
        if (product.untilDate.Length > 0)
            return ServerTime.ReadDay(product.untilDate) is { } until ? (until.AddDays(1) - now).TotalSeconds : 0;
        return product.saleDay > 0 ? (EndOfSale(product) - now).TotalSeconds : 0;
    }

    /// <summary>Offers for newcomers end some days after their arrival.</summary>
    static DateTimeOffset EndOfSale(ShopCsvData product) =>
        Record.myDateTimes.TryGetValue(product.productId, out var deadline) ? deadline : Record.createdDate.AddDays(product.saleDay);

    public bool IsSaleBySaleDay() => IsSaleBySaleDay(csvData!);

    /// <summary>
    /// A saleDay of 0 means no such end. Otherwise a deadline stored for the product goes before
    /// the arrival date plus saleDay.
    /// </summary>
    public static bool IsSaleBySaleDay(ShopCsvData product) => product.saleDay == 0 || EndOfSale(product) > User.instance.modServerTime;

    /// <summary>Bought as often as allowed; it may come back.</summary>
    public void SetSoldOut(bool value, int remainDay) =>
        SetLimitSellout(value, remainDay < 1 ? "" : Fill("{0}일 후 갱신됨", remainDay));

    public void SetLimitSellout(bool value, string text)
    {
        SetDarkCoverActive(value);
        textRemainDay.Text = text;
        // Taking the cover off does not bring the notice back; RefreshNotice has to decide that
        // anew.
        if (value)
            iconNotice.SetNotice(false);
    }

    /// <summary>
    /// Cover and button are opposites, so a covered card cannot be bought from.
    /// </summary>
    public void SetDarkCoverActive(bool value) => (darkCover.Active, buttonBuy.Interactable) = (value, !value);

    /// <summary>Covered until the player has come to its chapter.</summary>
    public void RefreshNeedChapter()
    {
        // Open once the cleared chapter equals the needed one. A chapter missing from the table
        // leaves the ribbon without text.
        var isLocked = Record.clearedChapterNum < csvData!.needChapterNum;
        SetLimitSellout(isLocked, isLocked ? ChapterCsvData.chapterNumDict.GetValueOrDefault(csvData.needChapterNum)?.name ?? "" : "");
    }

    public void SetComplete()
    {
        // Overwrites what RefreshPrice wrote, so it has to come after SetData.
        textPrice.Text = "구입완료".LC();
        imagePriceIcon.SceneObject.Active = false;
    }

    public void OnPurchaseAdProduct(string productId, int count)
    {
        // Other cards ignore the event; this one checks whether its advertisement is still to be
        // had.
        if (csvData?.priceType == PriceType.ad && csvData.productId == productId)
            RefreshNotice();
    }

    public void ShowAni(float dur, float scale, float targetFlashAmount)
    {
        // Clears any flash left on the pictures before the new one starts after a short delay.
        foreach (var picture in SceneObject.GetAllBelow<Graphic>())
            picture.SetFlashAmount(0);
        this.ZvDelayCallIgnoreTimescale(0.033f, () => SceneObject.DOSparkleDescendantsAndSelf(
            dur, scale, targetFlashAmount: targetFlashAmount, ease: Ease.InOutQuad, ignoreTimeScale: true, maxScale: 1.15f));
    }

    /// <summary>All but the pictures of its goods.</summary>
    public void ShowSelectSquashAni() => SceneObject.DOSparkleDescendantsAndSelf(0.18f, 1.05f, SquashOption.V, Color.Hex("fff3a4"), 0.8f,
        ignoreTimeScale: true, excepts: [.. SceneObject.GetAllBelow<SceneObject>().Where(static part => part.Name == "ImageIcon")]);
}
