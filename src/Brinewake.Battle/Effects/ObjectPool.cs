/*
 * Keeps inactive copies on one shelf per template key, separately for each world. Spawn takes a
 * copy from the shelf or makes one, and Return puts it back on the shelf named by its Pooled key.
 * Waiting copies hang under an inactive store object. Clear destroys the copies on the shelves,
 * not those in use.
 */
namespace Brinewake.Battle.Effects;

/// <summary>Reuses copies of templates that are often created and removed. Their fields keep their values.</summary>
public static class ObjectPool
{
    static readonly PerWorld<Shelves> shelves = new();

    /// <summary>Creates the first copy in advance, so that the first shot does not cause a delay.</summary>
    public static void Prepare<T>(Template<T>? template) where T : class
    {
        // A key that has a shelf is skipped, even if the shelf is empty by now.
        if (template == null || shelves.Value.All.ContainsKey(template.Key)) return;
        shelves.Value.Of(template.Key).Push(Make(template.Key));
    }

    public static SceneObject Spawn<T>(Template<T> template, Vector3 position, Quaternion rotation, SceneObject? parent = null) where T : class
    {
        var one = Take(template.Key) ?? Make(template.Key);
        one.MoveTo(parent ?? World.Current.Root);
        (one.WorldPosition, one.WorldRotation) = (position, rotation);
        // Activated last, so that components being enabled find the object in its place.
        one.Active = true;
        return one;
    }

    public static void Return(SceneObject one)
    {
        if (one.Destroyed) return;
        // Objects that the pool did not make have no shelf to return to.
        if (one.Get<Pooled>() is not { } pooled)
        {
            one.Destroy();
            return;
        }
        // Already returned; a second push would hand one object to two users.
        if (!one.Active && one.Parent == shelves.Value.Store) return;
        one.Active = false;
        one.MoveTo(shelves.Value.Store);
        shelves.Value.Of(pooled.Key).Push(one);
    }

    public static void Clear()
    {
        foreach (var shelf in shelves.Value.All.Values) foreach (var one in shelf) one.Destroy();
        shelves.Value.All.Clear();
    }

    static SceneObject? Take(string key)
    {
        var shelf = shelves.Value.Of(key);
        while (shelf.TryPop(out var one)) if (!one.Destroyed) return one;
        return null;
    }

    static SceneObject Make(string key)
    {
        var one = World.Current.Templates.Copy(key, shelves.Value.Store);
        one.Active = false;
        one.Add<Pooled>().Key = key;
        return one;
    }

    sealed class Shelves
    {
        public readonly Dictionary<string, Stack<SceneObject>> All = [];
        /// <summary>
        /// Created on first use, and again once the old one is destroyed.
        /// </summary>
        public SceneObject Store =>
            field is { Destroyed: false } ? field : field = new SceneObject(World.Current, "Pool", World.Current.Root) { Active = false };
        public Stack<SceneObject> Of(string key) => All.TryGetValue(key, out var shelf) ? shelf : All[key] = [];
    }
}
