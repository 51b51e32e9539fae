namespace Brinewake.Core.Items;

/// <summary>What a player owns one of: its own id, and the row of the design tables it was made from.</summary>
public abstract class AbstractData
{
    public string id = "", templateId = "";

    /// <summary>Fills the record from its template.</summary>
    public void Init() => InitData();
    protected abstract void InitData();

    public static int Value(int min, int max, int percent) => min + (max - min) * percent / 100;
    public static float Value(float min, float max, int percent) => (max - min) * percent / 100 + min;
}
