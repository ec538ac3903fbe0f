namespace Engine;

/// <summary>Ends the reading of a field whose file is known to be missing, without another line in the log.</summary>
internal sealed class AlreadyToldException : Exception;
