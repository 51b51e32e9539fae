namespace Brinewake.Battle.Abilities;

/// <summary>Auras show their icon over the items they reach, where it is one of the state icons.</summary>
static class StateIcon
{
    public static ItemStateIcons.Icon? Of(AbstractInstantAbility ability) =>
        Utils.TryParseEnum<ItemStateIcons.Icon>(ability.IconId, out var icon) && icon != ItemStateIcons.Icon.None ? icon : null;
}
