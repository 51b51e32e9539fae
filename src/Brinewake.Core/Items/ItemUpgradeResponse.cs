/*
 * Reports a successful upgrade by its type, without fields of its own.
 */
namespace Brinewake.Core.Items;

public sealed class ItemUpgradeResponse : BaseResponse;
