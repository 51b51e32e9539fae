/*
 * Reports experience gained, with tags for where it came from.
 */
namespace Brinewake.Core.Server.Events;

public sealed class GetExperienceEvent : ServerEvent
{
    public int Experience;
    public RewardSourceTag[] RewardSourceTags = [];
    public override ServerEventType Type => ServerEventType.Experience;
}
