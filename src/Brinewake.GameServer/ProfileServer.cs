using System.Collections.Concurrent;
using Brinewake.GameServer.Channel;
using Brinewake.GameServer.Operations;
using Brinewake.GameServer.Storage;

namespace Brinewake.GameServer;

/// <summary>
/// A local server that stores the players' profiles and answers the game's few online operations. It only accepts connections from this computer.
/// </summary>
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

    /// <summary>"online", or "maintenance!" to make clients wait.</summary>
    public string State { get; set; } = "online";

    /// <summary>The keys are prefixes, so that they also apply to new versions and platforms.</summary>
    public ConcurrentDictionary<string, string> Parameters { get; } = new() { ["required_client_version_"] = "1.0.0" };

    internal Store Store => store;

    /// <summary>All players with their profiles, which are null for players without one.</summary>
    public IEnumerable<(long Number, string? Profile)> Players => store.Players().Select(player => (player, store.Read(player, Store.ProfileKey)));

    /// <summary>Swaps the device's player with the given one. Returns false if that player does not exist.</summary>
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

    /// <summary>Waits for running operations, then closes all connections.</summary>
    public void Dispose()
    {
        listener.Dispose();
        store.Dispose();
    }
}
