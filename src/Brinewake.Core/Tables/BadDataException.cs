namespace Brinewake.Core.Tables;

/// <summary>A data file, or a text in one of its formats, cannot be read.</summary>
public sealed class BadDataException(string message, Exception? inner = null) : Exception(message, inner)
{
    /// <summary>The column with the fault, if it is known.</summary>
    public string? Column { get; init; }
    /// <summary>The row continues others that must stand above it.</summary>
    public bool NeedsRowsAbove { get; init; }
}
