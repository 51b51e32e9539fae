namespace Brinewake.Lobby.Widgets;

/// <summary>Shows how many fragments the player has for the next level of something.</summary>
static class PartsBar
{
    /// <param name="needed">0 after the last level, or if the next one needs none: the bar is then full, but not highlighted.</param>
    public static void ShowParts(this Bar bar, Text progress, string templateId, int needed)
    {
        var held = UserProfile.Instance.itemFragments.GetCount(templateId);
        progress.Value = needed > 0 ? $"{held} / {needed}" : "";
        bar.Value = needed > 0 ? (float)held / needed : 1;
        bar.Rect.Paint = needed > 0 && held >= needed ? "bar.ready" : "bar";
    }
}
