namespace Brinewake.Engine.Interface;

public interface IDrag
{
    void OnDragBegin(Pointer pointer);
    void OnDrag(Pointer pointer);
    void OnDragEnd(Pointer pointer);
    /// <summary>The player cancelled the drag with another mouse button or Escape.</summary>
    void OnDragCancel(Pointer pointer) => OnDragEnd(pointer);
    /// <summary>Whether hardly anything has moved. Released over the same element, the press was then a click.</summary>
    bool IsClick => false;
}
