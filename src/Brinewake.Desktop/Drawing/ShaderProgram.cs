/*
 * Builds a shader from text files and sets its uniforms by name. The public Set methods choose the
 * uniform type from the type of the value and look up the location through PlaceOf, which asks
 * raylib once per name.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>A shader with the locations of its uniforms. Uniforms that it does not use are ignored.</summary>
sealed class ShaderProgram : IDisposable
{
    /// <summary>
    /// Also keeps the -1 of names that the shader does not use, so that these are not looked up
    /// again.
    /// </summary>
    readonly Dictionary<string, int> places = [];

    /// <summary>Loads files from content/shaders. The defines enable features of the quality level.</summary>
    public ShaderProgram(string vertex, string fragment, bool lit = false, string[]? defines = null)
    {
        // GLSL wants the version first. The defines follow it directly, so that the common code
        // can depend on them too.
        var head = "#version 330\n" + string.Concat((defines ?? []).Select(name => $"#define {name}\n"));
        var light = lit ? Read("common.glsl") : "";
        Shader = Raylib.LoadShaderFromMemory(head + light + Read(vertex), head + light + Read(fragment));
        if (!Raylib.IsShaderValid(Shader)) throw new InvalidDataException($"The shaders {vertex} and {fragment} do not compile here.");
    }

    /// <summary>
    /// A struct, but its Locs is a pointer, so what Map writes there also reaches copies such as
    /// the one in a material.
    /// </summary>
    public Shader Shader { get; }

    static string Read(string file) => File.ReadAllText(Path.Combine(Folders.Content, "shaders", file));

    int PlaceOf(string name)
    {
        // The reference points into the dictionary, so nothing may be added to it before the
        // location is stored.
        ref var place = ref CollectionsMarshal.GetValueRefOrAddDefault(places, name, out var known);
        return known ? place : place = Raylib.GetShaderLocation(Shader, name);
    }

    void Set<T>(string name, T value, ShaderUniformDataType type) where T : unmanaged
    {
        if (PlaceOf(name) is >= 0 and var place) Raylib.SetShaderValue(Shader, place, value, type);
    }

    /// <summary>
    /// Has its own name because an int given to Set would turn into a float and be sent as one.
    /// </summary>
    public void SetCount(string name, int value) => Set(name, value, ShaderUniformDataType.Int);
    public void Set(string name, float value) => Set(name, value, ShaderUniformDataType.Float);
    public void Set(string name, Vector2 value) => Set(name, value, ShaderUniformDataType.Vec2);
    public void Set(string name, Vector3 value) => Set(name, value, ShaderUniformDataType.Vec3);
    public void Set(string name, Vector4 value) => Set(name, value, ShaderUniformDataType.Vec4);

    public void Set(string name, ReadOnlySpan<float> values) => Set(name, values, ShaderUniformDataType.Float);
    public void Set(string name, ReadOnlySpan<Vector4> values) => Set(name, values, ShaderUniformDataType.Vec4);

    unsafe void Set<T>(string name, ReadOnlySpan<T> values, ShaderUniformDataType type) where T : unmanaged
    {
        if (PlaceOf(name) is not (>= 0 and var place)) return;
        // The type describes one element, and the length tells how many follow. The memory is
        // pinned only during the call.
        fixed (T* first = values) Raylib.SetShaderValueV(Shader, place, first, type, values.Length);
    }

    public void Set(string name, Matrix4x4 value)
    {
        // System.Numerics has the translation in the last row, raylib in the last column.
        if (PlaceOf(name) is >= 0 and var place) Raylib.SetShaderValueMatrix(Shader, place, Matrix4x4.Transpose(value));
    }

    /// <summary>Must be called between the beginning and end of a shader mode, every time.</summary>
    public void Set(string name, Texture2D texture) => Raylib.SetShaderValueTexture(Shader, PlaceOf(name), texture);

    /// <summary>Makes an additional texture of a material available to the shader.</summary>
    public unsafe void Map(string name, ShaderLocationIndex map) => Shader.Locs[(int)map] = PlaceOf(name);

    public void Dispose() => Raylib.UnloadShader(Shader);
}
