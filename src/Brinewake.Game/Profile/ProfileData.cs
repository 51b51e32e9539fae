/*
 * Holds a player's name, currencies, progress, ships, captains and boosters, and finds ships and
 * captains among them by id.
 */
namespace Brinewake.Profile;

/// <summary>One player as the client sees him: the player himself, and every opponent.</summary>
public sealed partial class ProfileData
{
    public string name = "", avatarId = "", activeShip = "";
    public int softCash, hardCash, captainMedals, experience, level, skirmishRating;
    public CaptainData[] captains = [];
    public List<ShipData> ships = [];
    public BoosterData[] boosters = [];
    public string activeBooster = "";

    /// <summary>
    /// A null or empty id, such as the initial activeShip, gives null without a search, and so does
    /// an id that no ship has.
    /// </summary>
    public ShipData? GetShip(string? id) => string.IsNullOrEmpty(id) ? null : ships.Find(ship => ship.id == id);
    public ShipData? GetCurrentShip() => GetShip(activeShip);
    /// <summary>
    /// Captains are matched by template id, and the result is null when none fits.
    /// </summary>
    public CaptainData? GetCaptain(string? captainId) => captains.FirstOrDefault(captain => captain.templateId == captainId);
}
