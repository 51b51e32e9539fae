namespace Brinewake.Lobby.Hints;

public sealed partial class PopupHintWindow
{
    /// <summary>Screens with a moving target call this in every frame.</summary>
    public void SetupPosition(Rect target)
    {
        if (target.Object.Exists()) HintPlace.PutBeside(Rect, cornerRectTransform, target, positionPriority);
    }
}
