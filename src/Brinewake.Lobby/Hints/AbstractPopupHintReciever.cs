namespace Brinewake.Lobby.Hints;

/// <summary>Adds a tooltip to an element. Its texts are title_ and description_ + <see cref="hintId"/>, or those of a table row.</summary>
public abstract class AbstractPopupHintReciever : Component
{
    PopupHintWindow? popupHintWindow;

    public string hintId = "";
    public PopupHintWindow.PositionPriority positionPriority;
    public Align textAnchor = Align.Center;
    public PopupHintWindow.HintType hintType;

    void Construct(PopupHintWindow? popupHintWindow) => this.popupHintWindow = popupHintWindow;

    public void SetHintId(string hintId, PopupHintWindow.HintType hintType) => (this.hintId, this.hintType) = (hintId, hintType);

    public void ShowHint()
    {
        if (popupHintWindow == null)
        {
            World.Log.Error("Cannot show hint with id " + hintId + " because popup window not injected");
            return;
        }
        popupHintWindow.Show(hintId, Rect, textAnchor, hintType);
        popupHintWindow.SetPositionPriority(positionPriority);
    }
}
