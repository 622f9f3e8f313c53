namespace Engine;

/// <summary>A file in memory that throws when it is read far beyond its end. With a damaged JPEG the library would do that for ever.</summary>
sealed class EndingStream(byte[] file) : MemoryStream(file, false)
{
    // The library also reads a little beyond the end of intact files.
    int readsLeft = 1000;

    public override int ReadByte() => Check(base.ReadByte(), -1);

    public override int Read(byte[] buffer, int offset, int count) => Check(base.Read(buffer, offset, count), 0);

    int Check(int read, int end) => read != end || --readsLeft > 0 ? read : throw new EndOfStreamException("it ends too early");
}
