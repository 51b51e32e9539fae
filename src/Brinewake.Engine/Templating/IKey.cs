namespace Brinewake.Engine.Templating;

/// <summary>A name out of a known list: the loader reports those that are not in it.</summary>
public interface IKey;
