namespace Brinewake.Core.Tables;

/// <summary>A record inside a typed row that works something out once it is read.</summary>
interface IAfterRead { void AfterRead(); }
