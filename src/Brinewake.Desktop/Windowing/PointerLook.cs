using Raylib_cs;

namespace Brinewake.Desktop.Windowing;

/// <summary>The system's own pointer in the shape that fits. It has none for a closed hand, which the interface draws itself.</summary>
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
