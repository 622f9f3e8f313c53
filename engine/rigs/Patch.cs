using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>A piece of a texture and the rectangle of the frame that it covers, y downwards.</summary>
readonly record struct Patch(Texture2D Page, Vector2 Min, Vector2 Max, float U0, float V0, float U1, float V1);
