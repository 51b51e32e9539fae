namespace Brinewake.Lobby.Widgets;

/// <summary>A card that can be turned over to show more on its back.</summary>
public sealed class TurningCard : Component
{
    public required SceneObject activeContainer, parametersContainer;
    /// <summary>Seconds for one turn.</summary>
    public float cardFlipTime = 0.24f;

    public bool IsTurned { get; private set; }

    public void Turn(bool toBack, bool instant = false)
    {
        if (IsTurned == toBack && !instant) return;
        IsTurned = toBack;
        World.Tweens.Stop(this);
        if (instant)
        {
            ShowFace();
            SetWidth(1);
        }
        else Tween(1, 0, cardFlipTime / 2, SetWidth).Then(() =>
        {
            ShowFace();
            Tween(0, 1, cardFlipTime / 2, SetWidth);
        });
    }

    void ShowFace() => (activeContainer.Active, parametersContainer.Active) = (!IsTurned, IsTurned);

    /// <summary>The card is turned by scaling its width to zero and back.</summary>
    void SetWidth(float width) => Object.Scale = new(width, 1, 1);
}
