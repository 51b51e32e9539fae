namespace Brinewake.Desktop.Audio;

/// <summary>Reverberation: several echoes of slightly different lengths, then diffusion.</summary>
static class Reverb
{
    static readonly int[] echoes = [1116, 1188, 1277, 1356, 1422, 1491], smears = [556, 441];

    /// <summary>The right channel gets slightly longer delays for a sense of width.</summary>
    public static void Add(float[] samples, double wet, double size, int longer)
    {
        var room = new float[samples.Length];
        var back = (float)(0.7 + size * 0.25);
        foreach (var echo in echoes) Echo(samples, room, new float[echo + longer], back);
        foreach (var smear in smears) Smear(room, new float[smear + longer]);
        // Bass is removed from the reverberation, since drums and guns would cause a rumble.
        var deep = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            deep += (room[i] - deep) * 0.035f;
            samples[i] += (room[i] - deep) * (float)wet * 0.35f;
        }
    }

    static void Echo(float[] from, float[] to, float[] delay, float back)
    {
        var (at, soft) = (0, 0f);
        for (var i = 0; i < from.Length; i++)
        {
            var heard = delay[at];
            soft = heard * 0.75f + soft * 0.25f;
            delay[at] = from[i] + soft * back;
            if (++at == delay.Length) at = 0;
            to[i] += heard;
        }
    }

    static void Smear(float[] samples, float[] delay)
    {
        var at = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var heard = delay[at];
            var value = samples[i] + heard * 0.5f;
            delay[at] = value;
            samples[i] = heard - value * 0.5f;
            if (++at == delay.Length) at = 0;
        }
    }
}
