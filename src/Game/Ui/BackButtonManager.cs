namespace Orvantis.Game;

/// <summary>One frame on the back-key stack.</summary>
public sealed record BackButtonElement(SceneObject frame, Button? buttonClose);

/// <summary>The open frames in their order: the back key closes the top one, or asks to quit when none is open.</summary>
public sealed class BackButtonManager : Component
{
    [Manager]
    public static BackButtonManager instance = null!;

    /// <summary>Asks whether to quit.</summary>
    public PopupConfirm? popupTerminate;

    /// <summary>By the close action of each frame; the last is the top.</summary>
    public readonly OrderedDictionary<Action, BackButtonElement> backButtonDict = [];
    public readonly EngineEvent eventClear = new();
    public readonly EngineEvent eventChangeStack = new();

    public override void OnCreate() => popupTerminate?.eventOnConfirm.Add(OnConfirmQuit);

    public override void OnDestroy() => popupTerminate.Alive()?.eventOnConfirm.Remove(OnConfirmQuit);

    public void AddBackButtonStack(SceneObject frame, Button? buttonClose, Action action)
    {
        backButtonDict[action] = new(frame, buttonClose);
        eventChangeStack.Raise();
    }

    public void RemoveBackButtonStack(Action action)
    {
        backButtonDict.Remove(action);
        eventChangeStack.Raise();
        if (IsClear())
            eventClear.Raise();
    }

    /// <summary>A main frame that was opened again comes to the top.</summary>
    public void MoveBackButtonStackToTopForFrameGroup(SceneObject frame)
    {
        foreach (var (action, element) in backButtonDict)
            if (element.frame == frame)
            {
                backButtonDict.Remove(action);
                backButtonDict.Add(action, element);
                eventChangeStack.Raise();
                return;
            }
    }

    public void CloseAll()
    {
        if (IsClear())
            return;

        foreach (var close in backButtonDict.Keys.Reverse().ToArray())
            close();
        backButtonDict.Clear();
        eventChangeStack.Raise();
        eventClear.Raise();
    }

    public bool IsClear() => backButtonDict.Count == 0;
    public int GetStackCount() => backButtonDict.Count;

    /// <summary>The topmost frame that is not on its way out.</summary>
    public BackButtonElement? GetLastElementNonOffing() =>
        backButtonDict.Values.LastOrDefault(element => element.frame.Get<BaseFrame>() is not { offing: true });

    public void OnConfirmQuit()
    {
        if (User.instance is { started: true })
            GameSaveDataManager.instance?.SaveToServerNow(false);
        App.Quit();
    }

    public override void OnFrame()
    {
        if (PowerSaving.isPowerSaving || !Input.Pressed(Key.Escape) || HttpNetworkManager.instance?.networkLoadingUI is { InPlay: true }
            || AdCard.instance is { shield.Active: true })
            return;

        if (IsClear())
        {
            if (Control.Selected is TextField field)
                field.IsFocused = false; // he wants to stop writing, not playing
            else if (ChatButton.instance?.CloseWindow() != true && popupTerminate != null)
                popupTerminate.SceneObject.Active = true;
            return;
        }

        var (close, top) = backButtonDict.GetAt(backButtonDict.Count - 1);
        if (top.buttonClose.Alive() is not { Interactable: false })
            close();
    }
}
