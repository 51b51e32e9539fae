namespace Brinewake.Lobby.Captains;

public sealed partial class CaptainUnlockDialog : AbstractDialog
{
    /// <param name="selectedShip">Left out, it is the current ship.</param>
    public sealed record Settings(Ship? selectedShip);
}
