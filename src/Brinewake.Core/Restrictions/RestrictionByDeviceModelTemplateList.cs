/*
 * Answers whether a feature is disabled on the current device, by searching the rows for its
 * model.
 */
namespace Brinewake.Core.Restrictions;

public sealed class RestrictionByDeviceModelTemplateList
    : AbstractTemplateList<RestrictionByDeviceModelTemplateList, RestrictionByDeviceModelTemplate>
{
    public override bool UseOldDeserialization => false;

    public static bool IsRestricted(AnrRestriction restriction)
    {
        var device = Device.Current.Model;
        // A model containing "unknown" is never restricted. Otherwise the whole name must match,
        // ignoring case.
        return !device.Contains("unknown", StringComparison.OrdinalIgnoreCase)
            && Iterator.Any(row => row.restrictions.Contains(restriction) && row.deviceNames.Contains(device, StringComparer.OrdinalIgnoreCase));
    }
}
