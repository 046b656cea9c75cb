/*
 * Holds the keyboard state of the single ZvKey component and answers questions about it. Between
 * OnEnable and OnDisable, Input.Received feeds Receive, whose handlers change _keyArray, KeyCombo
 * and KeyPressedCount together. OnFrame then ages the held keys, which is what the tick queries
 * read. Virtual keys go straight to the listeners and leave that state alone.
 */
namespace Orvantis.Runtime;

public enum KeyEventType { KEY_DOWN, KEY_UP }

public readonly record struct KeyEventData(KeyEventType EventType, Key KeyCode, float Time);

/// <summary>Keys held, pressed lately and their history, and notice of every key and mouse button.</summary>
public sealed partial class ZvKey : ComponentSingleton<ZvKey>
{
    /// <summary>
    /// Caps KeySeq, KeyEventSeq and KeyMomentSeqResult; KeyCombo and KeyMomentSeq shrink on release
    /// instead.
    /// </summary>
    public const int DEFAULT_KEY_SEQ_LENGTH = 100;
    public const float DEFAULT_KEY_MOMENT_TIME = 0.5f;
    /// <summary>
    /// The numeric value of a key is its index, so it must lie from 0 to 511; others throw.
    /// </summary>
    const int DEFAULT_BUFFER_LENGTH = 512;

    /// <summary>For each key: 0 up, 1 just down, then one more each frame.</summary>
    readonly int[] _keyArray = new int[DEFAULT_BUFFER_LENGTH];
    /// <summary>
    /// The first serves to drop repeats. The second is the key pressed last and keeps its value
    /// after the release.
    /// </summary>
    Key _PrevKeyDownCode, _keyCharCode;

    /// <summary>Repeated key-downs of a held key count again.</summary>
    public bool RepeatMode;
    public InputEvent? CurrentEvent;

    /// <summary>Keys held, the latest last.</summary>
    public List<Key> KeyCombo { get; } = [];

    /// <summary>Keys pressed that stay here a moment after their release; then they move on to the result.</summary>
    public List<Key> KeyMomentSeq { get; } = [];
    public List<Key> KeyMomentSeqResult { get; } = [];
    public List<Key> KeySeq { get; } = [];
    public List<KeyEventData> KeyEventSeq { get; } = [];
    /// <summary>
    /// Read at the release, so a new value applies to later releases only; Init sets it back.
    /// </summary>
    public float KeyMomentTime { get; set; } = DEFAULT_KEY_MOMENT_TIME;
    public int KeyPressedCount { get; private set; }

    public Action<InputEvent>? OnMouse { get; set; }
    public Action<InputEvent>? OnMouseDown { get; set; }
    public Action<InputEvent>? OnMouseUp { get; set; }
    public Action<InputEvent>? OnKeyDown { get; set; }
    public Action<InputEvent>? OnKeyUp { get; set; }

    [AtLoad]
    public static new void StaticInit()
    {
        ComponentSingleton<ZvKey>.StaticInit();
        _ = Instance;
    }

    public override void OnCreate() => Init();

    /// <summary>
    /// Used at creation and at destruction. The lists are emptied in place, so references to them
    /// stay valid; listeners and RepeatMode are kept.
    /// </summary>
    public void Init()
    {
        Array.Clear(_keyArray);
        KeyCombo.Clear();
        KeyMomentSeq.Clear();
        KeyMomentSeqResult.Clear();
        KeySeq.Clear();
        KeyEventSeq.Clear();
        KeyPressedCount = 0;
        KeyMomentTime = DEFAULT_KEY_MOMENT_TIME;
    }

    public override void OnEnable() => Input.Received += Receive;
    public override void OnDisable() => Input.Received -= Receive;

    public override void OnFrame()
    {
        // Only the array changes, so the list can be enumerated meanwhile.
        foreach (var key in KeyCombo)
            if (_keyArray[(int)key] > 0)
                _keyArray[(int)key]++;
    }

    public override void OnDestroy()
    {
        Init();
        RemoveAllListener();
        // RemoveAllListener leaves these two, so they are dropped separately.
        OnMouseDown = OnMouseUp = null;
        base.OnDestroy();
    }

    /// <summary>The latest key held.</summary>
    public Key KeyCode => KeyPressedCount >= 1 && KeyCombo.Count > 0 ? KeyCombo[^1] : Key.None;
    public bool AnyKeyPressed => KeyPressedCount > 0;
    public bool IsKeyPressed(Key keyCode) => KeyDownTicks(keyCode) > 0;
    /// <summary>
    /// A press sets 1 and the next OnFrame makes it 2, so this holds from that OnFrame to the
    /// following one, which makes it 3.
    /// </summary>
    public bool IsKeyDownJust(Key keyCode) => KeyDownTicks(keyCode) == 2;
    public int KeyDownTicks(Key keyCode) => _keyArray[(int)keyCode];

    /// <summary>
    /// The key's number taken as a character. It belongs to the key pressed last, even if only an
    /// earlier one is still held.
    /// </summary>
    public char KeyCharCode() => AnyKeyPressed ? (char)_keyCharCode : '\0';
    public string KeyCharStr() => AnyKeyPressed ? KeyCharCode().ToString() : "";

    /// <summary>Not those of mouse buttons.</summary>
    public void RemoveAllListener() => OnKeyDown = OnKeyUp = OnMouse = null;

    /// <summary>These reach the listeners and change nothing else.</summary>
    public void KeyVirtualDown(Key kc) => OnKeyDown?.Invoke(CreateFakeKeyDownEvent(kc));
    public void KeyVirtualUp(Key kc) => OnKeyUp?.Invoke(CreateFakeKeyUpEvent(kc));

    public void KeyVirtualDownUp(Key kc, float delay = 0)
    {
        KeyVirtualDown(kc);
        // Without a delay both listeners have run before this returns.
        if (delay == 0)
            KeyVirtualUp(kc);
        else
            zv.delayCall(delay, KeyVirtualUp, kc, true);
    }

    public InputEvent CreateFakeKeyDownEvent(Key keyCode) => new() { Kind = InputKind.KeyDown, Key = keyCode };
    public InputEvent CreateFakeKeyUpEvent(Key keyCode) => new() { Kind = InputKind.KeyUp, Key = keyCode };
    public InputEvent CreateFakeMouseDownEvent(Vector2 pos) => new() { Kind = InputKind.MouseDown, Position = pos };
    public InputEvent CreateFakeMouseUpEvent(Vector2 pos) => new() { Kind = InputKind.MouseUp, Position = pos };
}
