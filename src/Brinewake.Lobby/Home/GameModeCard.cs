namespace Brinewake.Lobby.Home;

/// <summary>The card of a game mode: shows the player's progress, or why the mode is locked.</summary>
public abstract class GameModeCard : Component
{
    const string Closed = "card.locked";

    string? openPaint;

    public required Button mainButton;
    /// <summary>Contains the card's pictures.</summary>
    public required SceneObject backgroundImage;
    /// <summary>The player's progress and the button.</summary>
    public required SceneObject info;
    public required SceneObject notificationObject, restrictionsPanel;
    public required LocalizationKey restrictionsLocalization;
    /// <summary>The function that unlocks this mode.</summary>
    public Functions restrictionFunction;

    protected DialogController DialogController { get; private set; } = null!;
    protected string modeId => Utils.WriteEnum(restrictionFunction);

    void Construct(DialogController dialogController) => DialogController = dialogController;

    public abstract void Show();
    public abstract void OnClick();

    /// <summary>Shows the mode as unlocked or locked.</summary>
    protected bool CheckRestriction()
    {
        var isOpen = UserProfile.HasFunction(restrictionFunction);
        openPaint ??= Rect.Paint;
        Rect.Paint = isOpen ? openPaint : Closed;
        restrictionsPanel.Active = !isOpen;
        info.Active = mainButton.Interactable = isOpen;
        SetIconGrayscale(!isOpen);
        if (isOpen) return true;
        SetNotification(false);
        restrictionsLocalization.ShowRestriction(restrictionFunction);
        return false;
    }

    protected void SetNotification(bool enable) => notificationObject.Active = enable;

    protected void SetIconGrayscale(bool enable)
    {
        foreach (var image in backgroundImage.FindAll<Image>()) image.Grey = enable ? 1 : 0;
    }
}
