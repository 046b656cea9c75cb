using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>A frame of the push channel: a digit for the transport, one for the kind, then attachments, channel, number and content.</summary>
public sealed record PushPacket(int TransportEvent, int SocketIOEvent, string Namespace = "/", int Id = -1, int AttachmentCount = 0, string Payload = "")
{
    public const int Open = 0, Close = 1, Ping = 2, Pong = 3, Message = 4;
    public const int Connect = 0, Disconnect = 1, Event = 2, Ack = 3, Error = 4, BinaryEvent = 5, BinaryAck = 6;

    /// <summary>Name first, then the arguments.</summary>
    public JsonArray? Content { get; init; }
}

/// <summary>Reads and writes those frames. One for each connection, since it keeps a packet whose binary parts are still on their way.</summary>
public sealed class SocketIOJsonParser
{
    PushPacket? PacketWithAttachment;
    readonly List<byte[]> attachments = [];

    /// <summary>Null while binary parts are awaited.</summary>
    public PushPacket? ParseText(string frame)
    {
        var (transport, kind) = (DigitAt(frame, 0), DigitAt(frame, 1));
        var place = kind < 0 ? Math.Min(1, frame.Length) : 2;
        var count = 0;
        if (kind is PushPacket.BinaryEvent or PushPacket.BinaryAck)
            _ = int.TryParse(Until('-'), out count);
        var channel = place < frame.Length && frame[place] == '/' ? Until(',') : "/";
        var digits = place;
        while (digits < frame.Length && char.IsAsciiDigit(frame[digits]))
            digits++;
        var id = int.TryParse(frame.AsSpan(place, digits - place), out var number) ? number : -1;

        var packet = new PushPacket(transport, kind, channel, id, count, frame[digits..]);
        if (count == 0)
            return Decode(packet);
        PacketWithAttachment = packet;
        attachments.Clear();
        return null;

        string Until(char end)
        {
            var stop = frame.IndexOf(end, place);
            var text = stop < 0 ? frame[place..] : frame[place..stop];
            place = stop < 0 ? frame.Length : stop + 1;
            return text;
        }
    }

    /// <summary>The whole packet once its last part is there.</summary>
    public PushPacket? ParseBinary(byte[] part)
    {
        if (PacketWithAttachment is not { } packet)
            return null;
        attachments.Add(part);
        if (attachments.Count < packet.AttachmentCount)
            return null;

        var text = packet.Payload;
        for (var i = 0; i < attachments.Count; i++)
            text = text.Replace($$"""{"_placeholder":true,"num":{{i}}}""", $"\"{Convert.ToBase64String(attachments[i])}\"");
        PacketWithAttachment = null;
        return Decode(packet with { Payload = text });
    }

    /// <summary>The frame of a packet, and the binary parts that follow it.</summary>
    /// <param name="id">Asks for an answer, or gives it; -1 for neither.</param>
    /// <param name="arguments">JSON, or bytes.</param>
    public static (string Frame, List<byte[]> Attachments) CreatePacket(string channel, int kind, int id = -1, string name = "", params object[] arguments)
    {
        List<byte[]> attachments = [.. arguments.OfType<byte[]>()];
        if (attachments.Count > 0)
            kind = kind switch { PushPacket.Event => PushPacket.BinaryEvent, PushPacket.Ack => PushPacket.BinaryAck, _ => kind };
        var parts = 0;
        var json = arguments.Select(argument => argument as JsonNode ?? new JsonObject { ["_placeholder"] = true, ["num"] = parts++ }).ToList();
        var content = kind switch
        {
            PushPacket.Connect or PushPacket.Error => json.FirstOrDefault()?.ToJsonString(),
            PushPacket.Disconnect => null,
            PushPacket.Ack or PushPacket.BinaryAck => new JsonArray([.. json.Select(argument => argument.DeepClone())]).ToJsonString(),
            // Each argument of an event travels as a text that holds its JSON.
            _ => new JsonArray([name, .. json.Select(argument => (JsonNode)argument.ToJsonString())]).ToJsonString(),
        };

        var count = kind is PushPacket.BinaryEvent or PushPacket.BinaryAck ? $"{attachments.Count}-" : "";
        var place = channel == "/" ? "" : channel;
        var rest = (id >= 0 ? id.ToString() : "") + content;
        return ($"{PushPacket.Message}{kind}{count}{place}{(place.Length > 0 && rest.Length > 0 ? "," : "")}{rest}", attachments);
    }

    static PushPacket Decode(PushPacket packet)
    {
        if (packet.SocketIOEvent is < PushPacket.Event or PushPacket.Error)
            return packet;
        try
        {
            return packet with { Content = JsonNode.Parse(packet.Payload) as JsonArray };
        }
        catch (System.Text.Json.JsonException error)
        {
            Log.Warn($"A damaged frame of the push channel: {error.Message}");
            return packet;
        }
    }

    static int DigitAt(string text, int place) => place < text.Length && char.IsAsciiDigit(text[place]) ? text[place] - '0' : -1;
}
