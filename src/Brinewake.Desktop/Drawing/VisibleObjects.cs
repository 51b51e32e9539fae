namespace Brinewake.Desktop.Drawing;

/// <summary>Everything in the scene tree that has to be rendered in 3D, collected again for every frame.</summary>
sealed class VisibleObjects
{
    public readonly record struct Seen<T>(T What, Matrix4x4 Place);

    public List<Seen<Model>> Models { get; } = [];
    public List<Seen<Effect>> Effects { get; } = [];
    public List<Seen<Line>> Lines { get; } = [];
    public List<Seen<Light>> Lights { get; } = [];
    public List<Trail> Trails { get; } = [];
    /// <summary>The last active camera, since scenes opened later are in front.</summary>
    public Seen<Camera>? Camera { get; private set; }

    public void Gather(World world, Smoothing smoothing)
    {
        Clear();
        Gather(world.Root, Matrix4x4.Identity, smoothing);
    }

    void Clear()
    {
        Models.Clear();
        Effects.Clear();
        Lines.Clear();
        Lights.Clear();
        Trails.Clear();
        Camera = null;
    }

    /// <summary>The root of an interface on the screen, which contains no 3D objects.</summary>
    public static bool IsFlat(SceneObject thing) => thing.Rect != null && thing.Get<Surface>() is { Camera: null };

    void Gather(SceneObject thing, in Matrix4x4 above, Smoothing smoothing)
    {
        foreach (var child in thing.Children)
        {
            if (!child.Active || IsFlat(child)) continue;
            var place = smoothing.PlaceOf(child) * above;
            foreach (var component in child.Components)
                if (component.Running) Add(component, place);
            if (child.Children.Length > 0) Gather(child, place, smoothing);
        }
    }

    void Add(Component component, in Matrix4x4 place)
    {
        switch (component)
        {
            case Model model: Models.Add(new(model, place)); break;
            case Effect effect: Effects.Add(new(effect, place)); break;
            case Line line: Lines.Add(new(line, place)); break;
            case Light light: Lights.Add(new(light, place)); break;
            case Trail trail: Trails.Add(trail); break;
            case Camera camera: Camera = new(camera, place); break;
            case Solo: Clear(); break;
        }
    }
}
