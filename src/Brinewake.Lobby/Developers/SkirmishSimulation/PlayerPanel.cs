/*
 * Shows a player's id, rating and power, and rewrites all three whenever his rating or power
 * changes.
 */
namespace Brinewake.Lobby.Developers.SkirmishSimulation;

public sealed class PlayerPanel : Component
{
    PlayerData player = null!;

    public required Text id, rating, power;

    public void Init(PlayerData player)
    {
        this.player = player;
        player.onRatingChanged += Show;
        player.onPowerChanged += Show;
        // The events report only changes, so the starting values are written here.
        Show();
    }

    void Show() => (id.Value, rating.Value, power.Value) = ($"{player.Id}", $"{player.Rating}", $"{player.Power}");
}
