namespace Brinewake.Desktop.Drawing;

/// <summary>The lamps, fires and flashes of one picture. If there are too many, the brightest are used.</summary>
sealed class Lamps
{
    static readonly Comparison<Lamp> brightestFirst = (a, b) => b.Weight.CompareTo(a.Weight);
    readonly List<Lamp> lamps = [];
    readonly Vector4[] places = new Vector4[Lamp.Most], colours = new Vector4[Lamp.Most];

    public void Clear() => lamps.Clear();
    public void Add(Lamp lamp) => lamps.Add(lamp);

    public void Gather(List<VisibleObjects.Seen<Light>> lights)
    {
        foreach (var (light, place) in lights)
            if (light.Reach > 0) Add(new Lamp(place.Translation, light.Reach, Atmosphere.Linear(light.Colour) * light.Intensity));
    }

    int Count => Math.Min(lamps.Count, Lamp.Most);

    /// <summary>A bit mask of the lamps that reach an object of this size.</summary>
    public int Near(Vector3 place, float radius)
    {
        var near = 0;
        for (var i = 0; i < Count; i++)
            if (Vector3.DistanceSquared(lamps[i].Place, place) < MathF.Pow(lamps[i].Reach + radius, 2)) near |= 1 << i;
        return near;
    }

    public void Fill(ShaderProgram program)
    {
        if (lamps.Count > Lamp.Most) lamps.Sort(brightestFirst);
        var count = Count;
        program.SetCount("lampsNear", (1 << count) - 1);
        if (count == 0) return;
        for (var i = 0; i < count; i++) (places[i], colours[i]) = (new(lamps[i].Place, lamps[i].Reach), new(lamps[i].Colour, 0));
        program.Set("lampPlaces", places);
        program.Set("lampColours", colours);
    }
}
