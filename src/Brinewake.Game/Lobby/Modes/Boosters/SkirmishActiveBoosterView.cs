/*
 * Shows the icon of the booster enabled in UserProfile and opens its hint on a click.
 */
namespace Brinewake.Lobby.Modes.Boosters;

/// <summary>The booster that the player has taken along.</summary>
public sealed class SkirmishActiveBoosterView : Component
{
    PopupHintWindow? popupHintWindow;

    public required Image icon;

    public static bool HasBooster => !string.IsNullOrEmpty(UserProfile.enabledBooster);

    void Construct(PopupHintWindow? popupHintWindow) => this.popupHintWindow = popupHintWindow;

    /// <summary>
    /// Looks the template up by the enabled id, so HasBooster should be true first. The icon may
    /// arrive after this view is destroyed, hence the check.
    /// </summary>
    public void Setup() => ResourcesManager.ItemsIconsFactory.GetIconAsync(BoosterTemplateList.Get(UserProfile.enabledBooster), sprite => { if (this.Exists()) icon.Sprite = sprite; });
    public void OnClick() => popupHintWindow?.Show(UserProfile.enabledBooster, Rect!, hintType: PopupHintWindow.HintType.Booster);
}
