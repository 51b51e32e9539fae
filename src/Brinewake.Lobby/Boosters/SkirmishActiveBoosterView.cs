/*
 * Shows the icon of the booster given to Setup once it has loaded, or hides the view if the id is
 * empty. Setup also keeps the template, from which OnClick opens the hint; until one is set, a
 * click does nothing.
 */
namespace Brinewake.Lobby.Boosters;

/// <summary>The booster of a battle, before or after it. The surrounding panel shows and hides it.</summary>
public sealed class SkirmishActiveBoosterView : Component
{
    PopupHintWindow? popupHintWindow;
    BoosterTemplate? boosterTemplate;

    public required Image icon;

    void Construct(PopupHintWindow? popupHintWindow) => this.popupHintWindow = popupHintWindow;

    /// <param name="boosterId">Empty for none.</param>
    public void Setup(string boosterId)
    {
        icon.Object.Active = false;
        if (boosterId.Length == 0)
        {
            Object.Active = false;
            return;
        }
        boosterTemplate = BoosterTemplateList.Get(boosterId);
        ResourcesManager.ItemsIconsFactory.GetIconAsync(boosterTemplate, sprite =>
        {
            // The view may have been destroyed while the icon was loading.
            if (!this.Exists()) return;
            icon.Sprite = sprite;
            icon.Object.Active = true;
        });
    }

    public void OnClick()
    {
        if (boosterTemplate != null) popupHintWindow?.Show(boosterTemplate.id, Rect!, hintType: PopupHintWindow.HintType.Booster);
    }
}
