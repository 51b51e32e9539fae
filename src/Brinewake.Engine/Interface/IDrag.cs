namespace Brinewake.Engine.Interface;

public interface IDrag
{
    void OnDragBegin(Pointer pointer);
    void OnDrag(Pointer pointer);
    void OnDragEnd(Pointer pointer);
    /// <summary>The player thought better of it: another button, or Escape, on the way.</summary>
    void OnDragCancel(Pointer pointer) => OnDragEnd(pointer);
}
