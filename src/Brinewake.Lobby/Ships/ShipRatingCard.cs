/*
 * Turns a ship's items and hull into ratings and shows them as bars. ShowRatings calculates
 * cannons, shooting, boarding and defence with SharesOf, adds health as a fifth value, and does so
 * once for the undamaged ship and once for her present state. Show then writes the results into
 * those bars that a card has; bars, markers and highlight may be missing. The largest hull value
 * is shared by the cards of a world as the scale for health.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>A ship's card that shows her strengths as bars.</summary>
public abstract class ShipRatingCard : Component
{
    static readonly PerWorld<Largest> largest = new();
    readonly List<ShipAmuletMarker> amuletMarkers = [];

    public Image? shipIcon;
    public ShipCardCaptainSlot? captainSlot;
    public SceneObject? highlight, amuletMarkersContainer;
    public Text? shipPower;
    public Bar? cannonRatingBarFill, shootingRatingBarFill, boardingRatingBarFill, defenseRatingBarFill, shipHealthRatingBarFill;
    /// <summary>Also show what damage has taken from the full value.</summary>
    public Bar? cannonRatingBarFillActual, shootingRatingBarFillActual, boardingRatingBarFillActual, defenseRatingBarFillActual,
        shipHealthRatingBarFillActual;

    public void Highlight(bool on)
    {
        if (highlight != null) highlight.Active = on;
    }

    /// <summary>The shares of cannons, shooting, boarding and defence in the items' total rating.</summary>
    public static float[] SharesOf(IReadOnlyCollection<(AbstractEquipmentTemplate Row, float Health)> items)
    {
        // The total ignores damage, so damage lowers the shares instead of shifting them. Ratings
        // 30, 0, 0, 10 at health 0.5 and 0, 60, 0, 0 at health 1 have the total 100 and give 0.15,
        // 0.6, 0 and 0.05. A total of 0 is replaced by 1, so a ship without items gets zeros and
        // not NaN.
        var total = items.Sum(item => item.Row.battleRating.Sum());
        return [.. Enumerable.Range(0, 4).Select(kind => items.Sum(item => item.Row.battleRating[kind] * item.Health) / (total == 0 ? 1 : total))];
    }

    /// <summary>All items on a ship, undamaged.</summary>
    public static (AbstractEquipmentTemplate Row, float Health)[] ItemsOf(ShipData ship) =>
        [.. ship.slots.SelectMany(slot => slot.Equipment).OfType<AbstractEquipmentData>()
            .Select(item => ((AbstractEquipmentTemplate)Utils.GetTemplateById(item.templateId), 1f))];

    protected void ShowRatings(IReadOnlyCollection<(AbstractEquipmentTemplate Row, float Health)> items, ShipTemplate ship, float hull)
    {
        // A hull of 800 against a largest one of 2000 gives 0.4; with half the hull left, the
        // actual bar gets 0.2.
        var health = ship.health.valueTo / largest.Value.Health;
        float[] whole = [.. SharesOf([.. items.Select(item => (item.Row, 1f))]), health], left = [.. SharesOf(items), health * hull];
        // The plain bars show the full value twice, while the actual bars show what is left in
        // front of the full value.
        Show([cannonRatingBarFill, shootingRatingBarFill, boardingRatingBarFill, defenseRatingBarFill, shipHealthRatingBarFill], whole, whole);
        Show([cannonRatingBarFillActual, shootingRatingBarFillActual, boardingRatingBarFillActual, defenseRatingBarFillActual,
            shipHealthRatingBarFillActual], left, whole);
    }

    /// <summary>
    /// The three arrays belong together by index: cannons, shooting, boarding, defence, health.
    /// Both value arrays must be at least as long as the bars.
    /// </summary>
    static void Show(Bar?[] bars, float[] left, float[] whole)
    {
        for (var i = 0; i < bars.Length; i++) if (bars[i] is { } bar) (bar.Value, bar.Preview) = (left[i], whole[i]);
    }

    protected void ShowAmulets(List<string> amulets, Template<ShipAmuletMarker>? template)
    {
        if (amuletMarkersContainer != null && template != null) AmuletsList.Show(amulets, amuletMarkers, template, amuletMarkersContainer);
    }

    /// <summary>
    /// The maximum is taken over the whole template list when the object is made, including ships
    /// that the lobby hides from users.
    /// </summary>
    sealed class Largest
    {
        public readonly float Health = ShipTemplateList.Iterator.Max(ship => ship.health.valueTo);
    }
}
