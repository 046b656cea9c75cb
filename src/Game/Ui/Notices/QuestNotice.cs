/*
 * Lights objectNotice while the reward button of a watched quest can be pressed. OnStartGame
 * collects the quests and subscribes to them, each button change runs Refresh, and Forget ends the
 * subscriptions.
 */
namespace Orvantis.Game;

/// <summary>Lit while a quest in sight has its reward ready.</summary>
public sealed class QuestNotice : Component
{
    public SceneObject questParent, objectNotice;
    public QuestItem[]? quests;

    public override void OnCreate()
    {
        if (User.instance != null)
            User.instance.eventStartGame += OnStartGame;
    }

    public override void OnDestroy() => Forget();

    public void OnStartGame()
    {
        Forget();
        // Takes only the quests active at this moment; one shown later joins at the next
        // OnStartGame.
        quests = [.. questParent.GetAllBelow<QuestItem>(activeOnly: true)];
        foreach (var quest in quests)
            quest.eventChangeButtonInteractable.Add(OnChangeButton);
        Refresh();
    }

    public void OnChangeButton(QuestItem item) => Refresh();

    /// <summary>
    /// Needs the list that OnStartGame fills and Forget sets to null.
    /// </summary>
    void Refresh() => objectNotice.Active = quests!.Any(static quest => quest._buttonGet_Interactable);

    void Forget()
    {
        foreach (var quest in quests ?? [])
            quest?.eventChangeButtonInteractable.Remove(OnChangeButton);
        quests = null;
    }
}
