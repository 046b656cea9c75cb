/*
 * Two labels are bound to a member of the player's record by the name of their scene object.
 * TextUIBinder looks its field up once by reflection and rewrites the text when the user's update
 * event names it. TextTimeUIBinder reads its date each late frame, but writes only when the whole
 * second left has changed. A name that matches nothing leaves the label untouched.
 */
using System.Globalization;
using System.Reflection;

namespace Orvantis.Game;

/// <summary>Shows the field of the player's record that its object is named after.</summary>
public sealed class TextUIBinder : Component
{
    const string AnyField = "_";

    public Label text;
    public FieldInfo? targetObj;
    public string valueMember = "";

    public override void OnCreate()
    {
        valueMember = Name;
        targetObj = typeof(UserInfo).GetField(valueMember);
        if (User.instance != null)
            User.instance.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
    }

    public void OnUpdateUserInfoInt(string memberName, int value)
    {
        // The name "_" refreshes a binder whatever its field is. The text comes from the record,
        // not from the value passed in.
        if (targetObj is not null && (memberName == valueMember || memberName == AnyField))
            text.Text = Convert.ToString(targetObj.GetValue(User.instance.userInfo), CultureInfo.InvariantCulture) ?? "";
    }
}

/// <summary>Counts down from a date of the record; empty once the time is over.</summary>
public sealed class TextTimeUIBinder : Component
{
    public Label text;

    /// <summary>Length of the countdown.</summary>
    public float seconds;
    public string valueMember = "";
    /// <summary>
    /// No remaining time is negative, so the first countdown is always written, even at 0.
    /// </summary>
    public int prevRemainTime = -1;

    RecordFields.Place<DateTimeOffset>? targetObj;

    public override void OnCreate()
    {
        valueMember = Name;
        targetObj = RecordFields.Dates.GetValueOrDefault(valueMember);
    }

    public override void OnLateFrame()
    {
        // MinValue counts as no date, and the label keeps the text it has.
        if (targetObj is null || User.instance == null || targetObj(User.instance.userInfo) is var date && date == DateTimeOffset.MinValue)
            return;

        var start = date.AddTicks(-(date.Ticks % TimeSpan.TicksPerSecond));
        // With seconds at 60 and 12.4 s gone since the start, 47.6 is cut to 47.
        var remain = Math.Max(0, (int)(float)(seconds - (User.instance.modServerTime - start).TotalSeconds));
        if (remain == prevRemainTime)
            return;

        prevRemainTime = remain;
        text.Text = remain == 0 ? "" : TimeHelper.GetTimeString(remain);
    }
}
