/*
 * A lobby screen that tests can make refuse to leave or get stuck while opening, and that notes
 * each request to leave it. PlainDialog writes to the same list, so the order of events across
 * both can be compared.
 */
namespace Brinewake.Game.Tests;

public sealed class PlainScreen : AbstractLobbyScreen
{
    /// <summary>How the screens of one game behave. Other games run at the same time.</summary>
    sealed class Behaviour
    {
        public readonly List<string> Noted = [];
        public bool MayLeave = true, IsStuck;
    }

    static readonly PerWorld<Behaviour> behaviour = new();
    public static List<string> Noted => behaviour.Value.Noted;
    public static bool MayLeave { get => behaviour.Value.MayLeave; set => behaviour.Value.MayLeave = value; }
    public static bool IsStuck { get => behaviour.Value.IsStuck; set => behaviour.Value.IsStuck = value; }

    public override void Init(Action onInitComplete, bool preload)
    {
        // A stuck screen does not pass onInitComplete on.
        if (!IsStuck) base.Init(onInitComplete, preload);
    }

    public override bool RequestDeactivation()
    {
        Noted.Add($"asked for {LobbyUI.Instance.CurrentScreen}");
        return MayLeave;
    }
}
