/*
 * Turns each input event into held-key state, histories and notices. Receive sorts events by kind
 * and drops repeats, and the two key handlers update the state before they call the listeners,
 * which therefore see the new state. A released key leaves KeyMomentSeq later, through EndMoment.
 */
namespace Orvantis.Runtime;

public sealed partial class ZvKey
{
    void Receive(InputEvent e)
    {
        CurrentEvent = e;
        if (e.IsMouse)
        {
            OnMouse?.Invoke(e);
            if (e.Kind == InputKind.MouseDown)
                OnMouseDown?.Invoke(e);
            else if (e.Kind == InputKind.MouseUp)
                OnMouseUp?.Invoke(e);
        }
        else if (e.Kind == InputKind.KeyDown && e.Key != Key.None)
        {
            // Drops the repeats of the key pressed last.
            if (!RepeatMode && e.Key == _PrevKeyDownCode)
                return;
            _KeyDownHandler(e);
            _PrevKeyDownCode = e.Key;
        }
        else if (e.Kind == InputKind.KeyUp && e.Key != Key.None)
        {
            _KeyUpHandler(e);
            // Read after the release was handled: with A and B held, releasing B leaves A here, so
            // A's repeats stay dropped.
            _PrevKeyDownCode = KeyCode;
        }
    }

    void _KeyDownHandler(InputEvent e)
    {
        var key = e.Key;
        // Catches a repeat of A that arrives after B went down.
        if (!RepeatMode && IsKeyPressed(key))
            return;
        _keyArray[(int)key] = 1;
        KeyPressedCount++;
        KeyCombo.Add(key);
        _keyCharCode = key;
        KeyMomentSeq.Add(key);
        Append(KeySeq, key);
        Append(KeyEventSeq, new(KeyEventType.KEY_DOWN, key, (float)Clock.Now));
        OnKeyDown?.Invoke(e);
    }

    void _KeyUpHandler(InputEvent e)
    {
        var key = e.Key;
        _keyArray[(int)key] = 0;
        if (key == Key.Escape && (Input.Held(Key.LeftShift) || Input.Held(Key.RightShift)))
            App.Quit();
        // A release may come without a counted press, so the count stops at zero.
        KeyPressedCount = Math.Max(0, KeyPressedCount - 1);
        KeyCombo.Remove(key);
        this.DelayCall(KeyMomentTime, EndMoment, key);
        Append(KeyEventSeq, new(KeyEventType.KEY_UP, key, (float)Clock.Now));
        OnKeyUp?.Invoke(e);
    }

    void EndMoment(Key key)
    {
        Append(KeyMomentSeqResult, key);
        KeyMomentSeq.Remove(key);
    }

    static void Append<T>(List<T> history, T entry)
    {
        history.Add(entry);
        // The 101st entry pushes out the oldest.
        if (history.Count > DEFAULT_KEY_SEQ_LENGTH)
            history.RemoveAt(0);
    }
}
