global using static MirelQuorin.Backend.Form;
