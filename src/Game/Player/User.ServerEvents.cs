/*
 * Keeps the server's events and tells which form of an event has its turn. SetServerEvents refills
 * the list and its index by type, while IsServerEvent goes by season numbers alone and never looks
 * at either.
 */
namespace Orvantis.Game;

public sealed partial class User
{
    public void SetServerEvents(List<ServerEvent>? events)
    {
        userInfo.serverEvents = events ?? [];
        userInfo.serverEventDict = [];
        foreach (var serverEvent in userInfo.serverEvents)
        {
            serverEvent.fromDate = serverEvent.fromDate.InServerTime();
            serverEvent.toDate = serverEvent.toDate.InServerTime();
            // The first event of a type wins; later ones stay in the list only.
            userInfo.serverEventDict.TryAdd(serverEvent.type, serverEvent);
        }
        Raise(ref eventServerEvents);
    }

    /// <summary>The two forms of an event take turns: one in odd seasons, one in even ones.</summary>
    public bool IsServerEvent(ServerEvent.Type type)
    {
        // With no season known the number is 0, which is neither odd nor even, so neither form
        // runs. Season 3 picks the first form, 4 the second.
        var pass = userInfo.passSeason?.season ?? 0;
        var season = userInfo.serverEvent?.season ?? 0;
        return type switch
        {
            ServerEvent.Type.battlePass => IsOdd(pass),
            ServerEvent.Type.battlePass2 => IsEven(pass),
            ServerEvent.Type.missionEvent or ServerEvent.Type.changeEvent or ServerEvent.Type.attendance or ServerEvent.Type.dice => IsOdd(season),
            ServerEvent.Type.missionEvent2 or ServerEvent.Type.changeEvent2 or ServerEvent.Type.attendance2 or ServerEvent.Type.roulette => IsEven(season),
            _ => false,
        };

        static bool IsOdd(int season) => season > 0 && season % 2 == 1;
        static bool IsEven(int season) => season > 0 && season % 2 == 0;
    }
}
