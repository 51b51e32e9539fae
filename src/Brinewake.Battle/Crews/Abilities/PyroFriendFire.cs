namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Has no effect; it only shows a description to the player.</summary>
public sealed class PyroFriendFire(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public DataParameter DamageMod { get; } = new(template.value1);
    public override string[] GetValuesForLocalization() => [DamageMod.GetString()];
}
