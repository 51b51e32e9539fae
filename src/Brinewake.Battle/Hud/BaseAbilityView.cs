namespace Brinewake.Battle.Hud;

/// <summary>The icon of an ability, with its remaining cooldown and a glow when it is ready. A click shows a description.</summary>
public abstract class BaseAbilityView : Component
{
    public required Image icon, progress;
    public required SceneObject face, glow;
    protected string descriptionValue = "";
    protected IHintWindow? popupHintWindow;
    void Construct(IHintWindow? popupHintWindow) => this.popupHintWindow = popupHintWindow;

    protected Rect Target => Rect;

    public virtual void Init(string color, string iconId, string descriptionValue)
    {
        this.descriptionValue = descriptionValue;
        glow.Rect!.Paint = color;
        progress.Fill = 1;
        glow.Active = false;
    }

    /// <summary>The remaining share of the cooldown; 0 means ready.</summary>
    public virtual void UpdateProgress(float value)
    {
        progress.Fill = Math.Clamp(value, 0, 1);
        glow.Active = value <= 0;
    }

    protected override void OnDisabled()
    {
        if (popupHintWindow is { IsShown: true }) popupHintWindow.Hide(false);
    }

    public abstract void OnClick();
}
