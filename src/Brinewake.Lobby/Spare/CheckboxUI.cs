/*
 * A checkbox that keeps its state in the visibility of activeImage, so there is no separate flag
 * to synchronise.
 */
namespace Brinewake.Lobby.Spare;

public sealed class CheckboxUI : Component
{
    public required SceneObject activeImage;
    public Text? textfield;
    public required Button button;

    public event Action? OnToggle;

    /// <summary>
    /// Setting this directly does not raise OnToggle; only Toggle does.
    /// </summary>
    public bool Status { get => activeImage.Active; set => activeImage.Active = value; }

    protected override void OnCreated() => button.Clicked += Toggle;

    public void Toggle()
    {
        Status = !Status;
        OnToggle?.Invoke();
    }

    public void SetText(string text)
    {
        if (textfield != null) textfield.Value = text;
    }
}
