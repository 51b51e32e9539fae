/*
 * Shows the inherited hint on press; release does nothing.
 */
namespace Brinewake.Lobby.Spare;

public sealed class PopupHintReceiverOnPointerDown : AbstractPopupHintReciever, IPress
{
    public void OnPress(Pointer pointer) => ShowHint();
    public void OnRelease(Pointer pointer) { }
}
