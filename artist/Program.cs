namespace MirelQuorin.Artist;

static class Program
{
    static int Main(string[] args)
    {
        Console.WriteLine("artist");
        return 0;
    }
}
