/*
 * Gives the inherited reward response a type for missions.
 */
namespace Brinewake.Core.Missions;

public sealed class MissionClaimRewardResponse : BaseRewardResponse;
