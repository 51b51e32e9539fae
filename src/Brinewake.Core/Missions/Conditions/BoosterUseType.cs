/*
 * Compares two booleans: for "battle" the right side is false, so only events with IsServerBooster
 * false count.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class BoosterUseType() : ArgumentCondition<BoosterUseType.UseType>(Utils.ParseEnum<BoosterUseType.UseType>)
{
    public enum UseType { [Name("server")] Server, [Name("battle")] Battle }

    public override bool IsMet(BoosterEvent happened) => happened.IsServerBooster == (Wanted == UseType.Server);
}
