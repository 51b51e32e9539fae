namespace Brinewake.Core.ShortEvents;

/// <summary>The name it travels under lacks its last letter.</summary>
public sealed class ShortEventsGetInfoRequest() : ClosedModeRequest<ShortEventsGetInfoResponse>("ShortEventsGetInfoReques");
