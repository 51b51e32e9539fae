/*
 * Tells entries apart by severity; Console sets it by the method called.
 */
namespace Brinewake.Core.Developers.Logging;

public enum ConsoleLogType { Log, Info, Warning, Error }
