/*
 * Shows a captain's icon, or the empty state when the id is not in the template list or the
 * captain is temporary.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>The captain's portrait on a ship's card.</summary>
public sealed class ShipCardCaptainSlot : Component
{
    string shownId = "";

    public required Image captainIcon;
    public required SceneObject normalStateContainer;
    public SceneObject? emptyStateContainer;

    public void Setup(string captainTemplateId)
    {
        shownId = captainTemplateId;
        var captain = CaptainTemplateList.Contains(captainTemplateId) ? CaptainTemplateList.Get(captainTemplateId) : null;
        var isSeated = captain is { IsTemporary: false };
        normalStateContainer.Active = isSeated;
        if (emptyStateContainer != null) emptyStateContainer.Active = !isSeated;
        // An icon can arrive after another Setup. Comparing ids drops it then, even if the slot
        // has become empty, because shownId is set on each call.
        if (isSeated)
            ResourcesManager.ItemsIconsFactory.GetIconAsync(captain!,
                icon => { if (this.Exists() && shownId == captainTemplateId) captainIcon.Sprite = icon; });
    }
}
