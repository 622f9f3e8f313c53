global using Engine;
global using Color = Microsoft.Xna.Framework.Color;
global using Matrix3x2 = System.Numerics.Matrix3x2;
global using Vector2 = System.Numerics.Vector2;
global using Timer = Engine.Timer;
