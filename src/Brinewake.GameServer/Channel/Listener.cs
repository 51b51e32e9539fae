/*
 * Listens on a loopback TCP port and does the WebSocket handshake itself. Accept starts one Serve
 * task for each client; Serve shakes hands, wraps the stream in a WebSocket and runs a Session,
 * which calls the answer function for its requests. The stop token ends accepting, handshakes and
 * sessions, and the list of sessions is guarded by its own lock because Accept and Dispose both
 * use it.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace Brinewake.GameServer.Channel;

/// <summary>Accepts WebSocket connections from this computer.</summary>
sealed class Listener : IDisposable
{
    public const string Path = "/tidewrack/ws/";
    /// <summary>
    /// Fixed by the WebSocket standard. With any other value clients would reject the handshake.
    /// </summary>
    const string HandshakeKey = "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";
    static readonly TimeSpan KeepAlive = TimeSpan.FromSeconds(60), HandshakeTime = TimeSpan.FromSeconds(5), EndTime = TimeSpan.FromSeconds(3);

    readonly ServerOptions options;
    readonly Func<string, Session, string> answer;
    readonly TcpListener tcp;
    readonly CancellationTokenSource stop = new();
    readonly List<Task> sessions = [];

    public Listener(ServerOptions options, Func<string, Session, string> answer)
    {
        (this.options, this.answer) = (options, answer);
        tcp = new TcpListener(IPAddress.Loopback, options.Port);
        tcp.Start();
        // The port is already bound here, so Port is valid as soon as the constructor returns.
        _ = Task.Run(Accept);
    }

    /// <summary>
    /// Read from the socket, because a configured port of 0 lets the system choose one.
    /// </summary>
    public int Port => ((IPEndPoint)tcp.LocalEndpoint).Port;

    async Task Accept()
    {
        try
        {
            while (true)
            {
                var client = await tcp.AcceptTcpClientAsync(stop.Token);
                client.NoDelay = true;
                lock (sessions)
                {
                    // Finished sessions are dropped at each new connection, so the list does not
                    // grow without end.
                    sessions.RemoveAll(static session => session.IsCompleted);
                    // Runs as a task of its own, so a slow handshake does not hold up other
                    // clients.
                    sessions.Add(Task.Run(() => Serve(client)));
                }
            }
        }
        catch (Exception end) when (end is OperationCanceledException or SocketException or ObjectDisposedException) { }
    }

    async Task Serve(TcpClient client)
    {
        // Closes the connection on every way out, including a failed handshake.
        using (client)
            try
            {
                var stream = client.GetStream();
                if (!await ShakeHands(stream)) return;
                using var socket = WebSocket.CreateFromStream(stream,
                    new WebSocketCreationOptions { IsServer = true, KeepAliveInterval = KeepAlive, KeepAliveTimeout = KeepAlive });
                await new Session(socket, options.Log, answer).Run(stop.Token);
            }
            catch (Exception end) when (end is OperationCanceledException or IOException or WebSocketException or SocketException) { }
    }

    async Task<bool> ShakeHands(NetworkStream stream)
    {
        var request = await ReadRequest(stream);
        var lines = request.Split("\r\n");
        var key = Header(lines, "Sec-WebSocket-Key:");
        // Browsers always send the origin of the page. No web page may access the player's profile.
        if (key == null || !lines[0].StartsWith($"GET {Path} ", StringComparison.Ordinal) || Header(lines, "Origin:") != null)
        {
            await stream.WriteAsync("HTTP/1.1 400 Bad Request\r\nContent-Length: 0\r\n\r\n"u8.ToArray());
            return false;
        }
        // The standard's proof that the server understood: the client's key and the fixed key
        // joined, hashed with SHA-1 and written as Base64.
        var accept = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + HandshakeKey)));
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Accept: {accept}\r\n\r\n"));
        return true;
    }

    /// <summary>
    /// Reads up to the blank line that ends the headers. An early end or a full buffer of 8192
    /// bytes gives an empty text, which has no key and is therefore answered with 400. Running out
    /// of time cancels the read instead, and Serve closes the connection without an answer.
    /// </summary>
    async Task<string> ReadRequest(NetworkStream stream)
    {
        using var late = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        late.CancelAfter(HandshakeTime);
        var (bytes, count) = (new byte[8192], 0);
        while (bytes.AsSpan(0, count).IndexOf("\r\n\r\n"u8) < 0)
        {
            var read = await stream.ReadAsync(bytes.AsMemory(count), late.Token);
            if (read == 0 || (count += read) == bytes.Length) return "";
        }
        return Encoding.ASCII.GetString(bytes, 0, count);
    }

    static string? Header(string[] lines, string name) =>
        lines.FirstOrDefault(line => line.StartsWith(name, StringComparison.OrdinalIgnoreCase))?[name.Length..].Trim();

    public void Dispose()
    {
        stop.Cancel();
        tcp.Stop();
        Task[] open;
        lock (sessions) open = [.. sessions];
        // Gives open sessions up to three seconds to finish, then returns anyway.
        Task.WaitAll(open, EndTime);
    }
}
