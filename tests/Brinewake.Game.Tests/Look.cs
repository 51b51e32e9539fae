using Group = Brinewake.Engine.Interface.Group;

namespace Brinewake.Game.Tests;

/// <summary>What the player sees at one moment, so that two moments can be compared.</summary>
sealed class Look
{
    /// <summary>The appearance of each visible element. Its key is made of the names and places of all elements above it.</summary>
    readonly Dictionary<int, int> seen = [];

    public Look(World world) => Visit(world.Root, 0);

    /// <summary>The keys of elements that have changed since then, without new ones and those that are gone.</summary>
    public IEnumerable<int> ChangesSince(Look before) =>
        seen.Where(element => before.seen.TryGetValue(element.Key, out var former) && former != element.Value).Select(element => element.Key);

    /// <summary>Whether both show the same elements, which look the same except for these keys.</summary>
    public bool Resembles(Look other, HashSet<int> except) =>
        seen.Count == other.seen.Count && seen.Keys.All(other.seen.ContainsKey) && ChangesSince(other).All(except.Contains);

    void Visit(SceneObject at, int key)
    {
        if (!at.Active || at.Get<Group>() is { Enabled: true, Alpha: <= 0 }) return;
        // Models move all the time.
        if (at.Rect != null || at.Get<Camera>() != null) seen[key] = AppearanceOf(at);
        for (var i = 0; i < at.Children.Length; i++) Visit(at.Children[i], HashCode.Combine(key, at.Children[i].Name, i));
    }

    static int AppearanceOf(SceneObject at)
    {
        var all = new HashCode();
        all.Add((Rounded(at.WorldPosition), at.Scale, at.Rect?.Size, at.Rect?.Paint));
        foreach (var part in at.Components)
            all.Add(part switch
            {
                { Enabled: false } => null,
                Text text => (text.Written, text.Colour),
                Image image => (image.Sprite?.Key, image.Colour, image.Fill, image.Grey),
                Group group => group.Alpha,
                Button button => button.Interactable,
                Toggle toggle => toggle.Value,
                Bar bar => (bar.Value, bar.Preview),
                TextInput input => input.Focused,
                _ => (object?)null,
            });
        return all.ToHashCode();
    }

    static Vector3 Rounded(Vector3 place) => new(MathF.Round(place.X), MathF.Round(place.Y), MathF.Round(place.Z));
}
