/*
 * Sorts an object's enabled components by type, so that its widgets can be reached without
 * searching again. Of fills the fields in one loop, and IsOff and IsOn then combine what it found.
 * A field stays null if the object has no enabled component of that type.
 */
namespace Brinewake.Desktop.Painting;

/// <summary>The widgets of one object, collected in a single pass.</summary>
ref struct Parts
{
    public Group? Group;
    public Text? Text;
    public Image? Image;
    public Bar? Bar;
    public Button? Button;
    public Toggle? Toggle;
    public Dropdown? Dropdown;
    public TextInput? Input;
    public Scroll? Scroll;
    public Arrival? Arrival;
    public Blur? Blur;
    public Highlight? Highlight;
    public Sketch? Sketch;

    public static Parts Of(SceneObject thing)
    {
        var parts = new Parts();
        foreach (var component in thing.Components)
            if (component.Enabled)
                switch (component)
                {
                    // If several enabled components match the same case, the last one wins.
                    case Text text: parts.Text = text; break;
                    case Image image: parts.Image = image; break;
                    case Group group: parts.Group = group; break;
                    case Button button: parts.Button = button; break;
                    // Sliders arrive here too; IsOff later tells them from plain bars.
                    case Bar bar: parts.Bar = bar; break;
                    case Toggle toggle: parts.Toggle = toggle; break;
                    case Dropdown dropdown: parts.Dropdown = dropdown; break;
                    case TextInput input: parts.Input = input; break;
                    case Scroll scroll: parts.Scroll = scroll; break;
                    case Arrival arrival: parts.Arrival = arrival; break;
                    case Blur blur: parts.Blur = blur; break;
                    case Highlight highlight: parts.Highlight = highlight; break;
                    case Sketch sketch: parts.Sketch = sketch; break;
                }
        return parts;
    }

    /// <summary>
    /// A missing widget never matches, so an object without button, toggle or slider is not off.
    /// One widget that is not interactable suffices, even beside others that are.
    /// </summary>
    public readonly bool IsOff => Button is { Interactable: false } || Toggle is { Interactable: false } || Bar is Slider { Interactable: false };
    public readonly bool IsOn => Toggle is { Value: true } || Dropdown is { IsOpen: true } || Input is { Focused: true };
}
