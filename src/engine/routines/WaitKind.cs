/*
 * Tells apart the kinds of wait, one byte per value.
 */
namespace Engine;

internal enum WaitKind : byte
{
    NextFrame,
    Seconds,
    RealSeconds,
    EndOfFrame,
    Condition,
    Waitable,
    Steps,
    Operation,
}
