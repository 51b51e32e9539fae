namespace Brinewake.Engine.Tests.Samples;

/// <summary>An inventory card. Dragging it sideways scrolls its list, dragging it upwards moves the card.</summary>
public sealed class EquipmentItem : Component, IDrag
{
    public void OnDragBegin(Pointer pointer)
    {
        var way = pointer.DeltaOn(Object);
        if (MathF.Abs(way.X) > MathF.Abs(way.Y) && Object.Parent!.Get<Scroll>() is { } list) pointer.HandOver(list);
    }
    public void OnDrag(Pointer pointer) => Rect.Offset += pointer.DeltaOn(Object);
    public void OnDragEnd(Pointer pointer) => Rect.Offset = Vector2.Zero;
}
