namespace Brinewake.Program.Hosting;

/// <summary>A mistake in the command line. The message explains it, so the program only prints it.</summary>
public sealed class BadOptionException(string message) : Exception(message);
