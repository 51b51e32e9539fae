/*
 * Holds one log entry, compared by its values and not by reference.
 */
namespace Brinewake.Core.Developers.Logging;

public sealed record ConsoleLog(DateTime Date, ConsoleLogType LogType, string Text, ConsoleChannelType Channel);
