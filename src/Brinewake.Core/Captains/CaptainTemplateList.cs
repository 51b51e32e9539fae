/*
 * Tells whether a sailor represents a captain; null and empty ids do not, since empty means "no
 * captain".
 */
namespace Brinewake.Core.Captains;

public sealed class CaptainTemplateList : AbstractTemplateList<CaptainTemplateList, CaptainTemplate>
{
    public static bool IsCaptainUnit(string? crewTemplateId) =>
        !string.IsNullOrEmpty(crewTemplateId) && Iterator.Any(captain => captain.crewTemplateId == crewTemplateId);
}
