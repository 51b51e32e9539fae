/*
 * Creates the cards of the reward dialog: GetTemplateByType picks a template from the reward's
 * type and id, and CreateCard copies it into the container and fills it.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Chooses the card template for an entry in the reward dialog.</summary>
public sealed class SimpleRewardCardFabric : Component
{
    public enum FragmentType { Item, Captain, Ship }

    public sealed class RewardCardByType
    {
        public RewardItemType type;
        public required Template<AbstractSimpleRewardCard> card;
    }

    public sealed class RewardCardByFragmentType
    {
        public FragmentType fragmentType;
        public required Template<AbstractSimpleRewardCard> card;
    }

    public required Template<AbstractSimpleRewardCard> defaultCard;
    public RewardCardByType[] cardsByType = [];
    /// <summary>For fragments, and for recipes of new items.</summary>
    public RewardCardByFragmentType[] cardsByFragmentType = [], cardsByTemplateFragmentType = [];

    public AbstractSimpleRewardCard CreateCard(RewardItemData data, SceneObject container, Action<string>? clickCallback)
    {
        var card = GetTemplateByType(data).Copy(container);
        try
        {
            card.SetClickCallback(clickCallback);
            card.Setup(data, true);
            return card;
        }
        catch
        {
            // The copy is already in the container, so without this a failed Setup would leave a
            // half-filled card there. The caller still gets the exception.
            card.Object.Destroy();
            throw;
        }
    }

    public Template<AbstractSimpleRewardCard> GetTemplateByType(RewardItemData data)
    {
        var byFragment = data.GetItemType switch
        {
            RewardItemType.SpecificFragment => cardsByFragmentType,
            RewardItemType.Fragment => cardsByTemplateFragmentType,
            _ => [],
        };
        // An id that is in neither list counts as an Item.
        var kind = CaptainTemplateList.Contains(data.GetItemID)
            ? FragmentType.Captain : ShipTemplateList.Contains(data.GetItemID) ? FragmentType.Ship : FragmentType.Item;
        // The most specific table wins. A SpecificFragment of a ship looks for Ship in
        // cardsByFragmentType, then for SpecificFragment in cardsByType, and ends at defaultCard.
        // Other types start with an empty table and so go straight to cardsByType.
        return Array.Find(byFragment, entry => entry.fragmentType == kind)?.card
            ?? Array.Find(cardsByType, entry => entry.type == data.GetItemType)?.card ?? defaultCard;
    }
}
