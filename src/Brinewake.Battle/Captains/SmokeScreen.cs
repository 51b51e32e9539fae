/*
 * Applies the timed weapon change of WeaponsModAbility to the opponent's guns, with accuracy as
 * the parameter.
 */
namespace Brinewake.Battle.Captains;

/// <summary>Reduces the accuracy of enemy guns.</summary>
public sealed class SmokeScreen(AbstractBaseAbilityTemplate template) : WeaponsModAbility(template, "accuracy", Parameter.Accuracy)
{
    protected override Ship TargetShip => OpponentShip;
    public override float[] GetValues() => [mod.value * 100, duration.Get()];

    /// <summary>
    /// The sign is dropped, so -0.3 and 0.3 give the same text.
    /// </summary>
    public override string[] GetValuesForLocalization() =>
        [AbilityValues.WholePercent(MathF.Abs(mod.Get())), cooldown.GetString(), duration.GetString(), TargetNames];
}
