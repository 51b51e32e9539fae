/*
 * Reports press and release separately, where IClick has one call.
 */
namespace Brinewake.Engine.Interface;

public interface IPress { void OnPress(Pointer pointer); void OnRelease(Pointer pointer); }
