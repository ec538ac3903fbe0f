namespace Zimbler.Data;

/// <summary>A stream that changes the bytes on their way to and from a provider. One object serves stream after stream.</summary>
public abstract class Preprocessor : Stream
{
    /// <summary>The stream that every operation acts on.</summary>
    public virtual Stream Data { get; set; } = Null;

    public override bool CanRead => Data.CanRead;

    public override bool CanSeek => Data.CanSeek;

    public override bool CanWrite => Data.CanWrite;

    public override long Length => Data.Length;

    public override long Position
    {
        get => Data.Position;
        set => Data.Position = value;
    }

    public override int Read(byte[] buffer, int offset, int count) => Data.Read(buffer, offset, count);

    public override void Write(byte[] buffer, int offset, int count) => Data.Write(buffer, offset, count);

    public override void Flush() => Data.Flush();

    public override long Seek(long offset, SeekOrigin origin) => Data.Seek(offset, origin);

    public override void SetLength(long value) => Data.SetLength(value);

    protected override void Dispose(bool disposing)
    {
        Data.Dispose();
        base.Dispose(disposing);
    }
}
