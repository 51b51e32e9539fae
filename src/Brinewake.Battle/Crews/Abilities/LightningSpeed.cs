/*
 * Gives the sailor one chance to evade a bullet once he has begun to board. OnBoardingStarted or a
 * JumpToOpponentShipTask seen by OnTaskChanged activates it, and Evades then asks TryApply. OnInit
 * clears both flags.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>May dodge the first bullet after starting to board.</summary>
public sealed class LightningSpeed(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    bool activated, used;

    public float ApplyChance { get; } = Utils.ParseFloat(template.value1);
    protected override AbilityHooks Hooks => AbilityHooks.BoardingStarted | AbilityHooks.BattleEnded;
    protected override void OnInit() => activated = used = false;
    protected override void OnBoardingStarted() => activated = true;

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        crew.onTaskChanged -= OnTaskChanged;
        crew.onTaskChanged += OnTaskChanged;
    }

    /// <summary>
    /// The |= keeps the flag set when he later moves on to another task.
    /// </summary>
    void OnTaskChanged(Crew crew) => activated |= crew.currentTask is JumpToOpponentShipTask;

    protected override void OnBattleEnded()
    {
        crew.onTaskChanged -= OnTaskChanged;
        StopListening();
    }

    public static bool SuitableDamageType(DamageType damageType) => damageType == DamageType.Bullet;

    public override bool Evades(DamageType type) => TryApply(type);

    public bool TryApply(DamageType damageType)
    {
        // Other damage types leave here before used is set, so they do not spend the chance.
        if (!activated || used || !SuitableDamageType(damageType)) return false;
        // Set before the roll, so a failed dodge spends the chance too and later bullets are not
        // rolled for.
        used = true;
        return Luck.Strikes(ApplyChance);
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(ApplyChance)];
}
