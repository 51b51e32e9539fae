namespace Brinewake.Core.Shop.Offers;

public sealed class OfferShowRulesTemplate : AbstractTemplate
{
    [Needed("offer_id")] public string offerId = "";
    [Needed("priority")] public int priority;
    public bool instantShowCloseButton;

    TriggerTexts? texts;
    ParamsToSet paramsToSet = new();
    IOfferTrigger[]? made;

    public string[] setParamNames => paramsToSet.Names;
    public string[] setParamValues => paramsToSet.Values;

    /// <summary>All must be met. Rules created at run time set their own.</summary>
    public IOfferTrigger[] triggers { get => made ??= CreateTriggers(); set => made = value; }

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        var complaint = $"[OFFER] id: {id}";
        texts = new(row, complaint, lonely: false);
        paramsToSet = new(row, complaint);
    }

    /// <summary>Names of the triggers, so that a check can find unknown ones.</summary>
    public IEnumerable<string> TriggerNames => texts?.Triggers.Select(trigger => trigger.Name) ?? [];

    IOfferTrigger[] CreateTriggers() => texts == null ? [] :
    [
        .. texts.Triggers.Select(entry =>
        {
            var trigger = TriggerTexts.Make<IOfferTrigger>(entry.Name);
            trigger.Setup(entry.Name is "offer_timer_active" or "offer_extra_timer_active" ? offerId : entry.Value);
            return trigger;
        }),
        .. texts.Params.Select(entry => new ParamTrigger("offer", entry.Name, entry.Value)),
    ];

    public bool CheckTriggers() => Array.TrueForAll(triggers, trigger => trigger.Check());
    public bool CheckExcludeParamTriggers() => Array.TrueForAll(triggers, trigger => trigger is ParamTrigger || trigger.HasPass());
    public void SetParams() => paramsToSet.Set("offer_");
    public bool CanTriggerOnlyOnce() => !Array.Exists(setParamNames, name => name.StartsWith("tmp_", StringComparison.Ordinal));
    public override string ToString() => $"{{ Id: {id}, Offer: {offerId}, Triggers: {string.Join<IOfferTrigger>(", ", triggers)} }}";
}
