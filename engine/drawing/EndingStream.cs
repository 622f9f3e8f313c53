namespace Engine;

/// <summary>A file in memory that can't be read beyond its end for ever, as the library would do with a damaged JPEG.</summary>
sealed class EndingStream(byte[] file) : MemoryStream(file, false)
{
    // It peeks a little beyond the end of good files, too.
    int patience = 1000;

    public override int ReadByte() => Check(base.ReadByte(), -1);

    public override int Read(byte[] buffer, int offset, int count) => Check(base.Read(buffer, offset, count), 0);

    int Check(int read, int end) => read != end || --patience > 0 ? read : throw new EndOfStreamException("it ends too early");
}
