using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server;

/// <summary>
/// The newest document that the game server has not accepted yet, kept on the device: what was earned without a connection survives a crash.
/// Each player of each server has his own.
/// </summary>
public sealed class PendingSave
{
    int newest;

    static string FilePath =>
        Path.Combine(Device.Current.SavedFolder,
            $"pending_{Uri.EscapeDataString(ServerSimulator.ServerName)}_{ServerSimulator.RealServerPlayerId}.json");

    /// <summary>The device had no place for the newest one, most likely because its disk is full.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>Gives back the number by which the save is known when it is accepted.</summary>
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
        if (save == newest) Forget();
    }

    public void Forget() => SafeFile.Delete(FilePath);

    /// <summary>The server's text, unless a later one is waiting here.</summary>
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
