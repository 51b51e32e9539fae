using System.Runtime.InteropServices;

namespace Brinewake.Engine.Tree;

/// <summary>A named place in the tree. Components give it behaviour; a Rect makes it part of the interface.</summary>
public sealed class SceneObject
{
    List<SceneObject>? children;
    Component[] components = [];
    Vector3 position, scale = Vector3.One;
    Quaternion rotation = Quaternion.Identity, worldRotation = Quaternion.Identity;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    bool worldIsStale = true, active = true;

    public SceneObject(World world, string name, SceneObject? parent = null)
    {
        World = world;
        Name = name;
        if (parent != null) Attach(parent);
    }

    public World World { get; }
    public string Name { get; set; }
    public SceneObject? Parent { get; private set; }
    public Rect? Rect { get; internal set; }
    /// <summary>Makes the object part of the interface.</summary>
    public Rect AddRect()
    {
        Rect ??= new Rect(this);
        Rect.Touch();
        return Rect;
    }
    public bool Destroyed { get; private set; }
    public ReadOnlySpan<SceneObject> Children => CollectionsMarshal.AsSpan(children);
    public ReadOnlySpan<Component> Components => components;
    internal Group? Group;

    /// <summary>The services that components below are constructed with: the nearest set above, or else the application's.</summary>
    public Services Services { get => services ?? Parent?.Services ?? World.Services; set => services = value; }
    Services? services;

    // ---- activation

    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            Rect?.Touch();
            Refresh();
        }
    }

    /// <summary>Active, with only active parents, and not destroyed.</summary>
    public bool InUse { get; private set; }

    /// <summary>Carries a change of activity down the tree. Parents come before children in both directions.</summary>
    internal void Refresh()
    {
        var now = active && !Destroyed && (Parent == null ? this == World.Root : Parent.InUse);
        if (now == InUse) return;
        InUse = now;
        foreach (var component in components) component.Refresh();
        for (var i = 0; i < children?.Count;)
        {
            var child = children[i];
            child.Refresh();
            // Its hooks may have removed it; then the next child is at this index.
            if (i < children.Count && children[i] == child) i++;
        }
    }

    // ---- tree

    public int Index
    {
        get => Parent!.children!.IndexOf(this);
        set
        {
            var siblings = Parent!.children!;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Rect?.Touch();
        }
    }

    public void MoveTo(SceneObject parent, bool keepPlace = false)
    {
        for (var above = parent; above != null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Path} cannot be moved below itself");
        var (place, turn) = (WorldPosition, WorldRotation);
        Rect?.Touch();
        Parent?.children!.Remove(this);
        Attach(parent);
        if (keepPlace) (WorldPosition, WorldRotation) = (place, turn);
        Rect?.Touch();
    }

    void Attach(SceneObject parent)
    {
        Parent = parent;
        (parent.children ??= []).Add(this);
        MarkMoved();
        if (!World.Building) Refresh();
    }

    /// <summary>Takes the object and all below out of the game at once: disabled and destroyed hooks run inside this call.</summary>
    public void Destroy()
    {
        if (Destroyed) return;
        Rect?.Touch();
        Parent?.children!.Remove(this);
        End();
        Parent = null;
    }

    void End()
    {
        Destroyed = true;
        Refresh();
        foreach (var component in components) component.End();
        while (children?.Count > 0)
        {
            var child = children[^1];
            children.RemoveAt(children.Count - 1);
            child.End();
        }
        services?.Dispose();
    }

    public void DestroyChildren()
    {
        while (children?.Count > 0) children[^1].Destroy();
    }

    public string Path => Parent == null || Parent == World.Root ? Name : Parent.Path + "/" + Name;
    public override string ToString() => Path;

    // ---- components and look-up

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        var kind = Kind.Of(type);
        if (kind.HasRequired) throw new InvalidOperationException($"{type.Name} has required fields: copy a template that fills them");
        var component = (Component)kind.Create();
        Add(component);
        if (!World.Building) World.Bring(component);
        return component;
    }

    internal void Add(Component component)
    {
        component.Object = this;
        Array.Resize(ref components, components.Length + 1);
        components[^1] = component;
        component.Attached();
    }

    internal void Remove(Component component)
    {
        components = [.. components.Where(one => one != component)];
        component.End();
    }

    internal void SetComponents(Component[] all)
    {
        components = all;
        foreach (var component in all) component.Object = this;
        foreach (var component in all) component.Attached();
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components) if (component is T found) return found;
        return null;
    }

    public object? Get(Type type)
    {
        if (type == typeof(SceneObject)) return this;
        if (type == typeof(Rect)) return Rect;
        foreach (var component in components) if (type.IsInstanceOfType(component)) return component;
        return null;
    }

    /// <summary>The first T on this object or below it, depth first, inactive objects included.</summary>
    public T? Find<T>(string? name = null) where T : class
    {
        if (name == null || Name == name)
            if ((this as T ?? Get<T>()) is { } here) return here;
        for (var i = 0; i < children?.Count; i++)
            if (children[i].Find<T>(name) is { } found) return found;
        return null;
    }

    public IEnumerable<T> FindAll<T>() where T : class
    {
        foreach (var component in components) if (component is T found) yield return found;
        for (var i = 0; i < children?.Count; i++) foreach (var found in children[i].FindAll<T>()) yield return found;
    }

    public T? FindAbove<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent) if (at.Get<T>() is { } found) return found;
        return null;
    }

    // ---- place in the world: x right, y up, z forward

    /// <summary>For interface objects the layout sets it; reading it settles pending layouts first.</summary>
    public Vector3 Position
    {
        get { Rect?.Settle(); return position; }
        set { if (position != value) { position = value; MarkMoved(); } }
    }
    public Quaternion Rotation { get => rotation; set { if (rotation != value) { rotation = value; MarkMoved(); } } }
    public Vector3 Scale { get => scale; set { if (scale != value) { scale = value; MarkMoved(); } } }

    /// <summary>A further rotation that only the picture shows. Nothing in the game, such as a line of fire, is affected by it.</summary>
    public Quaternion Lean { get; set; } = Quaternion.Identity;

    /// <summary>Sets the rotation from degrees about x, y and z (z is applied first, y last).</summary>
    public Vector3 Angles
    {
        set
        {
            var radians = value * (MathF.PI / 180);
            Rotation = Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
        }
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            Rect?.Settle();
            if (!worldIsStale) return toWorld;
            worldIsStale = false;
            toWorld = Matrix4x4.CreateFromQuaternion(rotation);
            (toWorld.X, toWorld.Y, toWorld.Z) = (toWorld.X * scale.X, toWorld.Y * scale.Y, toWorld.Z * scale.Z);
            toWorld.Translation = position;
            worldRotation = rotation;
            if (Parent == null) return toWorld;
            toWorld *= Parent.ToWorld;
            worldRotation = Parent.worldRotation * rotation;
            return toWorld;
        }
    }

    public Vector3 WorldPosition
    {
        get => ToWorld.Translation;
        set => Position = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion WorldRotation
    {
        get
        {
            if (worldIsStale) _ = ToWorld;
            return worldRotation;
        }
        set => Rotation = Parent == null ? value : Quaternion.Conjugate(Parent.WorldRotation) * value;
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, WorldRotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, WorldRotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);

    /// <summary>Converts a point from world space to this object's space.</summary>
    public Vector3 ToLocal(Vector3 point)
    {
        Rect?.Settle();
        return FromParent(Parent == null ? point : Parent.ToLocal(point));
    }

    internal Vector3 FromParent(Vector3 point)
    {
        point -= position;
        if (!rotation.IsIdentity) point = Vector3.Transform(point, Quaternion.Conjugate(rotation));
        return scale == Vector3.One ? point : point / scale;
    }

    void MarkMoved()
    {
        if (worldIsStale && children == null) return;
        worldIsStale = true;
        for (var i = 0; i < children?.Count; i++)
            if (!children[i].worldIsStale) children[i].MarkMoved();
    }
}
