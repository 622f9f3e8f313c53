namespace MirelQuorin.Tests;

/// <summary>One line of the table: how ours does beside a reference. Measured in turn, so that a busy machine troubles both.</summary>
abstract class Row
{
    public abstract string Name { get; }
    public abstract string Reference { get; }

    /// <summary>How much of the reference ours may take. With no reference to measure: how much at all.</summary>
    public abstract double Most { get; }

    public virtual string Unit => "ms";
    public virtual int Turns => 101;

    /// <summary>How often each side is measured in its turn; the shortest counts. More than one where changing sides costs something itself.</summary>
    public virtual int Rounds => 1;

    /// <summary>The time that counts, as a place among all, the shortest first. Other programs only ever make a frame longer.</summary>
    public virtual double Rank => .1;

    /// <summary>Builds what is measured; what it costs doesn't count.</summary>
    public virtual void Prepare() { }

    public abstract double MeasureOurs();
    public virtual double MeasureReference() => 1;
}
