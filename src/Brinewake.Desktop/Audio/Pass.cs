namespace Brinewake.Desktop.Audio;

/// <summary>Which tones a filter lets through.</summary>
enum Pass { All, Low, High, Band }
