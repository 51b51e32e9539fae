namespace Brinewake.Core.Items;

/// <summary>A single thing owned by a player: its own id, and the id of the table row it was created from.</summary>
public abstract class AbstractData
{
    public string id = "", templateId = "";

    /// <summary>Fills the record from its template.</summary>
    public void Init() => InitData();
    protected abstract void InitData();

    public static int Value(int min, int max, int percent) => min + (max - min) * percent / 100;
    public static float Value(float min, float max, int percent) => (max - min) * percent / 100 + min;
}
