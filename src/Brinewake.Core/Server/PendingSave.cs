using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server;

/// <summary>
/// The newest document not yet accepted by the game server, stored on the device, so that progress made without a connection survives a crash. There
/// is one for each player and server.
/// </summary>
public sealed class PendingSave
{
    int newest;

    static string FilePath =>
        Path.Combine(Device.Current.SavedFolder,
            $"pending_{Uri.EscapeDataString(ServerSimulator.ServerName)}_{ServerSimulator.RealServerPlayerId}.json");

    /// <summary>The newest document could not be written, most likely because the disk is full.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>Returns the number that identifies this save when it is accepted.</summary>
    public int Keep(string document)
    {
        IsRefused = false;
        try { SafeFile.Write(FilePath, Encoding.UTF8.GetBytes(document)); }
        catch (IOException fault)
        {
            IsRefused = true;
            World.Current.Log.Warn("The profile cannot be kept on this device: " + fault.Message);
        }
        return ++newest;
    }

    public void Accepted(int save)
    {
        if (save != newest) return;
        // If the file cannot be deleted, it does no harm: the server has the same or a newer version.
        try { Forget(); }
        catch (IOException fault) { World.Current.Log.Warn("An accepted save stays on this device: " + fault.Message); }
    }

    public void Forget() => SafeFile.Delete(FilePath);

    /// <summary>Returns the server's text, unless a newer one is waiting here.</summary>
    public string? NewerThan(string? slotText)
    {
        var waiting = SafeFile.Read(FilePath, bytes => Document.Read(Encoding.UTF8.GetString(bytes)), World.Current.Log.Warn);
        return waiting == null || ModifyTime(slotText) > waiting.ModifyTime ? slotText : waiting.Text;
    }

    static long ModifyTime(string? text)
    {
        try { return string.IsNullOrEmpty(text) ? 0 : Document.Read(text).ModifyTime; }
        catch (JsonException) { return 0; }
    }

    sealed record Document(string Text, long ModifyTime)
    {
        public static Document Read(string text) => new(text, (long?)JObject.Parse(text)["modifyTime"] ?? 0);
    }
}
