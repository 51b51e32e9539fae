namespace Brinewake.Desktop.Audio;

/// <summary>The frequencies that a filter lets through.</summary>
enum Pass { All, Low, High, Band }
