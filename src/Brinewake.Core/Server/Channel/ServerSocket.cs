/*
 * Runs a websocket from connecting to its end and reports through three events. Live opens the
 * connection, then runs a sending and a receiving loop side by side until either ends, and finally
 * raises Closed. Events pass through Tell, which posts them to the world. An instance serves for
 * one connection only, so ServerChannel creates a new one after each loss.
 */
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Brinewake.Core.Server.Channel;

/// <summary>One websocket connection. It runs on other threads; its messages are handled at the start of a frame.</summary>
sealed class ServerSocket : IDisposable
{
    static readonly TimeSpan KeepAlive = TimeSpan.FromSeconds(60);

    /// <summary>
    /// Unbounded, so that Send never blocks the game. Messages still queued when the connection
    /// ends are not carried over to the next socket.
    /// </summary>
    readonly Channel<byte[]> toSend = System.Threading.Channels.Channel.CreateUnbounded<byte[]>();
    readonly CancellationTokenSource stop = new();
    readonly World world;

    public event Action? Connected;
    public event Action<string>? Received;
    /// <summary>Raised with the reason.</summary>
    public event Action<string>? Closed;

    public ServerSocket(World world, Uri address)
    {
        if (address.Scheme is not ("ws" or "wss")) throw new ArgumentException("Unsupported protocol: " + address.Scheme);
        this.world = world;
        // Handlers attached in the same frame miss nothing, since events wait for the world to run
        // them.
        _ = Task.Run(() => Live(address));
    }

    async Task Live(Uri address)
    {
        string why;
        try
        {
            using var socket = new ClientWebSocket { Options = { KeepAliveInterval = KeepAlive, KeepAliveTimeout = KeepAlive } };
            await socket.ConnectAsync(address, stop.Token);
            Tell(() => Connected?.Invoke());
            // WhenAny does not throw when a loop fails, so the error is read from the finished
            // task. Without one, Receive has returned because the server closed the connection.
            var ended = await Task.WhenAny(Send(socket), Receive(socket));
            why = ended.Exception?.GetBaseException().Message ?? "it has closed the connection";
        }
        catch (Exception end) when (end is WebSocketException or OperationCanceledException) { why = end.GetBaseException().Message; }
        Tell(() => Closed?.Invoke(why));
    }

    /// <summary>Sends messages one after another, in the order in which they were queued.</summary>
    async Task Send(ClientWebSocket socket)
    {
        await foreach (var message in toSend.Reader.ReadAllAsync(stop.Token))
            await socket.SendAsync(message, WebSocketMessageType.Text, true, stop.Token);
    }

    async Task Receive(ClientWebSocket socket)
    {
        var (buffer, message) = (new byte[65536], new MemoryStream());
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), stop.Token);
            if (part.MessageType == WebSocketMessageType.Close) return;
            // A message larger than the buffer arrives in several parts. They are gathered and
            // decoded together, as a character may be split between two parts.
            message.Write(buffer, 0, part.Count);
            if (!part.EndOfMessage) continue;
            var text = Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
            message.SetLength(0);
            Tell(() => Received?.Invoke(text));
        }
    }

    /// <summary>
    /// Checks when the action runs, not when it is posted, so Dispose also silences events that are
    /// already waiting, Closed included.
    /// </summary>
    void Tell(Action happened) => world.Post(() => { if (!stop.IsCancellationRequested) happened(); });

    public void Send(string text) => toSend.Writer.TryWrite(Encoding.UTF8.GetBytes(text));
    public void Dispose() => stop.Cancel();
}
