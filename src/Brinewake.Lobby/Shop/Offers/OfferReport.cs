/*
 * Sends one analytics event for each step of an offer. The three public methods go through Send,
 * which adds the player's level, balances and rating as they are at that moment.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>Reports how players respond to offers, with some data about the players.</summary>
static class OfferReport
{
    public static void Shown(string offerId, OfferDialog.Source source) => Send("offer_show", offerId, ("source", Utils.WriteEnum(source)));
    /// <summary>
    /// Sent before the purchase starts, so it also counts purchases that are not completed.
    /// </summary>
    public static void Accepted(string offerId) => Send("offer_accept", offerId);
    public static void Declined(string offerId) => Send("offer_decline", offerId);

    static void Send(string name, string offerId, params (string Key, object Value)[] more)
    {
        var profile = UserProfile.Instance;
        var parameters = new Dictionary<string, object>
        {
            ["id"] = offerId,
            ["level"] = profile.level,
            ["soft_balance"] = profile.softCash,
            ["hard_balance"] = profile.hardCash,
            ["skirmish_rating"] = profile.skirmishRating,
        };
        // The indexer lets an extra value replace a standard one with the same key, where Add
        // would throw.
        foreach (var (key, value) in more) parameters[key] = value;
        AnalyticsUtils.SendEvent(name, parameters);
    }
}
