namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>A number of the record has changed, by the name of its field.</summary>
    public event Action<string, int>? EventUpdateUserInfoInt;
    public event Action<string, double>? EventUpdateUserInfoDouble;
    public event Action<string, BigDouble>? EventUpdateUserInfoBigDouble;
    public event Action<string, long>? EventUpdateUserInfoLong;

    /// <summary>The record holds the value already; this tells who shows it, and marks it for the next save.</summary>
    public void InvokeEventUpdateUserInfoInt(string name, int value, bool save)
    {
        if (save)
            GameSaveDataManager.instance?.SetInt(name, value);
        Raise(ref EventUpdateUserInfoInt, name, value);
    }

    /// <inheritdoc cref="InvokeEventUpdateUserInfoInt"/>
    public void InvokeEventUpdateUserInfoDouble(string name, double value, bool save)
    {
        if (save)
            GameSaveDataManager.instance?.SetDouble(name, value);
        Raise(ref EventUpdateUserInfoDouble, name, value);
    }

    /// <summary>Only tells: the server holds these already.</summary>
    public void InvokeEventUpdateUserInfoBigDouble(string name, BigDouble value, bool save) => Raise(ref EventUpdateUserInfoBigDouble, name, value);

    /// <inheritdoc cref="InvokeEventUpdateUserInfoBigDouble"/>
    public void InvokeEventUpdateUserInfoLong(string name, long value, bool save) => Raise(ref EventUpdateUserInfoLong, name, value);

    /// <summary>Writes a field by its name, tells and marks.</summary>
    public void SetUserInfoInt(string name, int value)
    {
        RecordFields.Ints[name](userInfo) = value;
        InvokeEventUpdateUserInfoInt(name, value, true);
    }

    /// <summary>As <see cref="SetUserInfoInt"/>. What is not finite no save could hold, so the field stays as it is.</summary>
    public void SetUserInfoDouble(string name, double value)
    {
        if (!double.IsFinite(value))
            return;

        RecordFields.Doubles[name](userInfo) = value;
        InvokeEventUpdateUserInfoDouble(name, value, true);
    }

    /// <summary>Adds to a number of the record, whole or not, tells and marks. Stops at what the field can hold.</summary>
    /// <returns>What the player has now.</returns>
    public double Gain(string name, double amount)
    {
        if (RecordFields.Doubles.TryGetValue(name, out var real))
        {
            SetUserInfoDouble(name, real(userInfo) + amount);
            return real(userInfo);
        }

        ref var whole = ref RecordFields.Ints[name](userInfo);
        SetUserInfoInt(name, (int)Math.Clamp(whole + Math.Truncate(amount), int.MinValue, int.MaxValue));
        return whole;
    }

    /// <summary>Takes a price that the player can pay: the way back of <see cref="Gain"/>.</summary>
    /// <inheritdoc cref="Gain" path="/returns"/>
    public double Spend(string name, double price) => Gain(name, -price);
}
