using Brinewake.GameServer.Storage;

namespace Brinewake.GameServer;

public sealed record ServerOptions
{
    /// <summary>Players, documents and the database lie here. One server at a time owns the folder.</summary>
    public required string Folder { get; init; }
    /// <summary>The design tables handed to clients.</summary>
    public required string TablesFolder { get; init; }
    /// <summary>0 takes any free port.</summary>
    public int Port { get; init; }
    public TimeProvider Clock { get; init; } = TimeProvider.System;
    public Action<string> Log { get; init; } = _ => { };
    /// <summary>Opponents that are there before any player has left one.</summary>
    public IReadOnlyList<Build> AuthoredBuilds { get; init; } = [];
}
