namespace Brinewake.Program.Sheets;

sealed class CrewRows() : ItemRows("CrewTemplateList")
{
    /// <summary>
    /// Everybody can fight if he must. So a crew whose guns are lost closes in, and does not flee for minutes with the last one.
    /// </summary>
    const float Least = 2;

    protected override (float Far, float Near) Distances(Row row, float[] ratings) =>
        ratings is [_, var shooting, var boarding, _] ? (0, Math.Max(Least, Closeness(shooting, boarding))) : default;

    public static float Closeness(float shooting, float boarding) => boarding + shooting / 2;
}
