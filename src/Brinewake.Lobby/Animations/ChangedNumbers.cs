namespace Brinewake.Lobby.Animations;

/// <summary>
/// Lets the numbers of its panel flash that an upgrade has changed, except those with a colour of their own, such as the next gains.
/// </summary>
public sealed class ChangedNumbers : Component
{
    Tween? flash;

    public Colour colour;
    public float seconds = 0.9f, growth = 0.45f;

    /// <param name="update">Writes the new numbers.</param>
    public void Show(Action update)
    {
        flash?.Complete();
        var before = Object.FindAll<Text>().Where(text => text.Colour == default).ToDictionary(text => text, text => text.Value);
        update();
        var changed = before.Keys.Where(text => text.Object.InUse && text.Value != before[text]).ToArray();
        flash = Tween(1, 0, seconds, left =>
        {
            foreach (var text in changed)
            {
                text.Colour = left > 0.2f ? colour : default;
                if (!World.Display.ReducedMotion) text.Object.Scale = new(1 + growth * left * left, 1 + growth * left * left, 1);
            }
        });
    }
}
