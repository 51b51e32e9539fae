/*
 * Pairs an offer's end time with a last-chance flag and keeps both in JSON under fixed property
 * names.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Shop.Offers;

/// <summary>When an offer ends.</summary>
public sealed class OfferTimer
{
    [JsonProperty("end_timestamp")] public long timerEnds;
    [JsonProperty("is_lastchance")] public bool isLastChance;

    public OfferTimer() { }
    public OfferTimer(long timerEnds, bool isExtraTime) => (this.timerEnds, isLastChance) = (timerEnds, isExtraTime);
}
