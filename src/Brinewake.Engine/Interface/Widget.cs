namespace Brinewake.Engine.Interface;

/// <summary>Marks engine components that template files write as elements of the interface.</summary>
public abstract class Widget : Component;
