/*
 * Counts game events towards a target and hands out a reward once the target is reached. A mission
 * is either built from a template or read from the stored profile; in the second case Initialize
 * must run before anything else, because the conditions are not stored. Handle then checks each
 * event against the base condition and the filters, updates the progress and tests for completion.
 * ClaimReward pays out afterwards, and subclasses decide on the reward and on what follows it.
 */
using Brinewake.Core.Missions.Conditions;
using Brinewake.Core.Missions.Goals;
using Newtonsoft.Json;

namespace Brinewake.Core.Missions;

/// <summary>A task of the player. Only its progress is stored; what it counts is read from the design tables at every login.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public abstract class AbstractMission
{
    /// <summary>
    /// Null after deserialization until Initialize has run; Target, Handle and CheckForDone depend
    /// on it.
    /// </summary>
    BaseCondition baseCondition = null!;
    List<Condition> conditions = [];

    protected AbstractMission() { }

    protected AbstractMission(AbstractMissionTemplate template, int playerLevel)
    {
        (TemplateId, PlayerLevel) = (template.id, playerLevel);
        // Runs before the body of a derived constructor, so an override of GetBaseConditionArg
        // can't use what that body sets. TemplateId and PlayerLevel are already set.
        Initialize(template);
    }

    [JsonProperty("template_id")] public string? TemplateId { get; private set; }
    [JsonProperty("progress", DefaultValueHandling = DefaultValueHandling.Ignore)] public int Value { get; private set; }
    /// <summary>
    /// The key is spelt as stored profiles have it; with another spelling their completed tasks
    /// would be read as open.
    /// </summary>
    [JsonProperty("complited", DefaultValueHandling = DefaultValueHandling.Ignore)] public bool IsCompleted { get; protected set; }
    [JsonProperty("reward_claimed", DefaultValueHandling = DefaultValueHandling.Ignore)] public bool IsRewardClaimed { get; protected set; }
    /// <summary>Set if something was still counted after the task was complete.</summary>
    [JsonProperty("is_completion_shown", DefaultValueHandling = DefaultValueHandling.Ignore)] public bool IsCompletionShown { get; protected set; }
    /// <summary>The player's level when the task was given.</summary>
    [JsonProperty("player_level", DefaultValueHandling = DefaultValueHandling.Ignore)] public int PlayerLevel { get; private set; }
    /// <summary>When something was last counted; 0 if never.</summary>
    [JsonProperty("last_update", DefaultValueHandling = DefaultValueHandling.Ignore)] public long LastUpdate { get; internal set; }

    /// <summary>Id of the row that the client shows.</summary>
    public virtual string? ShownId => TemplateId;
    public int Target => baseCondition.Value;
    public bool IsRewardReady => IsCompleted && !IsRewardClaimed;
    /// <summary>
    /// Cuts LastUpdate down to a whole day number, so this counts changes of day, not spans of 24
    /// hours. If nothing was ever counted, it is the current day number itself.
    /// </summary>
    public long DaysSinceUpdate => Utils.GetCurrentDay() - LastUpdate / Utils.SECONDS_IN_DAY;

    protected abstract RewardSourceTag[] RewardSourceTags { get; }
    protected virtual bool CanHandleEvents() => !IsCompleted;
    protected abstract ServerReward? GetReward(ServerProfileData profile);
    protected virtual void OnRewardClaimed() { }
    protected virtual int GetBaseConditionArg(AbstractMissionTemplate template) => template.baseConditionArg;

    /// <summary>A completed task stays complete, even if its target has changed.</summary>
    public void Initialize(AbstractMissionTemplate template)
    {
        baseCondition = ConditionFactory.CreateBaseCondition(template.baseConditionId);
        // The base condition must exist before the filters, since MakeFilter passes them its type.
        baseCondition.Setup(this, GetBaseConditionArg(template));
        // Pairs filters and arguments by position. Zip stops at the shorter list and would drop a
        // filter without an argument, which is why ReadConditions gives a lone one an empty
        // string.
        conditions = [.. template.conditions.Zip(template.conditionsArgs, MakeFilter)];
        // Such a condition works out its progress anew, which replaces the stored value.
        if (baseCondition.CanStartWithSomeProgress) Value = baseCondition.GetProgressForMission(conditions);
        CheckForDone();
    }

    Condition MakeFilter(string id, string argument)
    {
        var filter = ConditionFactory.CreateCondition(id);
        filter.Setup(this, baseCondition.Type, argument);
        return filter;
    }

    void CheckForDone() => IsCompleted |= baseCondition.CheckForDone(Value, conditions);

    /// <summary>Returns true if the event counted.</summary>
    public bool Handle(ServerEvent happened)
    {
        if (!CanHandleEvents() || !Counts(happened)) return false;
        var increment = baseCondition.GetIncrementValue(happened, conditions);
        // With Value 8 and an increment of 3 the result is 11, or 3 if the condition reports
        // totals. It is not capped at Target.
        Value = baseCondition.SetValueInsteadOfIncrement ? increment : Value + increment;
        // Stands before CheckForDone, so the event that completes the task does not set this flag
        // itself.
        IsCompletionShown |= IsCompleted;
        LastUpdate = Utils.GetCurrentTime();
        CheckForDone();
        return true;
    }

    bool Counts(ServerEvent happened) =>
        happened.Type == baseCondition.Type && baseCondition.IsMet(happened) && conditions.TrueForAll(filter => filter.IsMet(happened));

    /// <summary>The reward is added first, since it may itself advance the task.</summary>
    public ServerReward? ClaimReward(ServerProfileData profile)
    {
        // Readiness is tested first, so no reward is rolled for an open or already claimed task.
        // Null leaves the profile unchanged.
        if (!IsRewardReady || GetReward(profile) is not { } reward) return null;
        profile.AddReward(reward, RewardSourceTags);
        // Must be set before OnRewardClaimed, because Achievement.GoOn moves to the next stage
        // only if the reward is claimed.
        IsRewardClaimed = true;
        OnRewardClaimed();
        return reward;
    }

    protected static ServerReward RollReward(string tag, ServerProfileData profile) =>
        RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(tag), profile);

    public virtual ServerMissionData ToServerMissionData() => new()
    {
        templateId = ShownId,
        value = Value,
        isCompleted = IsCompleted,
        isRewardClaimed = IsRewardClaimed,
        isCompletionAlreadyShown = IsCompletionShown,
    };

    public bool IsBaseConditionEquals(BaseCondition condition) => baseCondition == condition;

    public void CheatSetComplete()
    {
        Value = Target;
        CheckForDone();
    }
}
