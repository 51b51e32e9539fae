/*
 * Changes weight, speed limit and buoyancy of the affected ships together, and shows an effect on
 * them. Apply and Remove both go through Change with opposite values, so anything added there must
 * be given a neutral value in Remove. OnInit must have run first, since it creates the effects
 * that Change shows and hides.
 */
namespace Brinewake.Battle.Captains;

/// <summary>Makes the enemy ship heavier for a while, and optionally both ships.</summary>
public sealed class Overload : TimedCaptainAbility
{
    const float Sunk = 0.5f, Afloat = 1;

    readonly DataParameter weightMult, minSpeedMult;
    readonly bool applyForBothShips;
    readonly string fxName;
    readonly List<AbilityEffect> effects = [];

    public Overload(AbstractBaseAbilityTemplate template) : base(template)
    {
        (weightMult, minSpeedMult) = (Upgradable("weight_mult"), Upgradable("min_speed_mult"));
        (applyForBothShips, fxName) = (values.Bool("both_ships"), values.Text("fx"));
    }

    /// <summary>
    /// Initialisation, Apply and Remove share this choice, so the ships that are weighed down are
    /// also the ones that are released.
    /// </summary>
    IEnumerable<Ship> Ships => applyForBothShips ? [OpponentShip, OwnShip] : [OpponentShip];

    protected override void OnInit()
    {
        base.OnInit();
        // A repeated initialisation would otherwise leave the earlier effects in the list beside
        // the new ones.
        effects.Clear();
        foreach (var ship in Ships)
        {
            var effect = new AbilityEffect(fxName);
            effect.Attach(ship.shipObject?.EquipmentGrid.Object);
            effects.Add(effect);
        }
    }

    protected override void Apply() => Change(weightMult.Get(), minSpeedMult.Get(), Sunk, true);
    /// <summary>
    /// Passes factors of 1, not the inverse of those in Apply, so it relies on
    /// ChangeWeightMultiplicators replacing the earlier values instead of multiplying them.
    /// </summary>
    protected override void Remove() => Change(1, 1, Afloat, false);

    void Change(float weight, float speed, float sinking, bool visible)
    {
        foreach (var ship in Ships)
        {
            ship.ChangeWeightMultiplicators(weight, speed);
            ship.shipObject?.ShipBuoyancyManager.ChangeSinkingValue(sinking);
        }
        foreach (var effect in effects) effect.Show(visible);
    }

    public override string[] GetValuesForLocalization() =>
        [duration.GetString(), cooldown.GetString(), weightMult.GetString(), minSpeedMult.GetString()];
}
