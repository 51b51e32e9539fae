/*
 * Shows a ship template with its equipped, new, premium and lock markers, and passes clicks to the
 * callback given to Init. Init must come first, as it sets the template that the markers depend
 * on, and it resets the marks that a reused card may still carry. The equipped state lives only in
 * its marker, and the selection only in the background paint.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>One kind of ship on the ships screen.</summary>
public sealed class ShipCardForShipsScreen : Component
{
    Action<ShipCardForShipsScreen>? onClick;

    public required Image shipIcon;
    public required LocalizationKey shipName;
    public required SceneObject equippedMarker, newMarker, premiumMarker, lockMarker;
    /// <summary>Names of backgrounds in the theme.</summary>
    public PaintKey borderDefault = "ship.card", borderSelected = "ship.card.on";

    public ShipTemplate Template { get; private set; } = null!;
    public bool IsEquipped => equippedMarker.Active;

    public void Init(ShipTemplate template, Action<ShipCardForShipsScreen> onClick)
    {
        (Template, this.onClick, Object.Name) = (template, onClick, template.id);
        shipName.SetTextId(template.GetLocalizationNameKey());
        // Either the level or an unlock opens the ship. The premium marker ignores the level, so a
        // priced ship that the level already allows shows that marker without the lock.
        var isOpen = template.IsAvailableForUser(UserProfile.Instance.level) || UserProfile.IsShipUnlocked(template.id);
        premiumMarker.Active = template.costUnlockHard > 0 && !UserProfile.IsShipUnlocked(template.id);
        lockMarker.Active = !isOpen;
        ResourcesManager.ItemsIconsFactory.GetIconAsync(template, sprite =>
        {
            if (!this.Exists()) return;
            (shipIcon.Sprite, shipIcon.Grey) = (sprite, isOpen ? 0 : 1);
        });
        Mark(isEquipped: false);
        RemoveSelection();
        UpdateNewState();
    }

    void UpdateNewState() => newMarker.Active = NewEntitiesService.IsTemplateNew(TemplateNotificationType.Ship, Template.id);

    public void Mark(bool isEquipped) => equippedMarker.Active = isEquipped;

    public void MarkAsSelected()
    {
        if (newMarker.Active)
        {
            // Being selected counts as being seen, so the ship leaves the unseen list before the
            // marker is read from it again.
            NewEntitiesService.RemoveUnseenTemplate(Template.id, TemplateNotificationType.Ship);
            UpdateNewState();
        }
        Rect.Paint = borderSelected;
    }

    public void RemoveSelection() => Rect.Paint = borderDefault;
    public void OnClick() => onClick?.Invoke(this);
}
