using System.Net.WebSockets;
using System.Text;

namespace Brinewake.GameServer.Channel;

/// <summary>One connection. Its requests are answered strictly in order.</summary>
sealed class Session(WebSocket socket, Action<string> log, Func<string, Session, string> answer)
{
    const int LargestMessage = 64 << 20;

    /// <summary>The player who logged in on this connection.</summary>
    public long? Player { get; set; }

    public async Task Run(CancellationToken stop)
    {
        while (await Receive(stop) is { } request)
        {
            string reply;
            try { reply = answer(request, this); }
            catch (Exception fault)
            {
                // Without an answer the client keeps the operation and sends it again, whereas a wrong answer could cost the profile.
                log($"A request was not answered: {fault}");
                socket.Abort();
                return;
            }
            await socket.SendAsync(Encoding.UTF8.GetBytes(reply), WebSocketMessageType.Text, true, CancellationToken.None);
        }
        if (socket.State == WebSocketState.CloseReceived) await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop);
    }

    /// <summary>Receives a whole message, even if it comes in several frames. Null at the end of the connection.</summary>
    async Task<string?> Receive(CancellationToken stop)
    {
        using var whole = new MemoryStream();
        var buffer = new byte[16384];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), stop);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            whole.Write(buffer, 0, part.Count);
            if (whole.Length > LargestMessage)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.MessageTooBig, null, stop);
                return null;
            }
            if (part.EndOfMessage) return Encoding.UTF8.GetString(whole.GetBuffer(), 0, (int)whole.Length);
        }
    }
}
