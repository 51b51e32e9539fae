/*
 * Works out the ship's capacity, speed, dodge and damage from parameters that abilities and
 * upgrades can modify. Speed and dodge both follow from Lightness, the unused share of the
 * capacity, so a change of weight reaches them without any further call. Most stat changes go
 * through Change, which raises onStatChanged afterwards. Health is a parameter of its own, apart
 * from the hull that takes the damage.
 */
namespace Brinewake.Battle.Ships;

public sealed partial class Ship
{
    public int EquipmentWeight => equipmentWeight;
    /// <summary>
    /// The upgrade bonus is added before the multiplier: a weight of 100 with a bonus of 20 and a
    /// multiplier of 1.1 gives 132.
    /// </summary>
    public int MaxWeight => (int)Math.Round((weight.GetRounded() + weightUpgradeBonus) * (double)maxWeightMult);
    /// <summary>Sets the additional capacity from hull upgrades.</summary>
    public void CalculateWeightBonus(IEnumerable<int> upgrades) =>
        Change(() => weightUpgradeBonus = upgrades.Sum(Data.template.GetWeightUpgradeBonus));

    public float MinSpeed => minSpeed.Get() * minSpeedMult;
    public float MaxSpeed => maxSpeed.Get();
    /// <summary>
    /// With 30 loaded of 120 this is 0.75. The clamp keeps an overloaded ship at 0, so that her
    /// speed does not drop below MinSpeed.
    /// </summary>
    float Lightness => Math.Clamp(1 - equipmentWeight / (float)MaxWeight, 0, 1);
    /// <summary>
    /// With speeds from 2 to 6 and a Lightness of 0.75 the result is 2 + 0.75 * 4 = 5. If weight
    /// does not affect speed, it is MaxSpeed.
    /// </summary>
    public float SpeedInUnits => MinSpeed + (GameParameters.weightAffectsSpeed ? Lightness : 1) * (MaxSpeed - MinSpeed);
    /// <summary>
    /// Equal limits would divide by zero, so they give 0.
    /// </summary>
    public float SpeedRatio => MaxSpeed == MinSpeed ? 0 : (SpeedInUnits - MinSpeed) / (MaxSpeed - MinSpeed);

    /// <summary>A ship below her capacity is harder to hit with guns.</summary>
    public float Dodge => IsFort ? 0 : Math.Min(GameParameters.lightShipDodge * Lightness, GameParameters.lightShipDodgeLimit);

    public void ChangeWeightMultiplicators(float maxWeightMult, float minSpeedMult) =>
        (this.maxWeightMult, this.minSpeedMult) = (maxWeightMult, minSpeedMult);
    /// <summary>
    /// A ship loaded exactly to her capacity may still fight.
    /// </summary>
    public bool ReadyToBattle() => (!GameParameters.cannonCrewRequired || IsAnySailorOnBoard()) && equipmentWeight <= MaxWeight;

    public float CalcFarEquipmentWeight() => SumWorking(item => item.FarWeight);
    public float CalcNearEquipmentWeight() => SumWorking(item => item.NearWeight);

    float SumWorking(Func<AbstractEquipment, float> value)
    {
        // Worked out once for the whole sum. Without a crew for the guns, weapons add nothing
        // while other intact items still count.
        var served = HasCrewForCannonsOperation();
        return Equipment.Sum(item => item.IsDestroyed || item is Weapon && !served ? 0 : value(item));
    }

    /// <summary>
    /// A sailor counts if his node is linked to no item or to a weapon; one linked to another kind
    /// of item does not, nor does one who is not on a crew node.
    /// </summary>
    public bool HasCrewForCannonsOperation() =>
        Crew.Exists(crew => crew.CanReloadCannons && crew.GraphNode is CrewNode { LinkedItemNode: null or WeaponNode });

    // ---- damage

    /// <summary>A sunk ship stays sunk, even if her crew has not stopped repairing yet.</summary>
    public float ApplyDamage(float amount, DamageType damageType)
    {
        // A negative amount is a repair. A fort takes neither damage nor repairs here.
        if (IsFort || IsDestroyed && amount < 0) return 0;
        // Resistance works on the size of the amount, and the sign is put back afterwards, so
        // repairs pass through it as well.
        var applied = hull.Lose(resist.Apply(Math.Abs(amount), damageType) * Math.Sign(amount));
        onHealthChanged?.Invoke(this, applied);
        shipObject?.SetDamagedEffects(applied);
        ShipDebuffs?.OnShipHealthChanged();
        return applied;
    }

    public void SetHealth(float value) => hull.Set(value);

    // ---- stats

    public void ModifyParameter(Parameter parameter, DataParameter value)
    {
        switch (parameter)
        {
            // Changes only the parameter, not the hull. Ship upgrades come through here during
            // Init, before the constructor builds the hull from the result.
            case Parameter.Health: Change(() => health.AddRounded(value)); break;
            case Parameter.Weight: Change(() => weight.AddRounded(value)); break;
            case Parameter.Resist: resist.Increase(value); break;
            case Parameter.Speed:
                Change(() => minSpeed.Add(value));
                Change(() => maxSpeed.Add(value));
                break;
            // A parameter that is neither listed above nor a resistance is ignored without an
            // error.
            default: if (ParameterHelper.IsResist(parameter)) resist.Increase(parameter, value); break;
        }
    }

    public void RemoveParameterModification(Parameter parameter, DataParameter value)
    {
        switch (parameter)
        {
            case Parameter.Health: Change(() => health.RemoveRounded(value)); break;
            case Parameter.Weight: Change(() => weight.RemoveRounded(value)); break;
            case Parameter.Resist: resist.Decrease(value); break;
            case Parameter.Speed:
                minSpeed.Remove(value);
                maxSpeed.Remove(value);
                break;
            default: if (ParameterHelper.IsResist(parameter)) resist.Decrease(parameter, value); break;
        }
    }

    public void IncreaseSpeed(DataParameter value)
    {
        Change(() => minSpeed.AddRounded(value));
        Change(() => maxSpeed.AddRounded(value));
    }

    public void DecreaseSpeed(DataParameter value)
    {
        Change(() => minSpeed.RemoveRounded(value));
        Change(() => maxSpeed.RemoveRounded(value));
    }

    /// <summary>
    /// Unlike ModifyParameter, this also replaces the hull, so damage taken earlier is not carried
    /// over. DecreaseHealth does the same with the lowered value.
    /// </summary>
    public void IncreaseHealth(DataParameter value) => Change(() => RefillHull(() => health.AddRounded(value)));
    public void DecreaseHealth(DataParameter value) => Change(() => RefillHull(() => health.RemoveRounded(value)));

    void RefillHull(Action change)
    {
        change();
        hull = new(health.GetRounded());
    }

    void Change(Action change)
    {
        // The change comes first, so that listeners read the new value.
        change();
        onStatChanged?.Invoke();
    }

    public void IncreaseForwardMovement(DataParameter mod) => forwardMovement.Add(mod);
    public void DecreaseForwardMovement(DataParameter mod) => forwardMovement.Remove(mod);
    public void IncreaseForwardRotationMult(DataParameter mod) => forwardRotationSpeedMult.Add(mod);
    public void DecreaseForwardRotationMult(DataParameter mod) => forwardRotationSpeedMult.Remove(mod);
    public void IncreaseBoardingRopes() => boardingRopes++;
    public void DecreaseBoardingRopes() => boardingRopes--;

    /// <summary>
    /// Resistances are looked up in resist. For the rest, GetParameter knows only health, weight
    /// and speed, where speed means maxSpeed, and throws for others.
    /// </summary>
    public DynamicParameter GetDynamicParameter(Parameter parameter) =>
        ParameterHelper.IsResist(parameter) ? resist.GetParameter(parameter) : GetParameter(parameter);

    public DynamicParameter GetParameter(Parameter parameter) => parameter switch
    {
        Parameter.Health => health,
        Parameter.Weight => weight,
        Parameter.Speed => maxSpeed,
        _ => throw Unsupported(parameter),
    };

    public float GetParameterValue(Parameter parameter, bool original)
    {
        if (parameter != Parameter.Speed) throw Unsupported(parameter);
        // The original speed combines the unmodified limits with the present Lightness, so it
        // still depends on the current load.
        return original ? (maxSpeed.GetOriginal() - minSpeed.GetOriginal()) * Lightness + minSpeed.GetOriginal() : SpeedInUnits;
    }

    static ArgumentException Unsupported(Parameter parameter) => new($"Неподдерживаемый параметр {parameter} Class: {nameof(Ship)}");
}
