using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;
using Raylib_cs;

namespace Brinewake.Desktop.Audio;

/// <summary>A finished sound in 16-bit samples, interleaved if it is stereo.</summary>
sealed record Recording(short[] Samples, int Channels, double Vary)
{
    /// <summary>If set, the samples are read from this file, since all sounds together would need too much memory.</summary>
    public SafeFileHandle? File { get; init; }

    /// <summary>The number of equally long versions that the samples contain.</summary>
    public int Takes { get; init; } = 1;

    /// <summary>Where the loop was last heard, so that the harbour's music continues after a battle.</summary>
    public long LeftAt { get; set; }

    public long Length => File == null ? Samples.Length : RandomAccess.GetLength(File) / sizeof(short);

    /// <summary>Copies samples from a position, starting again at the end, and returns the next position.</summary>
    public long Copy(long from, Span<short> piece)
    {
        for (var length = Length; piece.Length > 0 && length > 0; from %= length)
        {
            var part = piece[..(int)Math.Min(piece.Length, length - from)];
            if (File == null) Samples.AsSpan((int)from, part.Length).CopyTo(part);
            else Read(File, part, from);
            from += part.Length;
            piece = piece[part.Length..];
        }
        return from;
    }

    /// <summary>If the disk fails, nothing is heard.</summary>
    static void Read(SafeFileHandle file, Span<short> part, long from)
    {
        try { RandomAccess.Read(file, MemoryMarshal.AsBytes(part), from * sizeof(short)); }
        catch (IOException) { part.Clear(); }
    }

    /// <summary>Reads everything once, so that the system has it ready when the first shot is fired.</summary>
    public void ReadAhead()
    {
        var piece = new short[1 << 15];
        for (var at = 0L; at < Length; at += piece.Length) Copy(at, piece);
    }

    /// <summary>One of the versions, in memory.</summary>
    public Recording Take(int number)
    {
        var samples = new short[Length / Takes];
        Copy(samples.Length * number, samples);
        return new(samples, Channels, Vary);
    }

    /// <summary>Reads a sound file placed in the content folder, which replaces the recipe of that name.</summary>
    public static unsafe Recording? Read(string folder, string name)
    {
        if (SoundFiles.Find(folder, name) is not { } file) return null;
        // On Windows, raylib cannot open files whose path contains non-ASCII letters.
        var wave = Raylib.LoadWaveFromMemory(Path.GetExtension(file), System.IO.File.ReadAllBytes(file));
        Raylib.WaveFormat(ref wave, Synthesiser.Rate, 16, 2);
        var samples = new ReadOnlySpan<short>(wave.Data, (int)wave.SampleCount * 2).ToArray();
        Raylib.UnloadWave(wave);
        return samples.Length == 0 ? null : new(samples, 2, Vary: 0);
    }

    public byte[] ToWav()
    {
        var bytes = Samples.Length * 2;
        using var memory = new MemoryStream(44 + bytes);
        using var writer = new BinaryWriter(memory);
        writer.Write("RIFF"u8);
        writer.Write(36 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)Channels);
        writer.Write(Synthesiser.Rate);
        writer.Write(Synthesiser.Rate * Channels * 2);
        writer.Write((short)(Channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        writer.Write(MemoryMarshal.AsBytes(Samples.AsSpan()));
        return memory.GetBuffer();
    }
}
