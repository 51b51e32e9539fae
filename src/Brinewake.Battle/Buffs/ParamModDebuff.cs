/*
 * Keeps one modification on an item or a ship and swaps it when the step changes. ShipDebuffs
 * passes the step to ApplyStepBonus; at step 0 nothing is applied.
 */
namespace Brinewake.Battle.Buffs;

/// <summary>Changes a parameter in steps as the hull loses health. Both ships and items can hold it.</summary>
public sealed class ParamModDebuff(AbstractBaseAbilityTemplate template) : ItemBuff(template)
{
    DataParameter dataParameter = null!;
    float defaultValue, maxValue, forStep;
    int step;
    Ship? ship;

    public Parameter Param { get; private set; }

    protected override void ParseParameters(AbilityValues parameters)
    {
        Param = parameters.Enum<Parameter>("parameter");
        dataParameter = parameters.Parameter("value");
        (defaultValue, maxValue, forStep) = (dataParameter.value, parameters.Parameter("max").value, parameters.Parameter("step").value);
    }

    public override void SetHolder(AbstractEquipment holder)
    {
        base.SetHolder(holder);
        step = 0;
    }

    /// <summary>
    /// Unlike the item overload, this skips the base class's icon, effect and health listener.
    /// </summary>
    public void SetHolder(Ship ship) => (holder, this.ship, step) = (null, ship, 0);

    public void ApplyStepBonus(int newStep)
    {
        if (newStep == step) return;
        // Must precede ReplaceValue, since removal uses the value that was applied.
        Remove();
        step = newStep;
        if (step == 0) return;
        // maxValue is a lower bound: with value -5, step -5 and max -20, step 2 gives -15 and step
        // 4 stops at -20.
        dataParameter.ReplaceValue(MathF.Max(maxValue, defaultValue + forStep * step));
        if (holder != null) holder.ModifyParameter(Param, dataParameter);
        else ship?.ModifyParameter(Param, dataParameter);
    }

    void Remove()
    {
        if (step == 0) return;
        if (holder != null) holder.RemoveParameterModification(Param, dataParameter);
        else ship?.RemoveParameterModification(Param, dataParameter);
    }

    public override void Finish()
    {
        // Must come first, while holder is still set for the removal.
        ApplyStepBonus(0);
        base.Finish();
    }

    public override bool TryMerge(ItemBuff buff) => false;
}
