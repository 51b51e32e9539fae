/*
 * Exposes a captain's template id and level without tying readers to a concrete class.
 */
namespace Brinewake.Profile.Ships;

public interface ICaptainInfo
{
    string TemplateId { get; }
    int Level { get; }
}
