/*
 * Gives the ship and its living crew their own debuffs in Init. On a health change it recomputes
 * the step from the hull's health and hands it to each ParamModDebuff they hold. Step 0 lifts the
 * effects.
 */
namespace Brinewake.Battle.Buffs;

/// <summary>Weakens crew and ship in steps as the hull loses health.</summary>
public sealed class ShipDebuffs(Ship ship)
{
    public const string Tag = "ship_damage";

    public int CurrentStep { get; private set; }

    public void Init()
    {
        var debuffs = CrewAbilityTemplateList.GetAllByTag(Tag);
        if (GameParameters.DebuffForShipEnable)
            foreach (var debuff in debuffs.Where(debuff => debuff.filter.Contains("ship"))) ship.ApplyDebuff((ParamModDebuff)debuff.Create());
        if (!GameParameters.DebuffForCrewEnable) return;
        foreach (var crew in ship.Crew.Where(crew => !crew.IsDestroyed))
            foreach (var debuff in debuffs.Where(debuff => debuff.filter.Contains("crew"))) crew.ApplyBuff((ItemBuff)debuff.Create());
    }

    public void OnShipHealthChanged()
    {
        // Also guards StepAt, which divides by DebuffStep.
        if (GameParameters.DebuffStep == 0) return;
        CurrentStep = StepAt(ship.HpRatio);
        foreach (var crew in ship.Crew) Update(crew.buffs);
        Update(ship.buffs);
    }

    /// <summary>
    /// With start 80, end 20 and step 20, last is 3: at 80% health the step is 0, at 50% 1.5 rounds
    /// up to 2, and at 10% 4 is cut to 3.
    /// </summary>
    public static int StepAt(float hpRatio)
    {
        var last = Math.Max(0, (GameParameters.DebuffStart - GameParameters.DebuffEnd) / GameParameters.DebuffStep);
        return Math.Clamp((int)MathF.Ceiling((GameParameters.DebuffStart - hpRatio * 100) / GameParameters.DebuffStep), 0, last);
    }

    void Update(List<ItemBuff> buffs)
    {
        foreach (var buff in buffs) if (buff is ParamModDebuff debuff) debuff.ApplyStepBonus(CurrentStep);
    }
}
