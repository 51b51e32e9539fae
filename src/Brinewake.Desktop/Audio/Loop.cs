namespace Brinewake.Desktop.Audio;

/// <summary>A recording that goes round and round. The game sets what it wishes; the mixer glides there.</summary>
sealed class Loop(Recording recording)
{
    int at;
    float left, right;

    public volatile float Left, Right;
    /// <summary>It stands still as soon as it has faded out.</summary>
    public volatile bool Held;
    public volatile bool Ended;

    /// <summary>False once nothing of it will be heard any more.</summary>
    public bool AddTo(Span<float> mix)
    {
        var (isSilent, frames) = (Held || Ended, mix.Length / 2);
        var (toLeft, toRight) = isSilent ? (0, 0) : (Left, Right);
        if (!isSilent || left > 0 || right > 0)
        {
            var (samples, channels) = (recording.Samples, recording.Channels);
            var (stepLeft, stepRight) = ((toLeft - left) / frames, (toRight - right) / frames);
            for (var i = 0; i < mix.Length; i += 2)
            {
                mix[i] += samples[at] * (left += stepLeft) / short.MaxValue;
                mix[i + 1] += samples[at + channels - 1] * (right += stepRight) / short.MaxValue;
                if ((at += channels) >= samples.Length) at = 0;
            }
            (left, right) = (toLeft, toRight);
        }
        return !Ended;
    }
}
