using Brinewake.Desktop.Modelling;

namespace Brinewake.Desktop.Drawing;

/// <summary>The meshes used so far. New ones are built in parallel.</summary>
sealed class Meshes(ModelFiles files) : IDisposable
{
    /// <summary>The number of scenes for which unused meshes are kept, so that the lobby and battles find theirs again.</summary>
    const int ScenesKept = 3;
    readonly record struct Key(string Name, string Palette, bool Coarse);

    readonly Dictionary<Key, MeshOnCard?> made = [];
    readonly HashSet<Key> wanted = [];
    readonly Dictionary<Key, Task<(Key Key, MeshData? Data, string? Fault)>> begun = [];
    int scene;

    /// <summary>Raised with a message if a mesh could not be built.</summary>
    public event Action<string>? Failed;

    /// <summary>Null until the next call of Make, or always if the model does not exist.</summary>
    public MeshOnCard? Find(string name, string palette = "", bool coarse = false)
    {
        var key = new Key(name, palette, coarse);
        if (!made.TryGetValue(key, out var mesh)) wanted.Add(key);
        else mesh?.Scene = scene;
        return mesh;
    }

    /// <summary>Builds all meshes that Find did not have. Returns false if there were none.</summary>
    public bool Make()
    {
        if (wanted.Count == 0) return false;
        foreach (var (key, data, fault) in wanted.AsParallel().Select(Build).ToArray())
        {
            made[key] = data == null ? null : new MeshOnCard(data) { Scene = scene };
            if (fault != null) Failed?.Invoke(fault);
        }
        wanted.Clear();
        return true;
    }

    /// <summary>Call when a new scene begins. Removes meshes that were last used several scenes ago.</summary>
    public void Turn()
    {
        scene++;
        foreach (var (key, mesh) in made)
            if (mesh?.Scene < scene - ScenesKept && made.Remove(key)) mesh.Dispose();
    }

    /// <summary>Starts building a mesh on another thread. Returns true once Lend no longer has to wait for it.</summary>
    public bool Prepare(string name)
    {
        var key = new Key(name, "", Coarse: false);
        if (made.GetValueOrDefault(key) != null) return true;
        if (!begun.TryGetValue(key, out var building)) begun[key] = building = Task.Run(() => Build(key));
        return building.IsCompleted;
    }

    /// <summary>
    /// Gives access to a mesh for a single use. If no scene shows it, it is disposed afterwards, since pictures of all ships would fill the memory.
    /// </summary>
    public T? Lend<T>(string name, Func<MeshOnCard, T> use) where T : class
    {
        var key = new Key(name, "", Coarse: false);
        var isBegun = begun.Remove(key, out var building);
        if (made.GetValueOrDefault(key) is { } shown) return use(shown);
        var (_, data, fault) = isBegun ? building!.GetAwaiter().GetResult() : Build(key);
        if (fault != null) Failed?.Invoke(fault);
        if (data == null) return null;
        using var mesh = new MeshOnCard(data);
        return use(mesh);
    }

    (Key Key, MeshData? Data, string? Fault) Build(Key key)
    {
        try { return (key, files.Build(key.Name, key.Palette, key.Coarse), null); }
        catch (Exception fault) when (fault is IOException or InvalidDataException or KeyNotFoundException or System.Text.Json.JsonException)
        {
            return (key, null, $"No model '{key.Name}': {fault.Message}");
        }
    }

    public void Dispose()
    {
        foreach (var mesh in made.Values) mesh?.Dispose();
    }
}
