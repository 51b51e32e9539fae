/*
 * Tells listeners of Log.Written how serious a text is.
 */
namespace Brinewake.Engine.Running;

public enum LogKind : byte { Info, Warning, Error }
