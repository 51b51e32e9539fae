namespace Brinewake.Desktop.Audio;

/// <summary>One occurrence of a layer's tone.</summary>
readonly record struct Strike(double At, double Loudness, Glide Pitch, double Hold, double Pan);
