namespace Brinewake.Desktop.Audio;

/// <summary>Reverberation: several echoes of slightly different lengths, then diffusion.</summary>
static class Reverb
{
    static readonly int[] echoes = [1116, 1188, 1277, 1356, 1422, 1491], smears = [556, 441];

    /// <summary>The right channel gets slightly longer delays for a sense of width.</summary>
    public static void Add(float[] samples, double wet, double size, int longer)
    {
        var back = (float)(0.7 + size * 0.25);
        var (walls, corners) = (Array.ConvertAll(echoes, echo => new Delay(echo + longer)), Array.ConvertAll(smears, smear => new Delay(smear + longer)));
        // Bass is removed from the reverberation, since drums and guns would cause a rumble.
        var deep = 0f;
        foreach (ref var sample in samples.AsSpan())
        {
            var room = 0f;
            foreach (var wall in walls) room += wall.Echo(sample, back);
            foreach (var corner in corners) room = corner.Smear(room);
            deep += (room - deep) * 0.035f;
            sample += (room - deep) * (float)wet * 0.35f;
        }
    }

    sealed class Delay(int length)
    {
        readonly float[] kept = new float[length];
        int at;
        float soft;

        public float Echo(float sample, float back)
        {
            var heard = kept[at];
            soft = heard * 0.75f + soft * 0.25f;
            Keep(sample + soft * back);
            return heard;
        }

        public float Smear(float sample)
        {
            var heard = kept[at];
            var value = sample + heard * 0.5f;
            Keep(value);
            return heard - value * 0.5f;
        }

        void Keep(float value)
        {
            kept[at] = value;
            if (++at == kept.Length) at = 0;
        }
    }
}
