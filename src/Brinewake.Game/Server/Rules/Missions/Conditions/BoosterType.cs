/*
 * Accepts only booster events whose type equals the one parsed from the argument.
 */
namespace Brinewake.Server.Rules.Missions.Conditions;

public sealed class BoosterType() : ArgumentCondition<Data.AbilityTables.BoosterType>(Utils.ParseEnum<Data.AbilityTables.BoosterType>)
{
    /// <summary>
    /// The event carries a plain number, so the enum's values must stay in step with it.
    /// </summary>
    public override bool IsMet(BoosterEvent happened) => happened.BoosterType == (int)Wanted;
}
