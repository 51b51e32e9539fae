/*
 * Shows the inherited hint when a click is reported.
 */
namespace Brinewake.Lobby.Spare;

public sealed class PopupHintReceiverOnPointerClick : AbstractPopupHintReciever, IClick
{
    public void OnClick(Pointer pointer) => ShowHint();
}
