namespace MirelQuorin.Tests;

/// <summary>One line of the table: the engine compared with a reference. Both are measured in turn, so that a busy machine slows both.</summary>
abstract class Benchmark
{
    public abstract string Name { get; }
    public abstract string Reference { get; }

    /// <summary>The largest allowed ratio to the reference; without a reference, the largest allowed value.</summary>
    public abstract double Limit { get; }

    public virtual string Unit => "ms";
    public virtual int Samples => 101;

    /// <summary>How often each side is measured in its turn; the shortest time counts. More than one where switching sides has a cost of its own.</summary>
    public virtual int RunsPerSample => 1;

    /// <summary>Which of all measured times counts, as a fraction from the shortest. Other programs can only make a frame longer.</summary>
    public virtual double Quantile => .1;

    /// <summary>Builds what is measured; its own cost doesn't count.</summary>
    public virtual void Prepare() { }

    public abstract double MeasureOurs();
    public virtual double MeasureReference() => 1;
}
