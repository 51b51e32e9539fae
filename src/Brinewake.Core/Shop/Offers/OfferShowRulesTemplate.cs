/*
 * Decides whether an offer may be shown and which parameters showing it sets. ReadData turns a
 * table row into triggers and parameters, which the check methods and SetParams then use.
 */
namespace Brinewake.Core.Shop.Offers;

public sealed class OfferShowRulesTemplate : AbstractTemplate
{
    [Needed("offer_id")] public string offerId = "";
    [Needed("priority")] public int priority;
    public bool instantShowCloseButton;

    ParamsToSet paramsToSet = new();

    public string[] setParamNames => paramsToSet.Names;
    public string[] setParamValues => paramsToSet.Values;

    /// <summary>All must be met. Rules created at run time set their own.</summary>
    public IOfferTrigger[] triggers = [];

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        var complaint = $"[OFFER] id: {id}";
        var texts = new TriggerTexts(row, complaint, lonely: false);
        // The two timer triggers get this rule's offer id in place of the row's value. Conditions
        // on parameters join the same array, so CheckTriggers treats both kinds alike.
        triggers =
        [
            .. texts.Triggers.Select(entry => TriggerTexts.Make<IOfferTrigger>(entry.Name,
                entry.Name is "offer_timer_active" or "offer_extra_timer_active" ? offerId : entry.Value)),
            .. texts.Params.Select(entry => new ParamTrigger("offer", entry.Name, entry.Value)),
        ];
        paramsToSet = new(row, complaint);
    }

    /// <summary>
    /// A rule without triggers passes, since an empty array satisfies TrueForAll.
    /// </summary>
    public bool CheckTriggers() => Array.TrueForAll(triggers, trigger => trigger.Check());
    /// <summary>
    /// Parameter conditions pass untested, and the others need only have been passed at some point.
    /// OfferSettings uses this to see whether a replacement is due.
    /// </summary>
    public bool CheckExcludeParamTriggers() => Array.TrueForAll(triggers, trigger => trigger is ParamTrigger || trigger.HasPass());
    public void SetParams() => paramsToSet.Set("offer_");
    /// <summary>
    /// One name starting with tmp_ is enough for false; a rule that sets no parameters gives true.
    /// </summary>
    public bool CanTriggerOnlyOnce() => !Array.Exists(setParamNames, name => name.StartsWith("tmp_", StringComparison.Ordinal));
    public override string ToString() => $"{{ Id: {id}, Offer: {offerId}, Triggers: {string.Join<IOfferTrigger>(", ", triggers)} }}";
}
