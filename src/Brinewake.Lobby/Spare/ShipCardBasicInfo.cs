/*
 * Init fills in the ship and its click action, while the background methods work independently and
 * remember whether the card is blocked.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>A ship with its health and speed.</summary>
public sealed class ShipCardBasicInfo : Component
{
    Action? onClick;
    /// <summary>
    /// Remembered so that ResetBackground can undo a temporary SetBackground.
    /// </summary>
    bool isBlocked;

    public required Image icon;
    public required Button button;
    public required SceneObject parametersContainer;
    public required Text healthNum, speedNum;
    public required Rect background;
    /// <summary>Names of backgrounds in the theme.</summary>
    public PaintKey defaultBackground = "ship.card", blockedBackground = "panel.well";

    public Button Button => button;

    /// <summary>
    /// Subscribed once and reading the field at each click, so repeated calls of Init replace the
    /// action instead of adding handlers.
    /// </summary>
    protected override void OnCreated() => button.Clicked += () => onClick?.Invoke();

    public void Init(Ship ship, Action? onClick)
    {
        healthNum.Value = ship.TotalHp.FormatNumber(1);
        // MathF.Round takes halves to the even number, so 2.5 shows as 2 and 3.5 as 4.
        speedNum.Value = $"{(int)MathF.Round(ship.SpeedInUnits)}";
        this.onClick = onClick;
        // Without an action the button cannot be used.
        button.Interactable = onClick != null;
        SetParametersVisible(true);
        icon.ShowIcon(ship.Data.template);
    }

    public void SetParametersVisible(bool value) => parametersContainer.Active = value;
    public void SetBackground(string paint) => background.Paint = paint;
    public void SetDefaultBackground() => SetBlocked(false);
    public void SetBlockedBackground() => SetBlocked(true);
    public void ResetBackground() => SetBackground(isBlocked ? blockedBackground : defaultBackground);

    void SetBlocked(bool value)
    {
        isBlocked = value;
        ResetBackground();
    }
}
