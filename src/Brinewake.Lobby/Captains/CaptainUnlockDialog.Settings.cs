namespace Brinewake.Lobby.Captains;

public sealed partial class CaptainUnlockDialog : WindowDialog
{
    /// <param name="selectedShip">Null for the current ship.</param>
    public sealed record Settings(Ship? selectedShip);
}
