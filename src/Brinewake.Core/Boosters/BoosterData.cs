/*
 * Counts the boosters of one template. Ask CanBeUsed before Use, which lowers the count at once,
 * even from 0.
 */
namespace Brinewake.Core.Boosters;

public sealed class BoosterData
{
    public string templateId = "";
    public int count;

    public BoosterData() { }
    public BoosterData(string templateId, int count) => (this.templateId, this.count) = (templateId, count);

    public bool CanBeUsed() => count > 0;
    public void Use() => count--;
    public void Add(int more) => count += more;
}
