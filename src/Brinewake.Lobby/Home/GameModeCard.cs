namespace Brinewake.Lobby.Home;

/// <summary>The way into one of the game's modes: what has been reached there, or what still closes it.</summary>
public abstract class GameModeCard : Component
{
    const string Closed = "card.locked";

    string? openPaint;

    public required Button mainButton;
    /// <summary>Holds the card's pictures.</summary>
    public required SceneObject backgroundImage;
    /// <summary>What has been reached, and where a press leads.</summary>
    public required SceneObject info;
    public required SceneObject notificationObject, restrictionsPanel;
    public required LocalizationKey restrictionsLocalization;
    /// <summary>The part of the game that opens this mode.</summary>
    public Functions restrictionFunction;

    protected DialogController DialogController { get; private set; } = null!;
    protected string modeId => Utils.WriteEnum(restrictionFunction);

    void Construct(DialogController dialogController) => DialogController = dialogController;

    public abstract void Init();
    public abstract void OnClick();

    /// <summary>Shows the mode open or closed.</summary>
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
