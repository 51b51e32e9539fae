namespace Brinewake.Lobby.Modes;

/// <summary>The amulets of one ship, on its card.</summary>
public sealed partial class AmuletsList : Component
{
    public void Init(string shipId) { }
}
