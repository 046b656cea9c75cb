namespace Orvantis.Engine;

/// <summary>Numbers from 0 to 511; a letter or digit has the code of its small character.</summary>
public enum Key
{
    None = 0, Backspace = 8, Tab = 9, Enter = 13, Escape = 27, Space = 32,
    D0 = '0', D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A = 'a', B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Delete = 127,
    RightShift = 303, LeftShift = 304, LeftControl, RightControl, LeftAlt, RightAlt,
    Left = 320, Right, Up, Down, Home, End, PageUp, PageDown,
    F1 = 340, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}
