namespace Brinewake.Lobby.Hints;

public sealed partial class PopupHintWindow
{
    /// <summary>Also for screens whose explained thing moves: they call it each frame.</summary>
    public void SetupPosition(Rect target)
    {
        if (target.Object.Exists()) HintPlace.PutBeside(Rect, cornerRectTransform, target, positionPriority);
    }
}
