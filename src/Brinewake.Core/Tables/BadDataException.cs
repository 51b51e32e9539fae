namespace Brinewake.Core.Tables;

/// <summary>A data file, or a text in the form of one, cannot be read.</summary>
public sealed class BadDataException(string message, Exception? inner = null) : Exception(message, inner);
