using System.Collections.Concurrent;
using Brinewake.GameServer.Channel;
using Brinewake.GameServer.Operations;
using Brinewake.GameServer.Storage;

namespace Brinewake.GameServer;

/// <summary>Keeps the players' profiles and answers the game's few online operations, on this machine only.</summary>
public sealed class ProfileServer : IDisposable
{
    readonly Listener listener;
    readonly Store store;
    readonly TableArchive tables;
    readonly IOperation[] operations;

    public ProfileServer(ServerOptions options)
    {
        Options = options;
        store = new Store(options);
        tables = new TableArchive(options.TablesFolder);
        operations = [.. typeof(IOperation).Assembly.GetTypes()
            .Where(type => type.IsClass && type.IsAssignableTo(typeof(IOperation)))
            .Select(type => (IOperation)Activator.CreateInstance(type)!)];
        try { listener = new Listener(options, Answer); }
        catch
        {
            store.Dispose();
            throw;
        }
    }

    public ServerOptions Options { get; }
    public int Port => listener.Port;
    public string Address => $"ws://127.0.0.1:{Port}{Listener.Path}";

    /// <summary>"online", or "maintenance!" to keep clients waiting.</summary>
    public string State { get; set; } = "online";

    /// <summary>By the beginning of their key, so that new versions and platforms are served too.</summary>
    public ConcurrentDictionary<string, string> Parameters { get; } = new() { ["required_client_version_"] = "1.0.0" };

    internal Store Store => store;

    /// <summary>All players with their profiles; null for one who has none.</summary>
    public IEnumerable<(long Number, string? Profile)> Players => store.Players().Select(player => (player, store.Read(player, Store.ProfileKey)));

    /// <summary>Gives a device another player; whose that was gets the device's. False when there is no such player.</summary>
    public bool Exchange(string device, long player) => store.Exchange(device, player);

    internal string? Parameter(string key)
    {
        if (key.StartsWith("tables_", StringComparison.Ordinal) && !Parameters.ContainsKey("tables_")) return tables.Text;
        return Parameters.FirstOrDefault(parameter => key.StartsWith(parameter.Key, StringComparison.Ordinal)).Value;
    }

    string Answer(string request, Session session)
    {
        var message = new Message(request);
        var answer = message.Begin(Options.Clock);
        if (operations.FirstOrDefault(operation => operation.Type == message.Type) is not { } operation)
            answer.Refuse($"There is no operation '{message.Type}'");
        else if (operation.NeedsPlayer && session.Player == null)
            answer.Refuse("Log in first");
        else
            operation.Run(this, session, message, answer);
        return answer.ToString();
    }

    /// <summary>Lets running operations end, then closes all connections.</summary>
    public void Dispose()
    {
        listener.Dispose();
        store.Dispose();
    }
}
