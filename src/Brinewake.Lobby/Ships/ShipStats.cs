/*
 * Keeps the weight text and two bars in step with one ship. Init subscribes to her changes, and
 * each change makes Refresh animate from the values on display to the new ones. Preview adds the
 * weight of a possible item at once, without animation. Both write the text through ShowWeight,
 * which also records the values shown.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>Shows the weight carried by the ship that is being equipped. Changes are animated.</summary>
public sealed class ShipStats : Component
{
    Ship? ship;
    /// <summary>
    /// The values last written, perhaps halfway through an animation; the next one starts from them
    /// and so does not jump.
    /// </summary>
    float shownWeight, shownMaximum;
    int preview;

    public float lerpValuesTime = 0.4f;
    public required Text weightText;
    /// <summary>The second bar shows how much too heavy the ship is.</summary>
    public required Bar weightBar, weightBarOverload;
    public Colour overloadTextColor = new(255, 120, 108), previewTextColor = new(255, 203, 69);

    public void Init(Ship ship)
    {
        // Without this, the former ship would go on refreshing the display, and a second Init with
        // the same ship would subscribe twice.
        Forget();
        this.ship = ship;
        ship.onStatChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => Forget();

    void Forget()
    {
        if (ship != null) ship.onStatChanged -= Refresh;
        World.Tweens.Stop(this);
    }

    void Refresh()
    {
        // Earlier tweens would otherwise keep writing to the same text and bars.
        World.Tweens.Stop(this);
        float weight = ship!.EquipmentWeight, maximum = ship.MaxWeight;
        var ratio = weight / maximum;
        var (fromWeight, fromMaximum) = (shownWeight, shownMaximum);
        Tween(0, 1, lerpValuesTime, share => ShowWeight(float.Lerp(fromWeight, weight, share), float.Lerp(fromMaximum, maximum, share)));
        // The ratio is split between the bars: at 1.25 this one fills to 1 and the overload bar
        // goes to 0.25; at 0.8 the overload goes to 0 and is hidden.
        Tween(weightBar.Value, Math.Min(ratio, 1), lerpValuesTime, value => weightBar.Value = value);
        Tween(weightBarOverload.Value, Math.Max(ratio - 1, 0), lerpValuesTime, value => weightBarOverload.Value = value);
        weightBarOverload.Object.Active = ratio > 1;
    }

    /// <summary>Shows how much weight an item would add; 0 for none.</summary>
    public void Preview(int weight)
    {
        if (weight == preview || ship == null) return;
        preview = weight;
        // The cast keeps the fraction: 30 carried and 10 offered with a maximum of 80 give 0.5.
        // The preview ends at a full bar.
        weightBar.Preview = weight == 0 ? 0 : Math.Min(1, (ship.EquipmentWeight + weight) / (float)ship.MaxWeight);
        ShowWeight(ship.EquipmentWeight, ship.MaxWeight);
    }

    void ShowWeight(float weight, float maximum)
    {
        (shownWeight, shownMaximum) = (weight, maximum);
        // The preview is added only to the text and not to shownWeight, so an animation does not
        // count it twice. With 40 carried, a preview of 15 and a limit of 50, the text is "55 /
        // 50" with 55 in the overload colour.
        var (current, limit) = (MathF.Round(weight) + preview, MathF.Round(maximum));
        var shown = $"{current}";
        if (current > limit) shown = Utils.ColorTextHex(shown, HexOf(overloadTextColor));
        else if (preview > 0) shown = Utils.ColorTextHex(shown, HexOf(previewTextColor));
        weightText.Value = $"{shown} / {limit}";
    }

    /// <summary>
    /// Two digits per channel, so 255, 120, 108 becomes FF786C.
    /// </summary>
    static string HexOf(Colour colour) => $"{colour.R:X2}{colour.G:X2}{colour.B:X2}";
}
