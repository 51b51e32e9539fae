using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>Sets the shape of the system's pointer. The closed hand does not exist there, so the interface draws it.</summary>
sealed class PointerLook
{
    PointerShape shown;

    public void Follow(PointerShape shape)
    {
        if (shape == shown) return;
        if (shape == PointerShape.Grip) Raylib.HideCursor();
        if (shown == PointerShape.Grip) Raylib.ShowCursor();
        shown = shape;
        Raylib.SetMouseCursor(shape switch
        {
            PointerShape.Hand => MouseCursor.PointingHand,
            PointerShape.Bar => MouseCursor.IBeam,
            _ => MouseCursor.Default,
        });
    }
}
