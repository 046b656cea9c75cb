/*
 * Lets developers' accounts raise their numbers and clear their shop history, so that limits and
 * waits can be tried again.
 */
namespace Orvantis.Server;

/// <summary>Help for developers' accounts.</summary>
public static class Developer
{
    [Action("/cheatResources", Who.Developer, Changes = true)]
    static Reply CheatResources(Call call)
    {
        var type = call.Body.Text("type");
        // Only saved numeric fields can be raised; the record isn't touched here, as the client
        // adds the amount and saves it.
        return StoredFields.ByName.TryGetValue(type, out var field) && field is { Saved: true, Kind: FieldKind.Int or FieldKind.Number }
            ? Reply.Ok().Add(type, field.Kind == FieldKind.Int ? 10000 : 1e12)
            : Reply.Refuse(Refusal.Gone);
    }

    [Action("/resetProducts", Who.Developer, Changes = true)]
    static Reply ResetProducts(Call call)
    {
        foreach (var field in new[] { "purchasedProducts", "periodProducts", "advertisement", "lastRewardAdTime", "lastGoldAdTime" })
            call.Record.RemoveAll(field);
        // The client is sent moment 0 in place of the times removed above.
        return Reply.Ok().With("lastRewardAdTime", Moments.Text(0)).With("lastGoldAdTime", Moments.Text(0));
    }
}
