namespace Brinewake.Battle.Abilities;

/// <summary>An ability of any kind of item.</summary>
public abstract class AbstractItemBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template)
{
    public AbstractEquipment Owner { get; private set; } = null!;

    public void SetOwner(AbstractEquipment owner)
    {
        Owner = owner;
        AfterOwnerSet();
    }

    protected virtual void AfterOwnerSet() { }
}
