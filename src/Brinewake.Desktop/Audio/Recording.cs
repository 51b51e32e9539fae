using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Audio;

/// <summary>A finished sound: 16-bit samples, the sides in turn when there are two.</summary>
sealed record Recording(short[] Samples, int Channels, double Vary)
{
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
