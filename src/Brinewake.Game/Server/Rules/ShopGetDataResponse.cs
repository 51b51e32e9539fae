namespace Brinewake.Server.Rules;

/// <summary>What the shop last offered.</summary>
public sealed class ShopGetDataResponse : BaseResponse;
