/*
 * Sends JSON requests to a server over a web socket and blocks until the reply is complete. Ask
 * does the exchange, and LogIn, Save and Load only build its fields and pick values out of the
 * reply. The next message to arrive is taken as the answer, so requests have to go one after
 * another.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;

namespace Brinewake.Game.Tests;

/// <summary>Talks to a server like the game does, with one frame per message.</summary>
sealed class TestClient : IDisposable
{
    readonly ClientWebSocket socket = new();
    int requests;

    public TestClient(string address) => socket.ConnectAsync(new Uri(address), CancellationToken.None).Wait(5000);

    public JsonNode Ask(string type, string fields = "", int? id = null)
    {
        // A given id also becomes the new count: after id 7 the next request without one is number
        // 8.
        requests = id ?? requests + 1;
        var text = $$"""{"@rid":{{requests}},"@type":"{{type}}","tutorial_sequence_index":-1{{(fields.Length > 0 ? "," + fields : "")}}}""";
        socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, CancellationToken.None).Wait(5000);
        var whole = new MemoryStream();
        var buffer = new byte[4096];
        // A message longer than the buffer arrives in pieces, and a piece may end in the middle of
        // a character, so parsing waits for the last one.
        while (true)
        {
            var part = socket.ReceiveAsync(buffer, CancellationToken.None).WaitAsync(TimeSpan.FromSeconds(5)).GetAwaiter().GetResult();
            if (part.MessageType == WebSocketMessageType.Close) throw new WebSocketException("closed");
            whole.Write(buffer, 0, part.Count);
            if (part.EndOfMessage) return JsonNode.Parse(whole.ToArray())!;
        }
    }

    public long LogIn(string device = "device", bool reconnect = false) =>
        Ask("AuthRequest",
            $"\"uid\":\"{device}\",\"sn_uid\":\"\",\"sn_id\":0,\"version\":\"1.0.0\",\"platform\":\"android\",\"reconnect\":{(reconnect ? "true" : "false")}")["user_id"]!.GetValue<long>();

    /// <summary>
    /// JsonObject escapes the quotes inside the profile text. The outer braces are cut off because
    /// Ask puts the fields into an object of its own.
    /// </summary>
    public JsonNode Save(string text, int? id = null) =>
        Ask("SetSlotRequest", new JsonObject { ["params"] = new JsonObject { ["offline_profile"] = text } }.ToJsonString()[1..^1], id);

    /// <summary>
    /// Null means that the reply holds no profile.
    /// </summary>
    public string? Load() =>
        Ask("GetSlotRequest", """ "user_id":null,"keys":["offline_profile"] """)["params"]!["offline_profile"]?.GetValue<string>();

    public void Dispose() => socket.Dispose();
}
