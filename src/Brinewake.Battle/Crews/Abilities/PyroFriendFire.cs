namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Only told to the player.</summary>
public sealed class PyroFriendFire(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public DataParameter DamageMod { get; } = new(template.value1);
    public override string[] GetValuesForLocalization() => [DamageMod.GetString()];
}
