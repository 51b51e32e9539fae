/*
 * Keeps the template id and level of an owned captain, and shows them through ICaptainInfo just as
 * CaptainInfo does.
 */
namespace Brinewake.Core.Captains;

/// <summary>A captain the player owns.</summary>
public sealed class CaptainData : AbstractData, ICaptainInfo
{
    public int upgradeLevel;

    public CaptainData() { }
    public CaptainData(string templateId, int upgradeLevel) => (this.templateId, this.upgradeLevel) = (templateId, upgradeLevel);

    public string TemplateId => templateId;
    public int Level => upgradeLevel;

    protected override void InitData() { }
}
