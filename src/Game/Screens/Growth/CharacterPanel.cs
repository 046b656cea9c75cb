/*
 * Fills the hero's sheet with name, guild, title, power and stats. The texts about the player are
 * written as soon as their events come, while power and stats wait for Draw. OnStartGame writes
 * everything the events may have brought before, and takes the first entry of attrList as the
 * hero. Nothing is drawn until an attribute container is known, and the sheet listens to one
 * container at a time.
 */
using static Orvantis.Game.AttributeType;

namespace Orvantis.Game;

/// <summary>The hero's sheet: who he is, his combat power, and his stats without what only lasts a while.</summary>
public sealed partial class CharacterPanel : DrawnLate
{
    /// <summary>
    /// Nullable labels may be absent from a layout; Write passes over them.
    /// </summary>
    public Label? textName;
    public Label textPower;
    public Label? textGuild, textCalledTitle;

    /// <summary>Each row is named after its stat; its first child is the value.</summary>
    public SceneObject statParent;
    public readonly Dictionary<AttributeType, Label> textStatDict = [];
    public AttributeContainer? attributeContainer;

    static User Player => User.instance;

    public override void OnCreate()
    {
        // A row's name must be a member of AttributeType, or Enum.Parse throws, and its first
        // child must carry a Label.
        foreach (var row in statParent.Children)
            textStatDict[Enum.Parse<AttributeType>(row.Name)] = row.Children[0].Need<Label>();
        Player.eventChangeAttr += OnChangeAttr;
        Player.EventChangeNickName += OnChangeNickName;
        Player.eventChangeGuildInfo += OnGuildInfo;
        Player.eventChangeCalledTitleKey += OnChangeCalledTitleKey;
        Player.eventStartGame += OnStartGame;
        // Catches up when the game started before this panel was made.
        if (Player.started)
            OnStartGame();
    }

    public void OnChangeAttr(AttributeContainer attr)
    {
        // Leaves the former container first, so that its upgrades no longer cause redraws here.
        if (attributeContainer != null)
            attributeContainer.eventChangeUpgrade -= OnChangeUpgrade;
        attributeContainer = attr;
        attr.eventChangeUpgrade += OnChangeUpgrade;
    }

    public void OnChangeUpgrade() => RefreshInfo();

    public void OnChangeNickName(string nickname) => Write(textName, nickname);

    public void OnGuildInfo(GuildInfo? guildInfo) =>
        Write(textGuild, guildInfo is null ? "-" : User.GuildNameStr(guildInfo.guildName, guildInfo.guildMarkIdx ?? -1, "", ""));

    public void OnChangeCalledTitleKey(string? calledTitleKey) =>
        Write(textCalledTitle, string.IsNullOrEmpty(calledTitleKey) ? "-" : User.CalledTitleOfKey(calledTitleKey));

    public override void OnLateFrame()
    {
        // Draw reads the container without a null check, so the base call is held back until there
        // is one.
        if (attributeContainer != null)
            base.OnLateFrame();
    }

    protected override void Draw()
    {
        textPower.Text = NumberHelper.GetNumString(attributeContainer!.GetPower());
        foreach (var (stat, label) in textStatDict)
            label.Text = ValueText(stat, attributeContainer.GetStatBaseValue(stat));
    }

    // The record and the hero come with the sign-in.
    void OnStartGame()
    {
        OnChangeNickName(Player.userInfo.userNickName);
        OnGuildInfo(Player.guildInfo);
        OnChangeCalledTitleKey(Player.userInfo.calledTitleKey);
        // Matches only a list whose first entry is not null; otherwise the container stays as it
        // was.
        if (Player.attrList is [{ } hero, ..])
            OnChangeAttr(hero);
        // OnChangeAttr does not ask for a redraw itself.
        RefreshInfo();
    }

    static void Write(Label? label, string text)
    {
        if (label != null)
            label.Text = text;
    }

    /// <summary>
    /// Units differ by stat. A criticalValue of 50 on a base of 1.5 reads 200%, as the base is a
    /// fraction. A moveSpeedRate of 20 is a percentage on the walking speed, so 5 becomes 6.0;
    /// without a CharacterMovement it reads 0.0. The drop and gold bonuses keep one decimal below
    /// 10000 and use the short form from there on.
    /// </summary>
    string ValueText(AttributeType stat, double value) => stat switch
    {
        criticalRatePoint or healBonus => $"+{value.ToStringLC("N1")}%",
        criticalValue => $"{(value + GameConst.BaseCriticalValue * 100).ToStringLC("N0")}%",
        haste or damage or coolBonusRate or arcadeStatBonus or vrStatBonus or dungeonStatBonus or defenseStatBonus or bossStatBonus =>
            "x" + ToStringForMultiply(value),
        criticalResist => $"{value.ToStringLC("N1")}%",
        receivedDamage => "x" + ToStringForMultiplySmall(value),
        moveSpeedRate => ((1 + value * 0.01) * (attributeContainer!.Get<CharacterMovement>()?.WalkSpeed ?? 0)).ToStringLC("N1"),
        basicLevelUp or surviveLevelUp or aoeLevelUp or buffLevelUp => $"+{value.ToStringLC("N0")}",
        goldUp or equipmentDropUp or materialDropUp or arcadeDropUp or vrDropUp or dungeonDropUp or defenseDropUp or bossDropUp =>
            $"+{(value < 10000 ? value.ToStringLC("F1") : NumberHelper.GetNumString(value))}%",
        _ => NumberHelper.GetNumString(value),
    };
}
