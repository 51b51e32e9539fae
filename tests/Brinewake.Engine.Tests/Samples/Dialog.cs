namespace Brinewake.Engine.Tests.Samples;

/// <summary>A dialog's base: opened from a file, closed by its own button.</summary>
public abstract class Dialog : Component
{
    /// <summary>None in a scene without dialogs, as in most tests.</summary>
    protected DialogController? Dialogs { get; private set; }
    void Construct(DialogController? dialogs) => Dialogs = dialogs;
    public void OnCloseClick() => Object.Destroy();
}
