/*
 * Common reading view of owned captains and those chosen for builds.
 */
namespace Brinewake.Core.Captains;

public interface ICaptainInfo
{
    string TemplateId { get; }
    int Level { get; }
}
