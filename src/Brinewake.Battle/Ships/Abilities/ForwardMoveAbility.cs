/*
 * Changes the ship's forward movement in OnInit, then compares her progress with a threshold on
 * each battle update. Reaching it lends abilities to straight-firing weapons and shooting crew,
 * and dropping below it takes them back. appliedAbilities links the two steps, while the paddles
 * are a visual matter with their own flag.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>Moves the ship ahead, and gives her shooters an additional ability while she is far enough ahead.</summary>
public sealed class ForwardMoveAbility : AbstractShipBattleAbility
{
    readonly DataParameter forwardMoveMod, forwardRotationMultMod;
    readonly float abilityApplyProgress;
    readonly string crewAbilityId, weaponAbilityId;
    /// <summary>
    /// Remembers which ability each item was lent, so that RemoveAbilities takes back that very
    /// instance.
    /// </summary>
    readonly Dictionary<AbstractEquipment, AbstractBattleAbility> appliedAbilities = [];
    ForwardMoveVisualLogic? visualLogic;
    bool abilitiesApplied, isPaddlesHide;

    public ForwardMoveAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (forwardMoveMod, forwardRotationMultMod) = (values.Parameter("forward"), values.Parameter("forward_rotation_mult"));
        (abilityApplyProgress, crewAbilityId, weaponAbilityId) =
            (values.Float("ability_apply_progress"), values.Text("crew_ability", ""), values.Text("weapon_ability", ""));
    }

    protected override AbilityHooks Hooks =>
        AbilityHooks.BattleStarted | AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded | AbilityHooks.BoardingStarted;

    protected override void OnInit()
    {
        OwnShip.IncreaseForwardMovement(forwardMoveMod);
        OwnShip.IncreaseForwardRotationMult(forwardRotationMultMod);
        visualLogic = OwnShip.shipObject?.GetAbilityVisualLogic<ForwardMoveVisualLogic>();
        isPaddlesHide = false;
    }

    protected override void OnBattleStarted() => visualLogic?.PlayPaddles();
    /// <summary>
    /// Boarding counts as the end of the battle for this ability. The threshold is no longer
    /// checked after that, so abilities lent by then stay with their items.
    /// </summary>
    protected override void OnBoardingStarted() => OnBattleEnded();

    protected override void OnBattleEnded()
    {
        StopListening();
        HidePaddles();
    }

    void HidePaddles()
    {
        visualLogic?.StopPaddles();
        isPaddlesHide = true;
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        var progress = ShipsMovementController.ForwardProgress;
        // Aligning stops the paddles; the flag keeps that from being repeated on each update.
        if (ShipsMovementController.StartAlign && !isPaddlesHide) HidePaddles();
        else visualLogic?.SetProgress(progress, abilityApplyProgress);
        // The >= is evaluated before the ==, so this returns while the flag already matches the
        // position. With a threshold of 0.5, a progress of 0.4 and no abilities lent gives false
        // == false and returns; at 0.5 the sides differ and ApplyAbilities runs.
        if (abilitiesApplied == progress >= abilityApplyProgress) return;
        if (abilitiesApplied) RemoveAbilities();
        else ApplyAbilities();
    }

    void ApplyAbilities()
    {
        abilitiesApplied = true;
        // Items that join the deck after this pass get nothing until the threshold is crossed
        // anew.
        foreach (var node in Graph.itemNodes)
            if (node.isPlayer == IsPlayer) Lend(node.Item);
    }

    void Lend(AbstractEquipment item)
    {
        // An empty id turns off lending for weapons, and the crew id below works the same way.
        if (item is Weapon weapon && weaponAbilityId.Length > 0 && AttackPatternHelper.IsStraight(weapon.AttackPattern))
        {
            // The cast demands a weapon ability, so a template of another kind throws here.
            var ability = (WeaponBattleAbility)weapon.CreateAbilityFromTemplate(weaponAbilityId);
            // The ability learns its battle, side and weapon before it is added, so the weapon
            // receives one that is ready to work.
            ability.Init(BattleLogic, IsPlayer);
            ability.SetWeapon(weapon);
            weapon.AddAbility(ability);
            appliedAbilities[item] = ability;
        }
        else if (item is Crew { RangeAttackType: RangeAttackType.Shot } crew && crewAbilityId.Length > 0)
        {
            var ability = (CrewBattleAbility)crew.CreateAbilityFromTemplate(crewAbilityId);
            ability.Init(BattleLogic, IsPlayer);
            ability.SetCrew(crew);
            crew.AddAbility(ability);
            appliedAbilities[item] = ability;
        }
    }

    void RemoveAbilities()
    {
        abilitiesApplied = false;
        foreach (var (item, ability) in appliedAbilities) item.RemoveAbility(ability);
        // Clearing prevents the next round from removing abilities that are already gone.
        appliedAbilities.Clear();
    }

    public override string[] GetValuesForLocalization() => [forwardMoveMod.GetString(), forwardRotationMultMod.GetString()];
}
