/*
 * Answers an item upgrade with nothing beyond what BaseResponse holds.
 */
namespace Brinewake.Server.Rules.Items;

public sealed class ItemUpgradeResponse : BaseResponse;
