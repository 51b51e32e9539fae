namespace Brinewake.Battle.Abilities;

/// <summary>A battle ability that any kind of item can have.</summary>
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
