/*
 * Collects the toggles below its object at the start, then switches the others off whenever one
 * goes on.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>Keeps exactly one of its toggles on, and reports which.</summary>
public sealed class CustomToggleGroup : Component
{
    Toggle[] toggles = [];

    public event Action<Toggle>? onValueChanged;

    protected override void OnStarted()
    {
        toggles = [.. Object.FindAll<Toggle>()];
        // Subscribed before the first Tell, which reports the toggle that is already on.
        foreach (var toggle in toggles) toggle.Changed += isOn => OnChanged(toggle, isOn);
        Tell();
    }

    void OnChanged(Toggle toggle, bool isOn)
    {
        // A toggle going off changes nothing here.
        if (!isOn) return;
        foreach (var other in toggles) if (other != toggle) other.Show(false);
        Tell();
    }

    void Tell()
    {
        if (Array.Find(toggles, toggle => toggle.Value) is { } chosen) onValueChanged?.Invoke(chosen);
    }
}
