namespace Brinewake.Core.Rating;

/// <summary>When to ask the player for a rating, or to join the community.</summary>
public sealed class RateMeTemplate : AbstractTemplate
{
    [Needed("dialog_types")] public DialogType[] dialogTypes = [];
    [Needed("reward_tag")] public string rewardTag = "";
    public int showRateLimit;

    TriggerTexts texts = null!;
    ParamsToSet paramsToSet = new();
    IRateTrigger[]? made;

    public string[] setParamNames => paramsToSet.Names;
    public string[] setParamValues => paramsToSet.Values;
    public bool IsRateDialog => dialogTypes.Contains(DialogType.rate_me);
    public bool IsSocialDialog => dialogTypes.Contains(DialogType.social);
    public IEnumerable<string> TriggerNames => texts.Triggers.Select(trigger => trigger.Name);

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        var complaint = $"[RATE] id: {id}";
        texts = new(row, complaint, lonely: true);
        if (IsRateDialog) Utils.ReadInt(row, "show_rate_limit", ref showRateLimit);
        paramsToSet = new(row, complaint);
    }

    public IRateTrigger[] socialTriggers => made ??=
    [
        .. texts.Triggers.Select(entry =>
        {
            var trigger = TriggerTexts.Make<IRateTrigger>(entry.Name);
            trigger.Setup(entry.Value);
            return trigger;
        }),
        .. texts.Params.Select(entry => new ParamTrigger("rate", entry.Name, entry.Value)),
    ];

    /// <summary>The same triggers, plus a limit on the player's last rating.</summary>
    public IRateTrigger[] rateTriggers => [.. socialTriggers, new RateLessOrEqual(showRateLimit)];

    public bool CheckTriggers(DialogType dialogType) =>
        dialogTypes.Contains(dialogType)
        && Array.TrueForAll(dialogType == DialogType.social ? socialTriggers : rateTriggers, trigger => trigger.Check());

    public void SetParams() => paramsToSet.Set("rate_");
}
