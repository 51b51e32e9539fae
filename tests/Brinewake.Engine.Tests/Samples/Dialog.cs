namespace Brinewake.Engine.Tests.Samples;

/// <summary>Base of dialogs that are opened from a file and closed by their own button.</summary>
public abstract class Dialog : Component
{
    /// <summary>Null in a scene without dialogs, as in most tests.</summary>
    protected DialogController? Dialogs { get; private set; }
    void Construct(DialogController? dialogs) => Dialogs = dialogs;
    public void OnCloseClick() => Object.Destroy();
}
