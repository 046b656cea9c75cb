namespace Orvantis.Game;

/// <summary>Layers that a stat is folded from, and the folded value.</summary>
public enum ValueType
{
    Base, AddFix, MultiplyAFix, MultiplyA2Fix, Multiply1Fix, AddBuff, MultiplyABuff, Multiply1Buff, Multiply1Level, CalcValue,
}
