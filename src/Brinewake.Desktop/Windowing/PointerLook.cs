using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Sets the shape of the system's pointer. The closed hand does not exist there, so the interface draws it.</summary>
sealed class PointerLook : IDisposable
{
    readonly X11Pointer? system = X11Pointer.Open();
    PointerShape shown;

    public void Follow(PointerShape shape)
    {
        if (shape == shown) return;
        if (shape == PointerShape.Grip) Hide();
        if (shown == PointerShape.Grip) Show();
        shown = shape;
        Raylib.SetMouseCursor(shape switch
        {
            PointerShape.Hand => MouseCursor.PointingHand,
            PointerShape.Bar => MouseCursor.IBeam,
            _ => MouseCursor.Default,
        });
    }

    void Hide()
    {
        if (system != null) system.Hide();
        else Raylib.HideCursor();
    }

    void Show()
    {
        if (system != null) system.Show();
        else Raylib.ShowCursor();
    }

    public void Dispose() => system?.Dispose();
}
