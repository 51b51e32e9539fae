namespace Brinewake.Engine.Interface;

public interface IDrag { void OnDragBegin(Pointer pointer); void OnDrag(Pointer pointer); void OnDragEnd(Pointer pointer); }
