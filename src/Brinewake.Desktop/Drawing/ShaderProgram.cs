using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>A shader with the places of its uniforms. What a shader does not use is passed over.</summary>
sealed class ShaderProgram : IDisposable
{
    readonly Dictionary<string, int> places = [];

    /// <summary>Files of content/shaders; the defines switch what a quality level leaves out.</summary>
    public ShaderProgram(string vertex, string fragment, bool lit = false, string[]? defines = null)
    {
        var head = "#version 330\n" + string.Concat((defines ?? []).Select(name => $"#define {name}\n"));
        var light = lit ? Read("common.glsl") : "";
        Shader = Raylib.LoadShaderFromMemory(head + light + Read(vertex), head + light + Read(fragment));
        if (!Raylib.IsShaderValid(Shader)) throw new InvalidDataException($"The shaders {vertex} and {fragment} do not compile here.");
    }

    public Shader Shader { get; }

    static string Read(string file) => File.ReadAllText(Path.Combine(Folders.Content, "shaders", file));

    int PlaceOf(string name)
    {
        ref var place = ref CollectionsMarshal.GetValueRefOrAddDefault(places, name, out var known);
        return known ? place : place = Raylib.GetShaderLocation(Shader, name);
    }

    void Set<T>(string name, T value, ShaderUniformDataType type) where T : unmanaged
    {
        if (PlaceOf(name) is >= 0 and var place) Raylib.SetShaderValue(Shader, place, value, type);
    }

    public void SetCount(string name, int value) => Set(name, value, ShaderUniformDataType.Int);
    public void Set(string name, float value) => Set(name, value, ShaderUniformDataType.Float);
    public void Set(string name, Vector2 value) => Set(name, value, ShaderUniformDataType.Vec2);
    public void Set(string name, Vector3 value) => Set(name, value, ShaderUniformDataType.Vec3);
    public void Set(string name, Vector4 value) => Set(name, value, ShaderUniformDataType.Vec4);

    public unsafe void Set(string name, ReadOnlySpan<Vector4> values)
    {
        if (PlaceOf(name) is not (>= 0 and var place)) return;
        fixed (Vector4* first = values) Raylib.SetShaderValueV(Shader, place, first, ShaderUniformDataType.Vec4, values.Length);
    }

    public void Set(string name, Matrix4x4 value)
    {
        if (PlaceOf(name) is >= 0 and var place) Raylib.SetShaderValueMatrix(Shader, place, Matrix4x4.Transpose(value));
    }

    /// <summary>Only between the begin and the end of a shader mode, and every time.</summary>
    public void Set(string name, Texture2D texture) => Raylib.SetShaderValueTexture(Shader, PlaceOf(name), texture);

    /// <summary>Lets one of a material's further maps reach the shader.</summary>
    public unsafe void Map(string name, ShaderLocationIndex map) => Shader.Locs[(int)map] = PlaceOf(name);

    public void Dispose() => Raylib.UnloadShader(Shader);
}
