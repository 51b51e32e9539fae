namespace Brinewake.Battle.Hud;

/// <summary>Lines for developers, each under its own name.</summary>
public sealed class BattleUIDebugInfoPanel : Component
{
    public required Text text;
    readonly OrderedDictionary<string, string> lines = [];

    public void Show(string marker, string info)
    {
        if (lines.GetValueOrDefault(marker) == info) return;
        lines[marker] = info;
        Write();
    }

    public void Remove(string marker)
    {
        if (lines.Remove(marker)) Write();
    }

    void Write() => text.Value = string.Join('\n', lines.Select(line => $"{line.Key}: {line.Value}"));
}
