namespace Brinewake.Battle.Abilities;

/// <summary>An ability that also works outside battles. It is never displayed.</summary>
public abstract class AbstractGeneralAbility(AbstractBaseAbilityTemplate template) : AbstractAbility(template)
{
    public override void LoadIconAsync(Action<Sprite> onLoad) => throw new NotSupportedException(GetType().Name);
    public override string[] GetValuesForLocalization() => throw new NotSupportedException(GetType().Name);
}
