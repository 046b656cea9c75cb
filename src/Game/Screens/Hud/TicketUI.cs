/*
 * Shows how many keys the user has for each mode. Tickets ties a stored name to its label and
 * reward type. OnCreate walks that table to add the tooltips, ShowAll to read the counts, and
 * OnChangeUpdateUserInfoInt to set the label whose name matches.
 */
namespace Orvantis.Game;

/// <summary>Keys of the five battle modes.</summary>
public sealed class TicketUI : Component
{
    public Label textArcade, textVr, textDungeon, textDefense, textBoss;

    public override void OnCreate()
    {
        foreach (var (_, label, type) in Tickets)
            label.SceneObject.Parent!.Add(new ResourceTooltip { type = type });
        User.instance.EventUpdateUserInfoInt += OnChangeUpdateUserInfoInt;
        User.instance.eventStartGame += ShowAll;
        // Also at once, for eventStartGame may have been raised before this panel was made.
        ShowAll();
    }

    /// <summary>
    /// A key that isn't in the table changes nothing.
    /// </summary>
    public void OnChangeUpdateUserInfoInt(string key, int value)
    {
        foreach (var (name, label, _) in Tickets)
            if (name == key)
                label.Text = value.ToStringLC("N0");
    }

    public void OnClickResourceIcon(QELReward.Type resourceUIType, SceneObject obj) => ResourceBubble.Show(resourceUIType, obj);

    (string, Label, QELReward.Type)[] Tickets =>
    [
        ("arcadeTicket", textArcade, QELReward.Type.arcadeTicket),
        ("vrTicket", textVr, QELReward.Type.vrTicket),
        ("dungeonTicket", textDungeon, QELReward.Type.dungeonTicket),
        ("defenseTicket", textDefense, QELReward.Type.defenseTicket),
        ("bossTicket", textBoss, QELReward.Type.bossTicket),
    ];

    void ShowAll()
    {
        foreach (var (name, label, _) in Tickets)
            label.Text = User.instance.userInfo.GetIntValue(name).ToStringLC("N0");
    }
}
