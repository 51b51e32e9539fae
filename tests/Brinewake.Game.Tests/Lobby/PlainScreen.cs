/*
 * Serves as a lobby screen that notes each request to leave it and answers with MayLeave.
 */
namespace Brinewake.Game.Tests.Lobby;

public sealed class PlainScreen : AbstractLobbyScreen
{
    static readonly PerWorld<List<string>> noted = new();
    public static List<string> Noted => noted.Value;
    /// <summary>
    /// Shared by all worlds, unlike Noted, so a test that sets it to false must set it back.
    /// </summary>
    public static bool MayLeave { get; set; } = true;

    public override bool RequestDeactivation()
    {
        Noted.Add($"asked for {LobbyUI.Instance.CurrentScreen}");
        return MayLeave;
    }
}
