namespace Brinewake.Desktop.Painting;

/// <summary>How a ground answers the pointer: its face lightens, it fills with a colour, rises as a card, or grows.</summary>
enum Feel { None, Light, Fill, Rise, Grow }
