using Brinewake.GameServer.Storage;

namespace Brinewake.GameServer;

public sealed record ServerOptions
{
    /// <summary>Contains the players, their texts and the database. Only one server at a time can use the folder.</summary>
    public required string Folder { get; init; }
    /// <summary>The tables sent to clients. If null, clients use those they came with.</summary>
    public string? TablesFolder { get; init; }
    /// <summary>0 for any free port.</summary>
    public int Port { get; init; }
    public TimeProvider Clock { get; init; } = TimeProvider.System;
    public Action<string> Log { get; init; } = _ => { };
    /// <summary>Opponents that exist before any player has stored one.</summary>
    public IReadOnlyList<Build> AuthoredBuilds { get; init; } = [];
}
