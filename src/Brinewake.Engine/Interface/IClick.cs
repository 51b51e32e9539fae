/*
 * Receives a click; the pointer also tells which button was used.
 */
namespace Brinewake.Engine.Interface;

public interface IClick { void OnClick(Pointer pointer); }
