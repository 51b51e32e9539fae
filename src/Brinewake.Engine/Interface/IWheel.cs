namespace Brinewake.Engine.Interface;

public interface IWheel { void OnWheel(Pointer pointer, float turn); }
