namespace Brinewake.Desktop.Audio;

/// <summary>A recording that repeats endlessly. The game sets the target volume; the mixer changes it gradually.</summary>
/// <param name="from">The first sample to play.</param>
sealed class Loop(Recording recording, long from = 0)
{
    short[] piece = [];
    long at = from;
    float left, right;

    public volatile float Left, Right;
    /// <summary>Pauses the loop after it has faded out.</summary>
    public volatile bool Held;
    public volatile bool Ended;

    public long At => at;

    /// <summary>Returns false once the loop has ended.</summary>
    public bool AddTo(Span<float> mix)
    {
        var (isSilent, frames) = (Held || Ended, mix.Length / 2);
        var (toLeft, toRight) = isSilent ? (0, 0) : (Left, Right);
        if (!isSilent || left > 0 || right > 0)
        {
            var channels = recording.Channels;
            if (piece.Length != frames * channels) piece = new short[frames * channels];
            recording.LeftAt = at = recording.Copy(at, piece);
            var (stepLeft, stepRight) = ((toLeft - left) / frames, (toRight - right) / frames);
            for (var i = 0; i < frames; i++)
            {
                mix[i * 2] += piece[i * channels] * (left += stepLeft) / short.MaxValue;
                mix[i * 2 + 1] += piece[(i + 1) * channels - 1] * (right += stepRight) / short.MaxValue;
            }
            (left, right) = (toLeft, toRight);
        }
        return !Ended;
    }
}
