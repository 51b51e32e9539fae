/*
 * Ties a set of device models to the features disabled on them.
 */
namespace Brinewake.Core.Restrictions;

public sealed class RestrictionByDeviceModelTemplate : AbstractTemplate
{
    [Column("device_names")] public string[] deviceNames = [];
    [Column("restrictions")] public AnrRestriction[] restrictions = [];
}
