namespace MirelQuorin;

/// <summary>Writes to the operator.</summary>
public sealed class InquiryView : Overlay<InquiryView>;
