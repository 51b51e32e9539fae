namespace Brinewake.GameServer;

/// <summary>Another program uses the same folder. Two would overwrite each other's players.</summary>
public sealed class AlreadyRunningException() : IOException("It is already running.");
