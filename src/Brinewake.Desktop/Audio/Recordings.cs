namespace Brinewake.Desktop.Audio;

/// <summary>
/// All sounds of the game, created in the background: short ones first, then the music. Sounds that are needed earlier are created at once.
/// </summary>
sealed class Recordings(string folder)
{
    static readonly string kept = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
        Environment.SpecialFolderOption.DoNotVerify), "Brinewake", "sounds");

    readonly HashSet<string> wanted = [];
    readonly Task<Dictionary<string, Lazy<Recording>>> all = Task.Run(() =>
    {
        var recipes = Recipe.ReadAll(folder);
        var archive = new Archive(kept, folder);
        var made = recipes.ToDictionary(recipe => recipe.Name,
            recipe => new Lazy<Recording>(() => Recording.Read(folder, recipe.Name) ?? archive.Take(recipe)));
        _ = Task.Run(() =>
        {
            foreach (var recipe in recipes.OrderBy(recipe => recipe.Loop))
                if (made[recipe.Name].Value is var recording && !recipe.Loop) recording.ReadAhead();
        });
        return made;
    });

    /// <summary>Null while the sound is still being created.</summary>
    public Recording? Find(string name)
    {
        if (!all.IsCompleted || !all.Result.TryGetValue(name, out var recording)) return null;
        if (recording.IsValueCreated) return recording.Value;
        if (wanted.Add(name)) Task.Run(() => recording.Value);
        return null;
    }
}
