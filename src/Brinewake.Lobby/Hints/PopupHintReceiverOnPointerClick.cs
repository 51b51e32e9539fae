namespace Brinewake.Lobby.Hints;

/// <summary>Shows its tooltip when its button is clicked. Without a button, its owner does so.</summary>
public sealed class PopupHintReceiverOnPointerClick : AbstractPopupHintReciever
{
    protected override void OnCreated()
    {
        if (Object.Get<Button>() is { } button) button.Clicked += ShowHint;
    }
}
