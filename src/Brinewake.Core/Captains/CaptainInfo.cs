/*
 * Pairs a template id with a level in readonly fields, readable through ICaptainInfo like an owned
 * captain.
 */
namespace Brinewake.Core.Captains;

/// <summary>A captain chosen for a build.</summary>
public sealed class CaptainInfo(string templateId, int level) : ICaptainInfo
{
    public readonly string templateId = templateId;
    public readonly int level = level;

    public string TemplateId => templateId;
    public int Level => level;
}
