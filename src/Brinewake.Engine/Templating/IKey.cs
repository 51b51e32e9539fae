namespace Brinewake.Engine.Templating;

/// <summary>A name from a known list: the loader reports names that are not in it.</summary>
public interface IKey;
