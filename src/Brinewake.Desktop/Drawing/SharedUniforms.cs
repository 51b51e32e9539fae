namespace Brinewake.Desktop.Drawing;

/// <summary>Data shared by all shaders of one picture: light, camera view and the scene's two depth maps.</summary>
readonly record struct SharedUniforms(Atmosphere Atmosphere, Eye Eye, Matrix4x4 SunView, Vector4 HeightBox, float Time)
{
    /// <summary>How lights of the scene tint the light of the sky.</summary>
    public Vector3 Tint { get; init; } = Vector3.One;

    public Lamps? Lamps { get; init; }

    public void Fill(ShaderProgram program)
    {
        program.Set("sunDirection", Atmosphere.Sun);
        program.Set("sunColour", Atmosphere.Sunlight * Tint);
        program.Set("skyColour", Atmosphere.Skylight * Tint);
        program.Set("bounceColour", Atmosphere.Bounce * Tint);
        program.Set("eye", Eye.Place);
        program.Set("viewDirection", Eye.Forward);
        program.Set("fog", Atmosphere.Fog);
        program.Set("flatView", Eye.Flat ? 1 : 0);
        program.Set("time", Time);
        program.Set("sunView", SunView);
        program.Set("heightBox", HeightBox);
        Lamps?.Fill(program);
    }
}
