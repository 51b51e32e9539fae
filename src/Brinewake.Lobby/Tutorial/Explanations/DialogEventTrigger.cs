/*
 * Has a hint's conditions checked again whenever a dialog opens or closes, using the callback
 * stored by HintTriggerBase.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class DialogEventTrigger : HintTriggerBase
{
    protected override void Subscribe()
    {
        this.Listen(GlobalEvents.DialogOpened, onTrigger);
        this.Listen(GlobalEvents.DialogClosed, onTrigger);
    }
}
