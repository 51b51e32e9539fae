/*
 * Receives a drop; the target reads what arrives from pointer.Dragged.
 */
namespace Brinewake.Engine.Interface;

public interface IDrop { void OnDrop(Pointer pointer); }
