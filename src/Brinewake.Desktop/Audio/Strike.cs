namespace Brinewake.Desktop.Audio;

/// <summary>One beginning of a layer's tone.</summary>
readonly record struct Strike(double At, double Loudness, Glide Pitch, double Hold, double Pan);
