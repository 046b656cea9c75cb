/*
 * Takes a request from the HTTP connection to its sealed answer. Handle checks rate and path,
 * reads the body and asks Answer, which applies the gates and then runs the action as an open or a
 * signed one. Both ways end in Run, which opens the transaction and lets pushes go only after it.
 * For signed actions the session's last number and answer decide whether a request is new, resent
 * or outdated.
 */
using System.Diagnostics;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Orvantis.Server;

/// <summary>The way of every request: decipher, gates, who it is, the action, and the answer once it can't be lost any more.</summary>
public sealed class Door(GameServer server)
{
    const int LargestBody = 1024 * 1024;

    readonly Dictionary<string, GameAction> actions = GameAction.FindAll();
    readonly FirstAnswers firstAnswers = new(server.Clock);

    public async Task Handle(HttpContext http)
    {
        // Neither is logged: whoever knocks at random would fill the disk.
        var address = AddressOf(http);
        if (!server.Limits.AllowRequest(address))
        {
            http.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            return;
        }
        if (http.Request.Method != "POST" || !actions.TryGetValue(http.Request.Path.Value ?? "", out var action))
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        var started = Stopwatch.GetTimestamp();
        var userIdx = 0;
        var outcome = "";
        try
        {
            var body = await ReadBody(http.Request);
            userIdx = body?.Int("userIdx") ?? 0;
            // An unreadable body still gets a sealed refusal, but in its untranslated form, since
            // no language can be read from it.
            var answer = body is null ? Json.Write(Reply.Refuse(Refusal.BadRequest).Json) : await Answer(action, body, userIdx, address);
            if (answer is null)
            {
                http.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
                return;
            }
            // Judged by the written text, because an answer kept from an earlier request comes
            // back as text only. The search relies on Json.Write putting no space after the colon.
            outcome = answer.Contains("\"success\":true") ? "ok" : "refused";
            http.Response.ContentType = "text/plain";
            await http.Response.WriteAsync(server.Cipher.Seal(Encoding.UTF8.GetBytes(answer)));
        }
        finally
        {
            // Stands in finally so that failed requests are logged too; one without an answer
            // shows its status, such as 503, as the outcome.
            server.Log.Request(action.Rules.Path, userIdx, Stopwatch.GetElapsedTime(started),
                outcome.Length > 0 ? outcome : http.Response.StatusCode.ToString());
        }
    }

    /// <summary>Each open line begins with a request, too.</summary>
    public bool Allows(HttpContext http) => server.Limits.AllowRequest(AddressOf(http));

    /// <summary>A proxy puts the address that it saw behind those that it was told.</summary>
    string AddressOf(HttpContext http) =>
        server.Settings.BehindProxy && http.Request.Headers["X-Forwarded-For"].ToString() is { Length: > 0 } seen
            ? seen.Split(',')[^1].Trim()
            : http.Connection.RemoteIpAddress?.ToString() ?? "";

    /// <summary>Null for what is too large, not enciphered with our key, or no JSON object.</summary>
    async Task<JsonObject?> ReadBody(HttpRequest request)
    {
        // Without a declared length this comparison is false, so the loop below has to count the
        // bytes as well.
        if (request.ContentLength is > LargestBody)
            return null;

        using var message = new MemoryStream((int)(request.ContentLength ?? 4096));
        var part = new byte[16 * 1024];
        for (int length; (length = await request.Body.ReadAsync(part)) > 0;)
        {
            message.Write(part, 0, length);
            if (message.Length > LargestBody)
                return null;
        }
        // GetBuffer hands out the stream's whole array, which can be longer than what was written,
        // hence the cut to Length.
        return server.Cipher.Open(message.GetBuffer().AsSpan(0, (int)message.Length)) is { } text ? Json.Parse(text) as JsonObject : null;
    }

    /// <summary>Null when the client has to try again.</summary>
    async Task<string?> Answer(GameAction action, JsonObject body, int userIdx, string address)
    {
        try
        {
            if (server.Gates.Refuse(body, address) is { } refusal)
                return Json.Write(refusal.Json);
            if (action.Rules.Who == Who.All)
                return await firstAnswers.Once(body, () => RunOpen(action, body, address));

            // Waits before Run opens a transaction, so a request that is not yet on turn holds
            // none open.
            await server.Turns.Wait(userIdx, NumberOf(body));
            return await RunSigned(action, body, userIdx, address);
        }
        catch (Exception error)
        {
            server.Log.Error(action.Rules.Path, error);
            // For an action that must succeed, null becomes status 503 in Handle; the others get a
            // refusal in the player's language.
            return action.Rules.MustSucceed ? null : Text(Reply.Refuse(IsFull(error) ? Refusal.DiskFull : Refusal.Later), LanguageOf(body, userIdx));
        }
    }

    /// <summary>Only a sign-in names it; the others have a session.</summary>
    string LanguageOf(JsonObject body, int userIdx)
    {
        try
        {
            // The session's language comes first, and the body's is used when no session fits the
            // token.
            return server.Database.Read(data => Session.Of(data, userIdx, body.Text("httpToken")))?.Language ?? body.Text("language");
        }
        catch (SqliteException)
        {
            return body.Text("language"); // the same fault once more
        }
    }

    static bool IsFull(Exception error) => error is SqliteException { SqliteErrorCode: SQLitePCL.raw.SQLITE_FULL };

    Task<string> RunOpen(GameAction action, JsonObject body, string address) => Run(action, connection =>
    {
        var call = new Call(server, connection, body, 0, address);
        // The call itself runs as user 0, but when the body carries a valid session its number
        // counts as used, so that later signed requests need not wait for it.
        if (Session.Of(connection, body.Int("userIdx"), body.Text("httpToken")) is { } session)
            server.Turns.Pass(session.UserIdx, NumberOf(body));
        return (Text(action.Run(call), body.Text("language")), call);
    });

    Task<string> RunSigned(GameAction action, JsonObject body, int userIdx, string address) => Run(action, connection =>
    {
        var call = new Call(server, connection, body, userIdx, address);
        // Checked before the turn is passed: a request with an outdated token must not move the
        // numbers of the player's present session.
        if (Session.Of(connection, userIdx, body.Text("httpToken")) is not { } session)
            return (Json.Write(Reply.Refuse(Refusal.DuplicateConnect).Json), call);

        var number = NumberOf(body);
        server.Turns.Pass(userIdx, number);
        if (action.Rules is { Changes: true, KeepsNoAnswer: false })
        {
            // With 7 as the last number, a resent 7 gets the kept answer and 6 is refused, while 8
            // runs. The new call has nothing queued, so a resent request repeats neither the
            // change nor its pushes.
            if (number == session.LastNumber && session.LastAnswer is { } kept)
                return (kept, call);
            if (number <= session.LastNumber)
                return (Json.Write(Reply.Refuse(Refusal.Later).Json), call);
        }

        // A refusal for missing rights is kept like any other answer.
        var answer = Text(Rights.Refuse(call, action.Rules.Who) ?? action.Run(call), session.Language);
        // Written over the action's own connection, so that the change and its answer are stored
        // together or not at all.
        if (action.Rules is { Changes: true, KeepsNoAnswer: false })
            session.Keep(connection, number, answer);
        return (answer, call);
    });

    async Task<string> Run(GameAction action, Func<Connection, (string Answer, Call Call)> work)
    {
        var (answer, call) = action.Rules.Changes ? await server.Database.Writer.Do(work) : server.Database.Read(work);
        // Reached only when the work has returned without an exception, so a failed change sends
        // no pushes.
        call.Finish();
        return answer;
    }

    static long NumberOf(JsonObject body) => (long)(body.Number("requestNo") ?? 0);

    /// <summary>
    /// The reason is a text key until here; the client gets it translated, and a reply without one
    /// stays as it is.
    /// </summary>
    string Text(Reply reply, string language)
    {
        if (reply.FailReason is { } reason)
            reply.With("failReason", server.Tables.Localise(reason, language));
        return Json.Write(reply.Json);
    }
}
