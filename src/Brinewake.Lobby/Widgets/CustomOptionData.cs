namespace Brinewake.Lobby.Widgets;

/// <summary>An entry of a list of choices, and what it stands for.</summary>
public sealed record CustomOptionData<T>(T Data, string text = "", Sprite? image = null);
