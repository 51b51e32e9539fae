/*
 * Stuns enemy sailors within a radius of the captain. Apply pays the cost, calls ApplyFor for each
 * of them and then ends the visual effect. Subclasses extend ApplyFor to do more to each victim.
 */
namespace Brinewake.Battle.Crews.Abilities;

public abstract class APStunArea(AbstractBaseAbilityTemplate template) : CaptainAPAbility(template)
{
    protected DataParameter radius = null!, stunTime = null!;
    int animationIndex;

    protected override void ReadParameters(AbilityValues values) =>
        (radius, stunTime, animationIndex) = (values.Parameter("radius"), values.Parameter("stun_time"), values.Int("animation_index", 0));

    public void Apply()
    {
        WithdrawUseCost();
        // The list is complete before the first ApplyFor, so victims who die or move don't disturb
        // the loop.
        foreach (var node in Graph.crewNodes.FindAll(node => node.isPlayer != Node.isPlayer && Within(node, Node.CurrentNode, radius.GetRounded())))
            ApplyFor(node);
        DisableEffect(false);
    }

    /// <summary>
    /// The target filter is checked here and not in Apply, so an override also receives sailors who
    /// can't be stunned.
    /// </summary>
    protected virtual void ApplyFor(CrewNode node) { if (targetFilter.CanBeAppliedTo(node.crew)) node.crew.Stun(stunTime.Get(), animationIndex); }

    public override DataParameter? GetParameter(string paramName) => paramName switch
    {
        "radius" => radius,
        "stun_time" => stunTime,
        _ => base.GetParameter(paramName),
    };

    public override string[] GetValuesForLocalization() => [stunTime.GetString(), radius.GetString()];
}
