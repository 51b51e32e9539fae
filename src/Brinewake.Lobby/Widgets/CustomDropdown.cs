namespace Brinewake.Lobby.Widgets;

/// <summary>A drop-down list of text ids. It reports a choice only if it has changed.</summary>
public sealed class CustomDropdown : Component
{
    Action<int>? onValueChangedCallback;
    int lastSelectedValue;

    Dropdown Dropdown => Object.Get<Dropdown>()!;

    protected override void OnCreated() => Dropdown.Changed += OnChanged;

    public void Init(Action<int> callback, IReadOnlyList<string> keys, int current)
    {
        (onValueChangedCallback, lastSelectedValue) = (callback, current);
        Dropdown.Fill(keys, current);
    }

    void OnChanged(int value)
    {
        if (value == lastSelectedValue) return;
        lastSelectedValue = value;
        onValueChangedCallback?.Invoke(value);
    }
}
