/*
 * Turns the visible objects into one texture. Draw sorts them into lists that the other methods
 * read, fills the depth maps through the DrawDepths callback, drops what the camera does not see,
 * gathers the particles and paints the result within a Pass. The order matters: the depth maps
 * need the lists before they are culled, and the uniforms need the finished maps and lamps. The
 * lists stay filled until the next Draw, so Drawn can count them afterwards.
 */
using Brinewake.Desktop.OpenGl;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Renders the world from its last camera into a texture.</summary>
sealed class ScenePainter : IDisposable
{
    public const string Sea = "sea";
    const string Skies = "sky/", UsualSky = "sky/day";

    readonly Gl gl;
    readonly Quality quality;
    readonly Meshes meshes;
    readonly Texture2D noise;
    readonly SunMaps maps;
    readonly ModelPainter models;
    readonly SeaPainter sea;
    readonly SkyPainter sky;
    readonly ParticlePainter particles;
    readonly Dictionary<string, Atmosphere> atmospheres = [];
    readonly List<(MeshOnCard Mesh, VisibleObjects.Seen<Model> Seen)> solid = [], clear = [], fading = [];
    readonly List<VisibleObjects.Seen<MeshOnCard>> hulls = [];
    readonly Action<Eye> drawDepths;
    /// <summary>
    /// Resize creates both during the first Draw. The second stays null if the quality level has no
    /// bloom.
    /// </summary>
    Target? target;
    FinishPainter? finish;

    public ScenePainter(Gl gl, Quality quality, Meshes meshes)
    {
        (this.gl, this.quality, this.meshes) = (gl, quality, meshes);
        noise = Noise.Make(quality.Plain ? TextureFilter.Bilinear : TextureFilter.Trilinear);
        maps = new(gl, quality);
        models = new(quality, maps);
        sea = new(quality, noise, maps);
        sky = new(noise);
        particles = new(noise);
        drawDepths = DrawDepths;
    }

    /// <summary>The number of models and triangles in the last picture, without sea and sky.</summary>
    public (int Models, int Triangles) Drawn =>
        (solid.Count + clear.Count + fading.Count, solid.Concat(clear).Concat(fading).Sum(one => one.Mesh.Mesh.TriangleCount));

    /// <summary>The resulting texture is upside down.</summary>
    public Texture2D Draw(VisibleObjects visible, VisibleObjects.Seen<Camera> camera, int width, int height)
    {
        // A tiny window must not lead to an empty target: at half scale a width of 1 gives 0,
        // which is raised to 1.
        Resize(Math.Max(1, (int)(width * quality.Scale)), Math.Max(1, (int)(height * quality.Scale)));
        var (water, atmosphere) = Sort(visible);
        // When Make returns true, everything is sorted again, so that the lists hold the meshes
        // that Find gives after the call, not before it.
        if (meshes.Make()) (water, atmosphere) = Sort(visible);

        var eye = Eye.Through(camera.What, camera.Place, width / (float)height);
        var ships = Middle();
        var (focus, size) = Lit(eye, ships);
        maps.Draw(focus, size, atmosphere.Sun, drawDepths, ships, camera.What.World.RealSeconds);
        // The depth maps are done, so objects outside the view are no longer needed.
        solid.RemoveAll(one => !IsSeen(eye, one.Mesh, one.Seen.Place));
        clear.RemoveAll(one => !IsSeen(eye, one.Mesh, one.Seen.Place));
        fading.RemoveAll(one => !IsSeen(eye, one.Mesh, one.Seen.Place));
        // Has to come before the uniforms, which take the lamps, and before the sea, which takes
        // the rings and wakes.
        particles.Gather(eye, visible);
        var uniforms = new SharedUniforms(atmosphere, eye, maps.SunView, maps.HeightBox, (float)camera.What.World.Time)
        {
            Tint = TintOf(visible),
            Lamps = particles.Lamps,
        };
        using (new Pass(target!.Framebuffer, target.Width, target.Height, eye)) DrawAll(uniforms, water);
        target.Finish();
        // Either texture belongs to the painter: the next Draw paints over it, and a change of
        // size disposes it.
        if (finish == null) return target.Picture.Texture;
        finish.Draw(target.Picture.Texture, atmosphere);
        return finish.Result.Texture;
    }

    void Resize(int width, int height)
    {
        // While there is no target yet, the comparison with null is false, so the first call goes
        // on to create one.
        if (target?.Width == width && target.Height == height) return;
        target?.Dispose();
        finish?.Dispose();
        target = new(gl, width, height, quality.Samples);
        finish = quality.Bloom ? new(width, height) : null;
    }

    /// <summary>Sorts the models into opaque and translucent ones, and finds the hulls, the water and the sky.</summary>
    (Model? Water, Atmosphere Atmosphere) Sort(VisibleObjects visible)
    {
        solid.Clear();
        clear.Clear();
        fading.Clear();
        hulls.Clear();
        Model? water = null;
        var atmosphere = UsualSky;
        foreach (var seen in visible.Models)
        {
            if (seen.What.Mesh is not { Name: { Length: > 0 } name }) continue;
            if (name == Sea) water = seen.What;
            else if (name.StartsWith(Skies)) atmosphere = name;
            else if (meshes.Find(name, seen.What.Palette, quality.Plain) is { } mesh)
            {
                var look = Look.Of(seen.What);
                // Dissolving takes precedence over translucency: a model with both goes to the
                // fading list only, so nothing is drawn twice.
                if (!look.Gone) (look.Dissolved > 0 ? fading : ModelPainter.OpacityOf(mesh, seen.What) < 1 ? clear : solid).Add((mesh, seen));
                // Hulls are collected regardless of the look and are not culled later, so a ship
                // outside the view still counts for the shadow area and the foam.
                if (mesh.Hull != null && !HasHullAt(seen.Place.Translation)) hulls.Add(new(mesh, seen.Place));
            }
        }
        return (water, AtmosphereOf(atmosphere));
    }

    /// <summary>A ship's rigging is a separate model that refers to the same hull.</summary>
    bool HasHullAt(Vector3 place)
    {
        // The distance is squared, so hulls less than 0.1 apart count as the same one.
        foreach (var hull in hulls)
            if (Vector3.DistanceSquared(hull.Place.Translation, place) < 0.01f) return true;
        return false;
    }

    /// <summary>
    /// Each atmosphere is read from its file on first use and then kept under its name.
    /// </summary>
    Atmosphere AtmosphereOf(string name) =>
        atmospheres.TryGetValue(name, out var atmosphere) ? atmosphere
            : atmospheres[name] = new(Path.Combine(Folders.Content, "models", name + ".json"));

    static Vector3 TintOf(VisibleObjects visible)
    {
        // Only lights with a reach of zero tint the whole scene. Their factors are multiplied, and
        // without such lights the tint stays neutral at one.
        var tint = Vector3.One;
        foreach (var (light, _) in visible.Lights)
            if (light.Reach == 0) tint *= Atmosphere.Linear(light.Colour) * light.Intensity;
        return tint;
    }

    /// <summary>The area that needs shadows: everything visible in an orthographic view, otherwise the surroundings of the ships.</summary>
    (Vector3 Focus, float Size) Lit(Eye eye, Vector3 ships)
    {
        if (eye.Flat) return (eye.Focus(0), eye.Reach.X * 2.5f);
        if (hulls.Count == 0) return (eye.Focus(0), 36);
        // The farthest edge of a hull, seen from the middle, decides. Two hulls of radius 5 at X 0
        // and 10 have their middle at 5, so the reach is 5 + 5 = 10 and the size 40.
        var reach = 0f;
        foreach (var hull in hulls) reach = MathF.Max(reach, Vector3.Distance(hull.Place.Translation, ships) + hull.What.Radius);
        return (ships with { Y = 3 }, reach * 4);
    }

    Vector3 Middle()
    {
        // Without hulls the loop does not run, so nothing is divided by zero and the result is the
        // origin.
        var middle = Vector3.Zero;
        foreach (var hull in hulls) middle += hull.Place.Translation / hulls.Count;
        return middle;
    }

    void DrawDepths(Eye eye)
    {
        // The eye is the one that the depth maps pass in, not the camera. Models in the clear list
        // are left out and so add nothing to the maps.
        foreach (var (mesh, seen) in solid) if (IsSeen(eye, mesh, seen.Place)) models.DrawDepth(mesh, seen.Place);
        foreach (var (mesh, seen) in fading)
            if (IsSeen(eye, mesh, seen.Place)) models.DrawDepth(mesh, seen.Place, Look.Of(seen.What).Dissolved);
    }

    static bool IsSeen(in Eye eye, MeshOnCard mesh, in Matrix4x4 place) => eye.Sees(place.Translation, mesh.RadiusAt(place));

    void DrawAll(SharedUniforms uniforms, Model? water)
    {
        var haze = uniforms.Atmosphere.Horizon * 255;
        Rlgl.ClearColor((byte)haze.X, (byte)haze.Y, (byte)haze.Z, 255);
        Rlgl.ClearScreenBuffers();
        // A flat view has no sky, so the horizon colour from clearing remains wherever nothing
        // else is drawn.
        if (!uniforms.Eye.Flat) sky.Draw(uniforms);
        models.Begin(uniforms);
        foreach (var (mesh, seen) in solid) models.Draw(mesh, seen.Place, seen.What);
        if (water != null) sea.Draw(uniforms, water, hulls, particles.Rings, particles.Wakes);
        if (clear.Count + fading.Count > 0)
        {
            // Translucent models come after the water so that they blend with it. The models'
            // state is set up again because the sea was drawn with its own shader in between.
            models.Begin(uniforms);
            foreach (var (mesh, seen) in clear) models.DrawClear(mesh, seen.Place, seen.What);
            foreach (var (mesh, seen) in fading) models.DrawFading(mesh, seen.Place, seen.What);
        }
        particles.Draw(uniforms);
    }

    public void Dispose()
    {
        // The noise texture and the sun maps were handed to the painters, so they are released
        // after them. The meshes came from the caller and are left alone.
        finish?.Dispose();
        target?.Dispose();
        particles.Dispose();
        sky.Dispose();
        sea.Dispose();
        models.Dispose();
        maps.Dispose();
        Raylib.UnloadTexture(noise);
    }
}
