namespace Brinewake.Desktop.Drawing;

/// <summary>What all shaders of one picture share: the light, the eye and the two maps of the scene.</summary>
readonly record struct Air(Mood Mood, Eye Eye, Matrix4x4 SunView, Vector4 HeightBox, float Time)
{
    /// <summary>How a light of the scene changes the hour's own.</summary>
    public Vector3 Tint { get; init; } = Vector3.One;

    public Lamps? Lamps { get; init; }

    public void Fill(ShaderProgram program)
    {
        program.Set("sunDirection", Mood.Sun);
        program.Set("sunColour", Mood.Sunlight * Tint);
        program.Set("skyColour", Mood.Skylight * Tint);
        program.Set("bounceColour", Mood.Bounce * Tint);
        program.Set("eye", Eye.Place);
        program.Set("viewDirection", Eye.Forward);
        program.Set("fog", Mood.Fog);
        program.Set("flatView", Eye.Flat ? 1 : 0);
        program.Set("time", Time);
        program.Set("sunView", SunView);
        program.Set("heightBox", HeightBox);
        Lamps?.Fill(program);
    }
}
