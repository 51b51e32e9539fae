namespace Brinewake.Engine.Running;

/// <summary>
/// Answers every request on the main thread at the start of the next tick, even in a pause: with the asset, else by calling "missing", else with a
/// placeholder.
/// </summary>
public sealed class Assets(World world)
{
    public Func<string, Type, object?> Load { get; set; } = (key, type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Template<>) ? world.Templates.Find(key, type)
        : type == typeof(Sprite) && world.Templates.Content.HasPicture(key) ? new Sprite(key)
        : null;
    public Dictionary<Type, object> Placeholders { get; } = [];

    public void Get<T>(string key, Action<T> answer, Action? missing = null) where T : class => world.AfterTick(() =>
    {
        var found = (T?)Load(key, typeof(T));
        if (found == null && missing != null)
        {
            missing();
            return;
        }
        if (found == null) world.Log.Error($"No {typeof(T).Name} called '{key}'; a placeholder stands in for it");
        answer(found ?? (T)Placeholders[typeof(T)]);
    });
}
