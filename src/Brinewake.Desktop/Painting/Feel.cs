namespace Brinewake.Desktop.Painting;

/// <summary>How a background reacts to the pointer: it becomes lighter, is filled with a colour, rises like a card, or grows.</summary>
enum Feel { None, Light, Fill, Rise, Grow }
