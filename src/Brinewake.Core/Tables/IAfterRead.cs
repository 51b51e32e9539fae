namespace Brinewake.Core.Tables;

/// <summary>A record inside a typed row that needs a further step after reading.</summary>
interface IAfterRead { void AfterRead(); }
