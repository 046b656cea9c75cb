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

    /// <inheritdoc cref="SetUserInfoInt"/>
    public void SetUserInfoDouble(string name, double value)
    {
        RecordFields.Doubles[name](userInfo) = value;
        InvokeEventUpdateUserInfoDouble(name, value, true);
    }

    /// <summary>Stops at what the field can hold.</summary>
    void AddToInt(string name, int value) => SetUserInfoInt(name, (int)Math.Min(int.MaxValue, (long)RecordFields.Ints[name](userInfo) + value));

    void AddToDouble(string name, double value) => SetUserInfoDouble(name, RecordFields.Doubles[name](userInfo) + value);
}
