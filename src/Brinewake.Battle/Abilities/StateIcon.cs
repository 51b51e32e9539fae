namespace Brinewake.Battle.Abilities;

/// <summary>The icon that an aura shows over the items it affects, if its icon is one of the state icons.</summary>
static class StateIcon
{
    public static ItemStateIcons.Icon? Of(AbstractInstantAbility ability) =>
        Utils.TryParseEnum<ItemStateIcons.Icon>(ability.IconId, out var icon) && icon != ItemStateIcons.Icon.None ? icon : null;
}
