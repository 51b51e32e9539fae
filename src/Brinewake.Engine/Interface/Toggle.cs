namespace Brinewake.Engine.Interface;

/// <summary>A switch: on or off.</summary>
public sealed class Toggle : Widget, IClick, IFocus
{
    public bool Interactable { get; set; } = true;
    public bool Value { get; private set; }
    /// <summary>Shown while the switch is on.</summary>
    public SceneObject? Mark { get; set; }
    public Call? Change { get; set; }
    public event Action<bool>? Changed;

    /// <summary>Sets the switch without telling anybody.</summary>
    public void Show(bool value)
    {
        Value = value;
        if (Mark != null) Mark.Active = value;
    }

    public void OnClick(Pointer pointer)
    {
        if (!Interactable || pointer.Button != 0) return;
        Show(!Value);
        Change?.Run(this, Value);
        Changed?.Invoke(Value);
    }

    protected internal override void OnCreated() => Show(Value);
    public void OnFocus(bool has) { }
    public void OnKey(Key key) { }
    public void OnText(string text) { }
}
