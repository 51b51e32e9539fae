namespace Brinewake.Engine.Tests.Samples;

/// <summary>An inventory card: a sideways drag scrolls its list, an upward one becomes an item.</summary>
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
