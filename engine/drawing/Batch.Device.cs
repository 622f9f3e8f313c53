using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

// Sends the draw calls to the graphics device.
public sealed partial class Batch
{
    readonly Effect?[] plain = new Effect?[DrawCall.MostPages + 1], withEffects = new Effect?[DrawCall.MostPages + 1],
        chalk = new Effect?[DrawCall.MostPages + 1];

    /// <summary>Draws the collected frame. <paramref name="canvas"/>: scale and offset from canvas points to the device's -1 to 1.</summary>
    /// <param name="copies">True if the pictures match the window's pixels and cover what lies below: they are drawn without smoothing and blending.</param>
    internal void Draw(GraphicsDevice device, Vector4 canvas, bool copies = false)
    {
        device.BlendState = copies ? BlendState.Opaque : BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = RasterizerState.CullNone;
        foreach (var call in list.Calls)
        {
            var drawn = call.Effects.Amounts.W > 0;
            ref var effect = ref (drawn ? chalk : call.Effects.Plain ? plain : withEffects)[call.PageCount];
            effect ??= Shader.Build(device, call.PageCount, !call.Effects.Plain, drawn);
            effect.Parameters[0].SetValue(canvas);
            if (!call.Effects.Plain)
            {
                var first = 1 + call.PageCount;
                effect.Parameters[first].SetValue(call.Effects.Mask);
                effect.Parameters[first + 1].SetValue(call.Effects.Slopes);
                effect.Parameters[first + 2].SetValue(call.Effects.Flash);
                effect.Parameters[first + 3].SetValue(call.Effects.EffectArea);
                effect.Parameters[first + 4].SetValue(call.Effects.Amounts);
                effect.Parameters[first + 5].SetValue(call.Effects.ChalkFill);
            }
            effect.CurrentTechnique.Passes[0].Apply();
            // Applying an effect also sets its textures, which are null.
            for (var j = 0; j < call.PageCount; j++)
            {
                device.Textures[j] = call.Pages[j];
                device.SamplerStates[j] = copies ? SamplerState.PointClamp : SamplerState.LinearClamp;
            }
            device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, list.Vertices, call.FirstVertex, call.VertexCount,
                list.Indices, call.FirstIndex, call.IndexCount / 3);
        }
    }
}
