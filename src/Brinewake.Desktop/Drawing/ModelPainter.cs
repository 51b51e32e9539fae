using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Draws meshes in the colours of their side.</summary>
sealed class ModelPainter : IDisposable
{
    static readonly Vector2 plainLook = new(1, 0);

    readonly ShaderProgram lit, depth, fadingDepth;
    Material material, depthMaterial;
    Lamps? lamps;
    int lampsNear;

    public ModelPainter(Quality quality, SunMaps maps)
    {
        lit = quality.Plain ? new("plain.vs", "plain.fs", lit: true, quality.Defines) : new("model.vs", "model.fs", lit: true, quality.Defines);
        depth = new("model.vs", "depth.fs");
        fadingDepth = new("model.vs", "depth.fs", lit: true, ["FADING"]);
        (material, depthMaterial) = (Raylib.LoadMaterialDefault(), Raylib.LoadMaterialDefault());
        material.Shader = lit.Shader;
        SetMap(MaterialMapIndex.Metalness, maps.Shadows);
        if (maps.Heights is { } heights) SetMap(MaterialMapIndex.Normal, heights);
    }

    unsafe void SetMap(MaterialMapIndex map, Texture2D texture) => material.Maps[(int)map].Texture = texture;
    unsafe void SetColour(Colour colour) => material.Maps[0].Color = new(colour.R, colour.G, colour.B, (byte)255);

    public void Begin(SharedUniforms uniforms)
    {
        uniforms.Fill(lit);
        (lamps, lampsNear) = (uniforms.Lamps, -1);
        lit.Set("look", plainLook);
        lit.Set("opacity", 1);
    }

    public void Draw(MeshOnCard mesh, Matrix4x4 place, Colour side)
    {
        SetColour(side == Colour.White ? mesh.Side : side);
        SetLamps(mesh, place);
        Draw(mesh, material, place);
    }

    /// <summary>Tells the shader which lamps reach the mesh. For most there are none, which saves work for every pixel.</summary>
    void SetLamps(MeshOnCard mesh, in Matrix4x4 place)
    {
        var near = lamps?.Near(place.Translation, mesh.RadiusAt(place)) ?? 0;
        if (near != lampsNear) lit.SetCount("lampsNear", lampsNear = near);
    }

    /// <param name="dissolved">The missing share of the model. Its shadow fades with it.</param>
    public void DrawDepth(MeshOnCard mesh, Matrix4x4 place, float dissolved = 0)
    {
        if (dissolved > 0) fadingDepth.Set("dissolved", dissolved);
        depthMaterial.Shader = (dissolved > 0 ? fadingDepth : depth).Shader;
        Draw(mesh, depthMaterial, place);
    }

    /// <summary>Draws a translucent mesh without writing depth, so that it does not hide what is drawn later.</summary>
    public void DrawClear(MeshOnCard mesh, Matrix4x4 place, Model model)
    {
        Rlgl.DisableDepthMask();
        lit.Set("opacity", OpacityOf(mesh, model));
        Draw(mesh, place, model);
        lit.Set("opacity", 1);
        Rlgl.EnableDepthMask();
    }

    /// <summary>Draws a model that is partly dissolved. Its depth comes first, so that only its front is seen, and not all of its layers.</summary>
    public void DrawFading(MeshOnCard mesh, Matrix4x4 place, Model model)
    {
        Rlgl.ColorMask(false, false, false, false);
        Draw(mesh, place, model);
        Rlgl.ColorMask(true, true, true, true);
        lit.Set("opacity", OpacityOf(mesh, model) * (1 - Look.Of(model).Dissolved));
        Draw(mesh, place, model);
        lit.Set("opacity", 1);
    }

    public static float OpacityOf(MeshOnCard mesh, Model model) => mesh.Opacity * model.Colour.A / 255;

    /// <summary>Draws a mesh with the appearance that the game has set for the model.</summary>
    public void Draw(MeshOnCard mesh, Matrix4x4 place, Model model)
    {
        if (model.Values.Count == 0)
        {
            Draw(mesh, place, model.Colour);
            return;
        }
        var look = Look.Of(model);
        if (look.Gone) return;
        lit.Set("look", new Vector2(look.Brightness, look.Flash));
        Draw(mesh, place, model.Colour);
        lit.Set("look", plainLook);
    }

    static void Draw(MeshOnCard mesh, Material material, Matrix4x4 place)
    {
        // Mirroring reverses the order of a face's corners.
        var mirrored = place.GetDeterminant() < 0;
        if (mirrored) Rlgl.SetCullFace(0);
        Raylib.DrawMesh(mesh.Mesh, material, Matrix4x4.Transpose(place));
        if (mirrored) Rlgl.SetCullFace(1);
    }

    public unsafe void Dispose()
    {
        // raylib's own function would also delete the shared textures.
        Raylib.MemFree(material.Maps);
        Raylib.MemFree(depthMaterial.Maps);
        lit.Dispose();
        depth.Dispose();
        fadingDepth.Dispose();
    }
}
