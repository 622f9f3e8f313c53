global using static MirelQuorin.Backend.WireFormat;
