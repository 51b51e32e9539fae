namespace Brinewake.Game.Tests;

public sealed class PlainScreen : AbstractLobbyScreen
{
    static readonly PerWorld<List<string>> noted = new();
    public static List<string> Noted => noted.Value;
    public static bool MayLeave { get; set; } = true;
    public static bool IsStuck { get; set; }

    public override void Init(Action onInitComplete, bool preload)
    {
        if (!IsStuck) base.Init(onInitComplete, preload);
    }

    public override bool RequestDeactivation()
    {
        Noted.Add($"asked for {LobbyUI.Instance.CurrentScreen}");
        return MayLeave;
    }
}
