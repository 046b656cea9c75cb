/*
 * Splits a price in gems between the free and the paid ones and writes one log row for each sort
 * that is touched, with the spending itself done by User.instance.
 */
namespace Orvantis.Game;

public sealed partial class UserInfo
{
    /// <summary>Spends gems, free ones first; whoever calls has tested that they suffice.</summary>
    public void SubtractDia(int amount, string eventName, string type, string? cause, string? detail = null,
        string? unusedResourceType = null, double unusedResource = 0, double unusedResourceDelta = 0,
        int level = 0, int count = 0, double rate = 0, double time = 0, string? result = null)
    {
        // A negative balance counts as no free gems. With 30 free gems, a price of 100 takes 30
        // free and 70 paid.
        var free = Math.Min(amount, Math.Max(dia, 0));
        // A price of 0 still passes through here, so that a free purchase leaves a row in the log.
        if (free > 0 || amount == 0)
            Spend(nameof(dia), "무료보석", free);
        if (amount > free)
            Spend(nameof(cashDia), "유료보석", amount - free);

        void Spend(string gems, string resourceType, int spent) =>
            User.Note(eventName, type, cause, detail, resourceType, User.instance.Spend(gems, spent), -spent, level, count, rate, time, result);
    }
}
