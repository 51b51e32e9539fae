/*
 * Turns a pointer position or an arrow key into Value. Press and drag both go through Follow,
 * while release, drag end and key steps raise Released.
 */
namespace Brinewake.Engine.Interface;

public sealed class Slider : Bar, IPress, IDrag, IFocus
{
    public bool Interactable { get; set; } = true;
    /// <summary>The player has set a value: he has let go of it, or pressed an arrow key.</summary>
    public event Action? Released;

    void Follow(Pointer pointer)
    {
        // Local X counts from the pivot, so adding it makes the left edge 0: width 200, pivot 0.5,
        // X 50 gives 0.75.
        if (Interactable) Value = pointer.On(Object).X / Rect.Size.X + Rect.Pivot.X;
    }
    public void OnPress(Pointer pointer) => Follow(pointer);
    public void OnRelease(Pointer pointer) => Released?.Invoke();
    public void OnDragBegin(Pointer pointer) { }
    public void OnDrag(Pointer pointer) => Follow(pointer);
    public void OnDragEnd(Pointer pointer) => Released?.Invoke();
    public void OnFocus(bool has) { }
    public void OnText(string text) { }
    public bool Takes(Key key) => key is Key.Left or Key.Right;
    public void OnKey(Key key)
    {
        if (!Interactable || !Takes(key)) return;
        Value += key == Key.Right ? 0.1f : -0.1f;
        Released?.Invoke();
    }
}
