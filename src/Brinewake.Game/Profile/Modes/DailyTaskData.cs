namespace Brinewake.Profile.Modes;

public sealed class DailyTaskData : MissionData
{
    public Reward reward = new();
}
