/*
 * Turns a reward's type and item id into a hint id and a hint type, then hands both to the card's
 * hint receiver.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>The hint that a reward card shows on request.</summary>
static class RewardHints
{
    public static void Show(AbstractPopupHintReciever? receiver, RewardItemType type, string itemId)
    {
        if (receiver == null) return;
        var (id, hint) = Of(type, itemId);
        // An empty id means there is nothing to explain. The receiver is then hidden and keeps its
        // earlier id.
        receiver.Object.Active = id.Length > 0;
        if (id.Length > 0) receiver.SetHintId(id, hint);
    }

    /// <summary>
    /// A SpecificFragment with id "Ship_12" matches "ship" after lowercasing and gives
    /// "resourse_tips_ship_fragments". "captain" is tested first, so it wins if an id contains both
    /// words.
    /// </summary>
    static (string Id, PopupHintWindow.HintType Type) Of(RewardItemType type, string itemId) => type switch
    {
        RewardItemType.SpecificFragment =>
            Normal(itemId.ToLowerInvariant() switch
            {
                var id when id.Contains("captain") => "captain",
                var id when id.Contains("ship") => "ship",
                _ => "item",
            } + "_fragments"),
        RewardItemType.Booster => (itemId, PopupHintWindow.HintType.Booster),
        RewardItemType.Amulet => (itemId, PopupHintWindow.HintType.Amulet),
        RewardItemType.Gear => (itemId, PopupHintWindow.HintType.Gear),
        _ => RewardLook.Of(type).Hint is { Length: > 0 } hint ? Normal(hint) : ("", PopupHintWindow.HintType.Normal),
    };

    static (string, PopupHintWindow.HintType) Normal(string what) => ("resourse_tips_" + what, PopupHintWindow.HintType.Normal);
}
