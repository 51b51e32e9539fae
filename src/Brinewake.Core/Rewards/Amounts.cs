using Newtonsoft.Json;

namespace Brinewake.Core.Rewards;

/// <summary>
/// All countable parts of a reward. A new currency needs a field here and a row in the table below; code that adds or shows rewards uses both.
/// </summary>
public abstract class Amounts
{
    // The order matches stored rewards, whose other members come in between.
    [JsonProperty("soft_cash", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int softCash;
    [JsonProperty("hard_cash", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int hardCash;
    [JsonProperty("experience", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int experience;
    [JsonProperty("captain_mendals", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int captainMedals;
    [JsonProperty("skirmish_rating", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int skirmishRating;
    [JsonProperty("battle_pass_points", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int battlePassPoints;
    [JsonProperty("daily_task_points", Order = 1, DefaultValueHandling = DefaultValueHandling.Ignore)] public int dailyTaskPoints;
    [JsonProperty("armada_rating", Order = 1, DefaultValueHandling = DefaultValueHandling.Ignore)] public int armadaRating;

    /// <summary>Starts with the sum of other amounts.</summary>
    protected Amounts(params Amounts[] parts)
    {
        foreach (var part in parts) Add(part);
    }

    delegate ref int Field(Amounts of);

    /// <summary>In the order in which rewards are shown.</summary>
    [Shared("a table of fields")]
    static readonly Dictionary<RewardItemType, Field> fields = new()
    {
        [RewardItemType.Soft] = of => ref of.softCash,
        [RewardItemType.Hard] = of => ref of.hardCash,
        [RewardItemType.Experience] = of => ref of.experience,
        [RewardItemType.SkirmishRating] = of => ref of.skirmishRating,
        [RewardItemType.ArmadaRating] = of => ref of.armadaRating,
        [RewardItemType.CaptainMedals] = of => ref of.captainMedals,
        [RewardItemType.BattlePassPoints] = of => ref of.battlePassPoints,
        [RewardItemType.DailyTaskPoints] = of => ref of.dailyTaskPoints,
    };

    public static IReadOnlyCollection<RewardItemType> Kinds => fields.Keys;

    public ref int this[RewardItemType kind] => ref fields[kind](this);

    /// <summary>Ratings can also be negative, after a defeat.</summary>
    public static bool IsRating(RewardItemType kind) => kind is RewardItemType.SkirmishRating or RewardItemType.ArmadaRating;

    /// <summary>Whether there is anything to show.</summary>
    public bool Has(RewardItemType kind) => IsRating(kind) ? this[kind] != 0 : this[kind] > 0;

    protected int Total => Kinds.Sum(kind => this[kind]);

    public void Add(Amounts other)
    {
        foreach (var kind in Kinds) this[kind] += other[kind];
    }
}
