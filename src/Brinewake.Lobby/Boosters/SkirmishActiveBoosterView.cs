namespace Brinewake.Lobby.Boosters;

/// <summary>The booster used in the battle. The surrounding panel shows and hides it.</summary>
public sealed class SkirmishActiveBoosterView : Component
{
    PopupHintWindow? popupHintWindow;
    BoosterTemplate? boosterTemplate;

    public required Image icon;

    public static bool HasBooster => !string.IsNullOrEmpty(UserProfile.enabledBooster);

    void Construct(PopupHintWindow? popupHintWindow) => this.popupHintWindow = popupHintWindow;

    public void Setup()
    {
        icon.Object.Active = false;
        if (!HasBooster)
        {
            Object.Active = false;
            return;
        }
        boosterTemplate = BoosterTemplateList.Get(UserProfile.enabledBooster);
        ResourcesManager.ItemsIconsFactory.GetIconAsync(boosterTemplate, sprite =>
        {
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
