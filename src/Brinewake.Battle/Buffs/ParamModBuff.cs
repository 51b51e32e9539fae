/*
 * Modifies a parameter of its holder in SetHolder and removes the modification in Finish. TryMerge
 * folds an equal buff into this one: the holder gets the extra modification, paramMod grows to the
 * sum and the timer restarts. Finish then removes the sum with one call.
 */
namespace Brinewake.Battle.Buffs;

/// <summary>Changes one parameter while it is held. Equal buffs are merged into one.</summary>
public sealed class ParamModBuff(AbstractBaseAbilityTemplate template) : ItemBuff(template), IShipAbility
{
    const string ParamMod = "mod";

    Parameter param;
    DataParameter paramMod = null!;
    int stackCount = 1;

    protected override void ParseParameters(AbilityValues parameters) =>
        (param, paramMod) = (parameters.Enum<Parameter>("parameter"), parameters.Parameter(ParamMod));

    public override void SetHolder(AbstractEquipment holder)
    {
        base.SetHolder(holder);
        holder.ModifyParameter(param, paramMod);
    }

    public override void Finish()
    {
        // base.Finish clears holder, so it is kept here; on a second call it is null and nothing
        // is removed twice.
        var left = holder;
        base.Finish();
        left?.RemoveParameterModification(param, paramMod);
    }

    public override bool TryMerge(ItemBuff buff)
    {
        if (buff is not ParamModBuff other || other.param != param || other.temporary != temporary || other.Duration != Duration) return false;
        // paramMod holds the sum of the stacks: with two stacks of 10, 20 / 2 is compared with the
        // newcomer's 10.
        if (other.paramMod.value != paramMod.value / stackCount) return false;
        holder!.ModifyParameter(param, other.paramMod);
        stackCount++;
        paramMod.ReplaceValue(paramMod.value + other.paramMod.value);
        ResetDuration();
        return true;
    }

    public override DataParameter? GetParameter(string paramName) => paramName == ParamMod ? paramMod : base.GetParameter(paramName);
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(Duration), paramMod.GetString()];
}
