using Newtonsoft.Json;

namespace Brinewake.Core.Rewards;

/// <summary>
/// All of a reward that is counted. A new currency is a field and its row in the table; whoever adds or shows rewards goes by that.
/// </summary>
public abstract class Amounts
{
    // The order is that of a stored reward, whose other members stand between.
    [JsonProperty("soft_cash", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int softCash;
    [JsonProperty("hard_cash", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int hardCash;
    [JsonProperty("experience", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int experience;
    [JsonProperty("captain_mendals", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int captainMedals;
    [JsonProperty("skirmish_rating", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int skirmishRating;
    [JsonProperty("battle_pass_points", Order = -2, DefaultValueHandling = DefaultValueHandling.Ignore)] public int battlePassPoints;
    [JsonProperty("daily_task_points", Order = 1, DefaultValueHandling = DefaultValueHandling.Ignore)] public int dailyTaskPoints;
    [JsonProperty("armada_rating", Order = 1, DefaultValueHandling = DefaultValueHandling.Ignore)] public int armadaRating;

    /// <summary>Begins with the sum of what others count.</summary>
    protected Amounts(params Amounts[] parts)
    {
        foreach (var part in parts) Add(part);
    }

    delegate ref int Field(Amounts of);

    /// <summary>In the order in which a reward is shown.</summary>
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

    /// <summary>A defeat takes points away.</summary>
    public static bool IsRating(RewardItemType kind) => kind is RewardItemType.SkirmishRating or RewardItemType.ArmadaRating;

    /// <summary>Whether there is anything to tell the player.</summary>
    public bool Has(RewardItemType kind) => IsRating(kind) ? this[kind] != 0 : this[kind] > 0;

    protected int Total => Kinds.Sum(kind => this[kind]);

    public void Add(Amounts other)
    {
        foreach (var kind in Kinds) this[kind] += other[kind];
    }
}
