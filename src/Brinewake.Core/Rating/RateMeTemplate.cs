/*
 * Reads a row that says which prompts may be shown, under which conditions, and which parameters
 * to set. ReadData turns the row's triggers and parameters into one list of conditions.
 * CheckTriggers then decides for one kind of prompt, and SetParams writes the row's parameters
 * under the "rate_" prefix.
 */
namespace Brinewake.Core.Rating;

/// <summary>When to ask the player for a rating, or to join the community.</summary>
public sealed class RateMeTemplate : AbstractTemplate
{
    [Needed("dialog_types")] public DialogType[] dialogTypes = [];
    [Needed("reward_tag")] public string rewardTag = "";
    public int showRateLimit;

    ParamsToSet paramsToSet = new();

    public string[] setParamNames => paramsToSet.Names;
    public string[] setParamValues => paramsToSet.Values;
    public bool IsRateDialog => dialogTypes.Contains(DialogType.rate_me);
    public bool IsSocialDialog => dialogTypes.Contains(DialogType.social);
    public IRateTrigger[] socialTriggers { get; private set; } = [];
    /// <summary>The same triggers, plus a limit on the player's last rating.</summary>
    public IRateTrigger[] rateTriggers => [.. socialTriggers, new RateLessOrEqual(showRateLimit)];

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        var complaint = $"[RATE] id: {id}";
        var texts = new TriggerTexts(row, complaint, lonely: true);
        socialTriggers =
        [
            .. texts.Triggers.Select(entry => TriggerTexts.Make<IRateTrigger>(entry.Name, entry.Value)),
            .. texts.Params.Select(entry => new ParamTrigger("rate", entry.Name, entry.Value)),
        ];
        // Other rows keep the limit at 0, which a rating prompt would take as "not rated yet".
        if (IsRateDialog) Utils.ReadInt(row, "show_rate_limit", ref showRateLimit);
        paramsToSet = new(row, complaint);
    }

    /// <summary>
    /// All conditions must hold, and a row without triggers passes. With a limit of 3, a rating
    /// prompt also needs a last rating of 1 to 3; the social prompt ignores ratings.
    /// </summary>
    public bool CheckTriggers(DialogType dialogType) =>
        dialogTypes.Contains(dialogType)
        && Array.TrueForAll(dialogType == DialogType.social ? socialTriggers : rateTriggers, trigger => trigger.Check());

    public void SetParams() => paramsToSet.Set("rate_");
}
