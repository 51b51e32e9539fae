/*
 * Reports the pointer's entry and exit as two separate calls.
 */
namespace Brinewake.Engine.Interface;

public interface IHover { void OnEnter(Pointer pointer); void OnExit(Pointer pointer); }
