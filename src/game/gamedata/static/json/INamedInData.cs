namespace Zimbler.Data;

/// <summary>
/// Marks a family whose classes data names with "$type". Some of that text comes from a backend, so it can name no other class.
/// </summary>
public interface INamedInData;
