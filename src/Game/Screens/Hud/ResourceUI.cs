/*
 * Shows the main currencies and gives each a tooltip. Player events update single labels: doubles
 * go through LabelOf, and of the whole numbers only the two gem keys matter. ShowAll feeds the
 * current record through the same two handlers, at creation and again on eventStartGame, so both
 * ways format a balance alike.
 */
namespace Orvantis.Game;

/// <summary>The seven main currencies at the top of the screen.</summary>
public sealed class ResourceUI : Component
{
    public Label textGold, textDia, textQuantum, textPowerCoin, textAbilityCoin, textDarkMatter, textCpu;
    public Button? buttonDia;

    public override void OnCreate()
    {
        Explain(textGold, QELReward.Type.gold);
        Explain(textDia, QELReward.Type.allDia);
        Explain(textQuantum, QELReward.Type.quantum);
        Explain(textPowerCoin, QELReward.Type.powerCoin);
        Explain(textAbilityCoin, QELReward.Type.abilityCoin);
        Explain(textDarkMatter, QELReward.Type.darkMatter);
        Explain(textCpu, QELReward.Type.cpu);
        buttonDia?.Clicked.Add(OnClickDia);

        User.instance.EventUpdateUserInfoInt += OnChangeUpdateUserInfoInt;
        User.instance.EventUpdateUserInfoDouble += OnChangeUpdateUserInfoDouble;
        User.instance.eventStartGame += ShowAll;
        ShowAll();
    }

    public void OnChangeUpdateUserInfoDouble(string key, double value)
    {
        // Keys that have no label here give null and are ignored.
        if (LabelOf(key) is { } label)
            label.Text = NumberHelper.GetNumString(value);
    }

    /// <summary>Free and paid gems show as one sum.</summary>
    public void OnChangeUpdateUserInfoInt(string key, int value)
    {
        // Either key rewrites the sum from the record, because value holds only the part that
        // changed: with 300 of one kind and 50 of the other the label reads 350.
        if (key is "dia" or "cashDia")
            textDia.Text = User.instance.userInfo.allDia.ToStringLC("N0");
    }

    public void OnClickDia() { }
    public void OnClickResourceIcon(QELReward.Type resourceUIType, SceneObject obj) => ResourceBubble.Show(resourceUIType, obj);

    // The record arrives with the sign-in, after the screen was built.
    void ShowAll()
    {
        var player = User.instance.userInfo;
        // These names must match the cases of LabelOf; a name that does not would leave its label
        // unset without any error.
        OnChangeUpdateUserInfoDouble("gold", player.gold);
        // One call covers both kinds of gems, as the handler does not read the value passed.
        OnChangeUpdateUserInfoInt("cashDia", player.cashDia);
        OnChangeUpdateUserInfoDouble("quantum", player.quantum);
        OnChangeUpdateUserInfoDouble("abilityCoin", player.abilityCoin);
        OnChangeUpdateUserInfoDouble("powerCoin", player.powerCoin);
        OnChangeUpdateUserInfoDouble("darkMatter", player.darkMatter);
        OnChangeUpdateUserInfoDouble("cpu", player.cpu);
    }

    /// <summary>
    /// A further currency of type double needs a case here for its events and a line in ShowAll for
    /// its first value.
    /// </summary>
    Label? LabelOf(string key) => key switch
    {
        "gold" => textGold,
        "quantum" => textQuantum,
        "powerCoin" => textPowerCoin,
        "abilityCoin" => textAbilityCoin,
        "darkMatter" => textDarkMatter,
        "cpu" => textCpu,
        _ => null,
    };

    /// <summary>
    /// The tooltip is added to the label's parent, which must exist and carry a Button, because
    /// ResourceTooltip asks for one when it is created.
    /// </summary>
    static void Explain(Label label, QELReward.Type type) => label.SceneObject.Parent!.Add(new ResourceTooltip { type = type });
}
