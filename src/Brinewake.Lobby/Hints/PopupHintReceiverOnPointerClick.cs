namespace Brinewake.Lobby.Hints;

public sealed class PopupHintReceiverOnPointerClick : AbstractPopupHintReciever, IClick
{
    public void OnClick(Pointer pointer) => ShowHint();
}
