/*
 * Switches between tabs. Subclasses hold the active button behind GetActiveButton and
 * SetActiveButton; a click repaints the former one, activates this one and then runs the callback
 * given to Init.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>One of a row of tabs, exactly one of which is active.</summary>
public abstract class CategoryButton : Component
{
    Action? onClick;
    Button button = null!;

    public SceneObject? notificator;
    public PaintKey activePaint = "tab.on", inactivePaint = "tab";

    protected abstract CategoryButton? GetActiveButton();
    protected abstract void SetActiveButton(CategoryButton? button);

    protected override void OnCreated()
    {
        button = Object.Get<Button>()!;
        button.Clicked += OnClick;
    }

    public virtual void Init(Action? onClick)
    {
        this.onClick = onClick;
        ShowNotificator(false);
    }

    public void ShowNotificator(bool value) => notificator?.Active = value;
    public void SetInteractable(bool value) => button.Interactable = value;

    /// <summary>
    /// Neither resets the former tab nor runs the callback; OnClick does both around it.
    /// </summary>
    public void Activate()
    {
        button.Rect.Paint = activePaint;
        SetActiveButton(this);
    }

    public void Deactivate() => button.Rect.Paint = inactivePaint;

    public void OnClick()
    {
        var active = GetActiveButton();
        // A click on the active tab ends here, so the callback runs only on a change.
        if (active == this) return;
        active?.Deactivate();
        Activate();
        onClick?.Invoke();
    }
}
