namespace Zimbler.Level;

/// <summary>Marks a placeholder that <see cref="RowHelper"/> must leave where it hangs.</summary>
public sealed class DoNotOptimise : Component;
