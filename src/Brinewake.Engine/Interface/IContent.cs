namespace Brinewake.Engine.Interface;

/// <summary>Something that has a size of its own: a text, a picture.</summary>
public interface IContent { float Wanted(int axis, float width); }
