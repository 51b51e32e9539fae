/*
 * Modifies a parameter on the chosen weapons of TargetShip when the timed phase starts, and shows
 * an effect on each. appliedEffects records which weapons were changed, and Restore uses it to
 * undo them, either together in Remove or singly when a weapon is destroyed.
 */
namespace Brinewake.Battle.Captains;

/// <summary>Changes one parameter of some guns for a while.</summary>
public abstract class WeaponsModAbility : TimedCaptainAbility
{
    readonly Parameter parameter;
    protected readonly DataParameter mod;
    readonly List<string> targets;
    readonly string fx;
    /// <summary>
    /// Holds exactly the weapons whose modification is still in force, each with its effect.
    /// </summary>
    readonly OrderedDictionary<Weapon, AbilityEffect> appliedEffects = [];

    protected WeaponsModAbility(AbstractBaseAbilityTemplate template, string key, Parameter parameter) : base(template)
    {
        (this.parameter, mod, fx) = (parameter, Upgradable(key), values.Text("fx"));
        targets = [.. template.value2.Split(',', StringSplitOptions.RemoveEmptyEntries)];
    }

    protected abstract Ship TargetShip { get; }
    /// <summary>
    /// An empty target list means that all weapons qualify.
    /// </summary>
    public bool CanApplyBuffTo(Weapon weapon) => targets.Count == 0 || targets.Contains(weapon.TemplateId);

    protected override void OnInit()
    {
        base.OnInit();
        appliedEffects.Clear();
        Listen(BattleEvents.ShipSectionDestroyed, item => { if (item is Weapon weapon) Restore(weapon); });
    }

    protected override void Apply()
    {
        foreach (var weapon in TargetShip.Weapons)
        {
            if (weapon.IsDestroyed || !CanApplyBuffTo(weapon)) continue;
            weapon.ModifyParameter(parameter, mod);
            // The entry is what lets Restore take the modification back, so it must accompany each
            // ModifyParameter.
            var effect = appliedEffects[weapon] = new(fx);
            effect.Attach(weapon.Model?.Object);
            effect.Show();
        }
    }

    protected override void Remove()
    {
        // Restore removes entries, so the loop walks a copy of the keys.
        foreach (var weapon in appliedEffects.Keys.ToArray()) Restore(weapon);
    }

    void Restore(Weapon weapon)
    {
        // Taking the entry out first makes this harmless for a weapon that was never changed or is
        // already restored.
        if (!appliedEffects.Remove(weapon, out var effect)) return;
        weapon.RemoveParameterModification(parameter, mod);
        effect.Remove();
    }

    public override void SpecialParameterUpgrade(string name, string value) { if (name == "weapons") targets.AddRange(value.Split(',')); }
    protected string TargetNames =>
        string.Join(", ", targets.Select(id => Localization.Instance.Get(WeaponTemplateList.Get(id).GetLocalizationNameKey())));
}
