/*
 * Listens to one ship at a time and redraws its weight, bars and power whenever its stats change.
 * Init swaps the ship, and Refresh starts three tweens from the values now on screen to the new
 * ones, while background and power text change at once.
 */
namespace Brinewake.Lobby.Fleet.Shipyard;

/// <summary>Weight and power of the ship being fitted out. Its numbers run to their new values.</summary>
public sealed class ShipStats : Component
{
    Ship? ship;
    /// <summary>
    /// What is on screen now, written at every tween step, so that an interrupted run continues
    /// from where it stood.
    /// </summary>
    float shownWeight, shownMaximum, shownBar, shownOverload;

    public float lerpValuesTime = 0.4f;
    public required Text weightText;
    public required Bar weightBar, weightBarOverload;
    public required Rect weightBG;
    /// <summary>Grounds of the weight.</summary>
    public string weightBGDefault = "panel.glass", weightBGOverloaded = "panel.glass.alert";
    public Colour overloadTextColor = new(226, 66, 56);
    public Text? powerText;

    public void Init(Ship ship)
    {
        // Must come before the field is replaced, or the former ship would keep calling Refresh.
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
        World.Tweens.Stop(this);
        float weight = ship!.EquipmentWeight, maximum = ship.MaxWeight;
        var ratio = weight / maximum;
        // Copied because ShowWeight overwrites both fields at each step, which would move the
        // starting point during the run.
        var (fromWeight, fromMaximum) = (shownWeight, shownMaximum);
        Tween(0, 1, lerpValuesTime, share => ShowWeight(float.Lerp(fromWeight, weight, share), float.Lerp(fromMaximum, maximum, share)));
        // The load is split over two bars: 120 of 100 fills this one to 1 and the overload bar to
        // 0.2.
        Tween(shownBar, Math.Min(ratio, 1), lerpValuesTime, value => weightBar.Value = shownBar = value);
        Tween(shownOverload, Math.Max(ratio - 1, 0), lerpValuesTime, value =>
        {
            weightBarOverload.Value = shownOverload = value;
            weightBarOverload.Object.Active = value > 0;
        });
        weightBG.Paint = ratio > 1 ? weightBGOverloaded : weightBGDefault;
        if (powerText != null) powerText.Value = $"{Power}";
    }

    int Power => MMUtils.CalcBuildPower(ship!.Data.templateId, ship.Upgrades, ship.Captain, ship.Equipment.Select(item => new ShipSlotInfo(item.SlotCoords, [item.Data.templateId])), ship.Owner?.itemUpgrades, MMGamemode.Client);

    void ShowWeight(float weight, float maximum)
    {
        (shownWeight, shownMaximum) = (weight, maximum);
        // Compared after rounding, so that colour and digits agree: 100.4 of 100 reads 100/100
        // without the alert colour.
        var (current, limit) = (MathF.Round(weight), MathF.Round(maximum));
        weightText.Value = limit < current ? $"{Utils.ColorTextHex($"{current}", $"{overloadTextColor.R:X2}{overloadTextColor.G:X2}{overloadTextColor.B:X2}")}/{limit}" : $"{current}/{limit}";
    }
}
