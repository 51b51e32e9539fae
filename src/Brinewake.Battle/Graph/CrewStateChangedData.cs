/*
 * Carries one crew state change; two with equal fields compare equal.
 */
namespace Brinewake.Battle.Graph;

public sealed record CrewStateChangedData(Crew equipment, CrewState state, int animationIndex, bool isAbility);
