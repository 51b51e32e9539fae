namespace Brinewake.Lobby.Widgets;

/// <summary>An entry in a list of choices, with the value that it stands for.</summary>
public sealed record CustomOptionData<T>(T Data, string text = "", Sprite? image = null);
