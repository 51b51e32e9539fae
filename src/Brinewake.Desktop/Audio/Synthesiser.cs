/*
 * Renders every take of a recipe as floating-point sides and packs them into one 16-bit recording.
 * Render calls Perform once per take, and Press then scales all takes together. Perform adds each
 * layer to shared side buffers, as a nested recipe, a loop-long bed or separate strikes, and only
 * then applies reverberation, centring and squeezing. In a loop, the buffers begin with a lead
 * that is cut off at the end, so positions in the loop are offset by it.
 */
namespace Brinewake.Desktop.Audio;

/// <summary>
/// Turns recipes into recordings. The end of a loop, with its reverberation, is mixed into the beginning, so that it repeats without a click.
/// </summary>
static class Synthesiser
{
    public const int Rate = 44100;
    /// <summary>Increase this when existing recipes would sound different, since recordings are kept on disk.</summary>
    public const byte Edition = 2;
    /// <summary>The number of samples between updates of pitch, filter and tremolo.</summary>
    public const int Grain = 16;
    /// <summary>Seconds of the loop's end that are played before its beginning to fill the reverberation.</summary>
    const double LeadSeconds = 4;

    public static int LengthOf(Recipe recipe) => (int)Math.Round(recipe.Seconds * Rate);

    public static Recording Render(Recipe recipe)
    {
        var takes = new float[recipe.Takes][][];
        for (var take = 0; take < takes.Length; take++) takes[take] = Perform(recipe, take);
        return Press(recipe, takes);
    }

    static float[][] Perform(Recipe recipe, int take)
    {
        // A loop of 10 s has 441000 samples after a lead of 176400. Shorter loops than LeadSeconds
        // use their whole length as lead, and sounds that don't repeat have none.
        var length = LengthOf(recipe);
        var lead = recipe.Loop ? Math.Min(length, (int)(LeadSeconds * Rate)) : 0;
        var sides = new float[recipe.Stereo ? 2 : 1][];
        for (var side = 0; side < sides.Length; side++) sides[side] = new float[lead + length];
        // The name and the take alone determine the seed, so the same recipe gives the same random
        // choices on each run.
        var seed = recipe.Name.Aggregate(2166136261u + (uint)take, (hash, letter) => (hash ^ letter) * 16777619);
        foreach (var written in recipe.Layers)
        {
            // The seed advances once per layer, however many numbers the layer draws, so a change
            // within one layer leaves the randomness of the others alone.
            var dice = new Dice(seed = seed * 1664525 + 1013904223);
            var layer = take == 0 ? written : written.Differently(dice);
            // A nested recipe skips Press, so its Peak, Takes and Vary have no effect here. Adding
            // 1 avoids take 0, so that its layers are varied for each strike.
            if (layer.Sound is { } sound)
                foreach (var strike in layer.Strikes(dice)) AddSound(Perform(sound, (int)(dice.Next() >> 8) + 1), layer, strike, sides, lead);
            else if (recipe.Loop && layer.Hold >= recipe.Seconds) AddBed(layer, sides, lead, dice.Next());
            else
                foreach (var strike in layer.Strikes(dice)) AddStrike(layer, strike, sides, lead, new Dice(dice.Next()));
        }
        for (var side = 0; side < sides.Length; side++)
        {
            // Copies the last samples of the loop into the lead; without a lead the span is empty.
            // The lead may be cut off only after Reverb and Centre, which carry its sound over
            // into the loop's beginning.
            sides[side].AsSpan(length).CopyTo(sides[side]);
            if (recipe.Reverb.Wet > 0) Reverb.Add(sides[side], recipe.Reverb.Wet, recipe.Reverb.Size, side * 23);
            Centre(sides[side]);
            sides[side] = sides[side][lead..];
        }
        Squeeze(sides, recipe.Squeeze);
        return sides;
    }

    static void AddStrike(Layer layer, Strike strike, float[][] sides, int lead, Dice noise)
    {
        var envelope = new Envelope(layer.Attack, strike.Hold, layer.Decay);
        var (end, at) = (sides[0].Length, lead + (int)(strike.At * Rate));
        // A loop keeps the whole envelope, because its tail wraps round. Otherwise the tail is cut
        // at the end of the buffer.
        var count = lead > 0 ? envelope.Length : Math.Min(envelope.Length, end - at);
        var grains = envelope.Length / Grain;
        var voice = layer.Wave == Wave.Voice ? new HumanVoice(layer.Says, (int)((layer.Attack + strike.Hold + layer.Decay / 3) * Rate), noise) : null;
        var (tone, filter) = (new Oscillator(layer.Wave, voice), new Filter(layer.Pass, layer.Sharp));
        var (pitch, pitchStep, cut, cutStep) = (strike.Pitch.From, strike.Pitch.Step(grains), layer.Cut.From, layer.Cut.Step(grains));
        var (left, right) = Sides(strike.Pan, strike.Loudness * layer.Gain, sides.Length);
        Span<double> grain = stackalloc double[Grain];
        for (var from = 0; from < count; from += Grain, (pitch, cut) = (pitch * pitchStep, cut * cutStep))
        {
            var piece = grain[..Math.Min(Grain, count - from)];
            if (layer.Wave == Wave.Noise) noise.Fill(piece);
            else tone.Fill(piece, pitch * (1 + layer.Vibrato.Depth * Math.Sin(Math.Tau * layer.Vibrato.Rate * from / Rate)));
            if (layer.Pass != Pass.All)
            {
                // A constant cut needs tuning only once.
                if (from == 0 || cutStep != 1) filter.Tune(cut);
                filter.Run(piece);
            }
            envelope.Shape(piece);
            // Driving after the envelope distorts the loud part of a strike more than its quiet
            // tail.
            if (layer.Drive > 0) Drive(piece, layer.Drive);
            var swell = Tremolo(layer, from);
            Add(piece, sides[0], at, lead, swell * left);
            if (sides.Length == 2) Add(piece, sides[1], at, lead, swell * right);
            // In the 10 s loop, a strike at 9.5 s starts at 595350 and reaches the end, 617400,
            // within a grain. Add puts 2 samples before the end and 14 from the lead on, and the
            // next grain starts at lead + 14.
            if ((at += piece.Length) >= end) at -= end - lead;
        }
    }

    static void AddSound(float[][] sound, Layer layer, Strike strike, float[][] sides, int lead)
    {
        // Dividing by the peak makes the layer's gain independent of how loud the nested recipe
        // came out.
        var (left, right) = Sides(strike.Pan, strike.Loudness * layer.Gain / Loudest(sound), sides.Length);
        for (var side = 0; side < sides.Length; side++)
        {
            var (to, at, gain) = (sides[side], lead + (int)(strike.At * Rate), (float)(side == 0 ? left : right));
            // A mono sound feeds both sides; in a mono recipe only the first side of a stereo
            // sound is used.
            foreach (var sample in sound[Math.Min(side, sound.Length - 1)])
            {
                if (at >= to.Length && lead == 0) break;
                if (at >= to.Length) at -= to.Length - lead;
                to[at++] += sample * gain;
            }
        }
    }

    /// <summary>
    /// Bends the wave but keeps 1 at 1. With a drive of 2, a value of 0.5 becomes tanh(1) /
    /// tanh(2), about 0.79.
    /// </summary>
    static void Drive(Span<double> piece, double drive)
    {
        var loudest = Math.Tanh(drive);
        foreach (ref var value in piece) value = Math.Tanh(value * drive) / loudest;
    }

    /// <summary>What goes beyond the end of a loop is heard at its beginning.</summary>
    static void Add(ReadOnlySpan<double> piece, float[] side, int at, int lead, double gain)
    {
        var room = side.AsSpan(at);
        if (room.Length >= piece.Length)
        {
            for (var i = 0; i < piece.Length; i++) room[i] += (float)(piece[i] * gain);
            return;
        }
        for (var i = 0; i < piece.Length; i++)
            if (i < room.Length) room[i] += (float)(piece[i] * gain);
            else side[lead + i - room.Length] += (float)(piece[i] * gain);
    }

    /// <summary>Wind or waves that last for a whole loop. The noise depends only on the position, so that the end matches the beginning.</summary>
    static void AddBed(Layer layer, float[][] sides, int lead, uint seed)
    {
        const int warmUp = 8192;
        var length = sides[0].Length - lead;
        var filter = new Filter(layer.Pass, layer.Sharp);
        filter.Tune(layer.Cut.From);
        var (left, right) = Sides(layer.Pan, layer.Gain, sides.Length);
        var swell = 1.0;
        // The warm-up runs the filter over the loop's last samples and discards the result, so
        // that the filter enters sample 0 in the state it has at the end. Position -1 reads the
        // noise of length - 1.
        for (var i = -warmUp; i < length; i++)
        {
            if (i % Grain == 0) swell = Tremolo(layer, i);
            var value = NoiseAt((uint)((i + length) % length), seed);
            if (layer.Pass != Pass.All) filter.Run(new(ref value));
            if (i < 0) continue;
            sides[0][lead + i] += (float)(value * swell * left);
            if (sides.Length == 2) sides[1][lead + i] += (float)(value * swell * right);
        }
    }

    /// <summary>
    /// Hashes the position instead of advancing a generator, so the same place and seed give the
    /// same value, from about -1 to 1.
    /// </summary>
    static double NoiseAt(uint place, uint seed)
    {
        var mixed = place * 2654435761u + seed;
        mixed = (mixed ^ mixed >> 16) * 0x85ebca6b;
        mixed = (mixed ^ mixed >> 13) * 0xc2b2ae35;
        return (int)(mixed ^ mixed >> 16) / (double)int.MaxValue;
    }

    /// <summary>
    /// Starts at the softest point: a depth of 0.4 swings from 0.6 up to 1 and back.
    /// </summary>
    static double Tremolo(Layer layer, int sample) =>
        layer.Tremolo.Depth == 0 ? 1 : 1 - layer.Tremolo.Depth * (0.5 + 0.5 * Math.Cos(Math.Tau * layer.Tremolo.Rate * sample / Rate));

    /// <summary>
    /// Keeps the summed power of both sides the same wherever the sound is. The pan must lie
    /// between -1 and 1, or a root is not a number.
    /// </summary>
    static (double Left, double Right) Sides(double pan, double gain, int channels) =>
        channels == 1 ? (gain, 0) : (gain * Math.Sqrt(1 - pan), gain * Math.Sqrt(1 + pan));

    /// <summary>Removes the constant offset, which would only reduce the possible volume.</summary>
    static void Centre(float[] samples)
    {
        var (before, kept) = (0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            // Passes changes on and lets a constant die away: an offset of 0.2 is down to about
            // 0.07 after 400 samples.
            kept = samples[i] - before + 0.9975f * kept;
            (before, samples[i]) = (samples[i], kept);
        }
    }

    static void Squeeze(float[][] sides, double squeeze)
    {
        if (squeeze <= 0) return;
        // One peak for both sides preserves their balance. The peak itself stays, while quieter
        // samples are raised: with a squeeze of 2, half the peak becomes about 0.79 of it.
        var loudest = Loudest(sides);
        foreach (var side in sides)
            for (var i = 0; i < side.Length; i++)
                side[i] = loudest * MathF.Tanh(side[i] / loudest * (float)squeeze) / MathF.Tanh((float)squeeze);
    }

    static float Loudest(float[][] sides)
    {
        // Not zero, because callers divide by the result even when the sound is silent.
        var loudest = 1e-9f;
        foreach (var side in sides)
            foreach (var sample in side) loudest = Math.Max(loudest, Math.Abs(sample));
        return loudest;
    }

    /// <summary>All takes get the same energy, so that none stands out. The highest peak of all decides how loud they can be.</summary>
    static Recording Press(Recipe recipe, float[][][] takes)
    {
        var (length, channels) = (takes[0][0].Length, takes[0].Length);
        var gains = Array.ConvertAll(takes, take => takes.Length == 1 ? 1 : 1 / MathF.Sqrt(take.Sum(side => side.Sum(sample => sample * sample)) + 1e-9f));
        // Peak is in decibels below full scale: at -6 the highest sample of all takes becomes
        // about 16422.
        var level = (float)(Math.Pow(10, recipe.Peak / 20) / takes.Zip(gains, (take, gain) => Loudest(take) * gain).Max() * short.MaxValue);
        // Sounds that don't repeat fade out over at most 882 samples, or 20 ms, to end without a
        // click. A loop's fade of 0 is never divided by, since i stays below length.
        var fade = recipe.Loop ? 0 : Math.Min(length / 4, Rate / 50);
        var samples = new short[length * channels * takes.Length];
        var at = 0;
        for (var take = 0; take < takes.Length; take++)
            for (var i = 0; i < length; i++)
            {
                var gain = level * gains[take] * (i > length - fade ? (length - i) / (float)fade : 1);
                // Sides are interleaved and takes follow one another, so a take starts at take *
                // length * channels.
                foreach (var side in takes[take]) samples[at++] = (short)MathF.Round(side[i] * gain);
            }
        return new(samples, channels, recipe.Vary) { Takes = takes.Length };
    }
}
