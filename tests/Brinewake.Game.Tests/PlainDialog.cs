/*
 * Notes its opening in PlainScreen.Noted, but throws first if its argument is an exception, and
 * calls onCloseAction itself when it is deactivated.
 */
namespace Brinewake.Game.Tests;

public sealed class PlainDialog : AbstractDialog
{
    public override void Init(object? obj, Action onInitComplete)
    {
        if (obj is Exception fault) throw fault;
        PlainScreen.Noted.Add($"init {DialogController.CurrentDialogName} {obj}".TrimEnd());
        base.Init(obj, onInitComplete);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}
