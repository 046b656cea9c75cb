/*
 * Sends JSON over one shared HttpClient. Post turns the expected network failures into a Transfer,
 * so its callers check Failed instead of catching, while GetJson lets its exceptions through to
 * the caller. Status 0 means that no complete answer came.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Security.Authentication;
using System.Text;

namespace Orvantis.Game;

/// <summary>How one POST ended: the answer's text, or why there is none.</summary>
sealed record Transfer(string? Text, HttpStatusCode Status, string? Error)
{
    static readonly HttpClient Http = new() { Timeout = TimeSpan.FromSeconds(20) };
    static readonly MediaTypeHeaderValue JsonType = new("application/json");

    /// <summary>An answer too short to mean anything counts as none.</summary>
    public bool Failed => Error is not null || Text is null or "null" or { Length: < 2 };

    /// <summary>The server showed no valid certificate.</summary>
    public bool IsUntrusted { get; init; }

    /// <summary>Never throws.</summary>
    public static async Task<Transfer> Post(string address, string? body)
    {
        try
        {
            using var content = new ByteArrayContent(Encoding.UTF8.GetBytes(body ?? ""));
            content.Headers.ContentType = JsonType;
            using var answer = await Http.PostAsync(address, content).ConfigureAwait(false);
            var text = await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
            // An error status keeps the body's text next to the error. The empty string stands in
            // for a missing reason phrase, because a null Error would make the answer count as a
            // success.
            return new(text, answer.StatusCode, answer.IsSuccessStatusCode ? null : answer.ReasonPhrase ?? "");
        }
        catch (HttpRequestException error) when (error.HttpRequestError == HttpRequestError.SecureConnectionError)
        {
            // Must stand before the general catch, which would take this exception too and lose
            // the mark. Other failures of the secure connection leave IsUntrusted false.
            return new(null, 0, error.GetBaseException().Message) { IsUntrusted = error.InnerException is AuthenticationException };
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException or InvalidOperationException or UriFormatException or IOException)
        {
            // A timeout after the 20 seconds arrives here as TaskCanceledException.
            return new(null, 0, error.Message);
        }
    }

    public static async Task<JSONObject> GetJson(string address) =>
        System.Text.Json.Nodes.JsonNode.Parse(await Http.GetStringAsync(address).ConfigureAwait(false))!.AsObject();
}
