/*
 * Holds an on/off state and mirrors it in the active state of Mark and Blank. A click flips it,
 * then runs Change before Changed.
 */
namespace Brinewake.Engine.Interface;

/// <summary>A switch: on or off.</summary>
public sealed class Toggle : Widget, IClick, IFocus
{
    public bool Interactable { get; set; } = true;
    /// <summary>Setting it raises no event.</summary>
    public bool Value
    {
        get;
        set
        {
            field = value;
            if (Mark != null) Mark.Active = value;
            if (Blank != null) Blank.Active = !value;
        }
    }
    /// <summary>Shown while the switch is on.</summary>
    public SceneObject? Mark { get; set; }
    /// <summary>Shown while it is off.</summary>
    public SceneObject? Blank { get; set; }
    public Call? Change { get; set; }
    public event Action<bool>? Changed;

    public void Show(bool value) => Value = value;

    public void OnClick(Pointer pointer)
    {
        if (pointer.Button != 0) return;
        // Told before the check, so a click on a disabled switch is reported too, with false.
        World.Ui.TellClick(Interactable);
        if (!Interactable) return;
        Show(!Value);
        Change?.Run(this, Value);
        Changed?.Invoke(Value);
    }

    /// <summary>
    /// Sets the same value again, because Mark and Blank may have been assigned after Value and
    /// would not match it yet.
    /// </summary>
    protected internal override void OnCreated() => Show(Value);
    public void OnFocus(bool has) { }
    public void OnKey(Key key) { }
    public void OnText(string text) { }
}
