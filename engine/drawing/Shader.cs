/*
 * Writes a complete MGFX effect into memory and hands it to MonoGame. Build emits the sections in
 * a fixed order: header, uniform buffers, the two shaders, parameters and one technique. They
 * refer to each other by index, so the order in which things are written is also their numbering.
 * PixelSource assembles the GLSL of the pixel shader for the wanted number of textures, with or
 * without effects and chalk, while the vertex shader is the same for all variants.
 */
using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// Builds the shaders of <see cref="Batch"/>. MonoGame's compiled effects (MGFX) contain plain GLSL, so they can be written at run time without a compiler.
/// A software renderer reads every texture that a shader names, so there is one shader for each number of textures.
/// </summary>
static class Shader
{
    /// <summary>
    /// Sets the length of the GLSL array, the size of its buffer and the number of Effect
    /// parameters together. The shader texts use the indexes 0 to 5, so a new vector needs a higher
    /// count here.
    /// </summary>
    const int EffectVectors = 6;

    /// <summary>
    /// The uniform is the Canvas parameter: xy scales a position and zw moves it. The z of a
    /// position isn't depth but the number of the texture, which paint uses to choose a sampler.
    /// The unscaled position is passed on too, since mask, shine and grain are measured in it.
    /// MonoGame sets posFixup itself.
    /// </summary>
    const string VertexSource = """
        uniform vec4 vs_uniforms_vec4[1];
        uniform vec4 posFixup;
        attribute vec4 vs_v0;
        attribute vec4 vs_v1;
        attribute vec4 vs_v2;
        varying vec4 vFrontColor;
        varying vec4 vTexCoord0;
        varying vec4 vTexCoord1;
        void main()
        {
            gl_Position = vec4(vs_v0.xy * vs_uniforms_vec4[0].xy + vs_uniforms_vec4[0].zw, 0.0, 1.0);
            gl_Position.y *= posFixup.y;
            gl_Position.xy += posFixup.zw;
            vFrontColor = vs_v1;
            vTexCoord0 = vec4(vs_v2.xy, vs_v0.z, 0.0);
            vTexCoord1 = vec4(vs_v0.xy, 0.0, 0.0);
        }
        """;

    /// <param name="chalk">Whether the shader can draw outlines. They need the neighbouring pixels, which is too expensive for everything else.</param>
    public static Effect Build(GraphicsDevice device, int textures, bool effects, bool chalk = false)
    {
        // The format has no field names, so each value must have exactly the type and place that
        // the reader expects. One byte too many shifts everything after it.
        var file = new MemoryStream();
        using var to = new BinaryWriter(file);
        // Header: signature, format version, OpenGL, and a key by which MonoGame caches the effect.
        to.Write("MGFX"u8);
        to.Write((byte)11);
        to.Write((byte)0);
        // Each variant needs a key of its own, or it would get the cached shaders of another. Four
        // textures with effects and no chalk add 16 + 1, which gives 0x4D510011.
        to.Write(0x4D510000 + textures * 4 + (chalk ? 2 : 0) + (effects ? 1 : 0));

        // Uniform buffers.
        to.Write(effects ? 2 : 1);
        // The third argument is the index of the buffer's first parameter: Canvas is 0, the pages
        // follow from 1, and the effect vectors come after them. With four textures, Effect0 is
        // parameter 5.
        WriteUniforms(to, "vs_uniforms_vec4", 0, 1);
        if (effects)
            WriteUniforms(to, "ps_uniforms_vec4", 1 + textures, EffectVectors);

        // Vertex shader with its attributes, and pixel shader with its textures.
        to.Write(2);
        WriteSource(to, true, VertexSource);
        // No samplers, one uniform buffer, which is number 0, and three attributes. The pixel
        // shader below has the same fields in the same order.
        to.Write((byte)0);
        to.Write((byte)1);
        to.Write((byte)0);
        to.Write((byte)3);
        // The numbers are values of VertexElementUsage: position, colour and texture coordinate.
        // They connect the GLSL names with the vertex declaration.
        foreach (var (name, usage) in new[] { ("vs_v0", 0), ("vs_v1", 1), ("vs_v2", 2) })
        {
            to.Write(name);
            to.Write((byte)usage);
            to.Write((byte)0);
            to.Write((short)0);
        }
        WriteSource(to, false, PixelSource(textures, effects, chalk));
        to.Write((byte)textures);
        // For each sampler: its type, texture slot, sampler slot, whether a sampler state follows,
        // its GLSL name, and the index of its parameter. Page0 is parameter 1, because Canvas
        // comes first.
        for (var i = 0; i < textures; i++)
        {
            to.Write((byte)0);
            to.Write((byte)i);
            to.Write((byte)i);
            to.Write(false);
            to.Write("ps_s" + i);
            to.Write((byte)(1 + i));
        }
        // The buffer's index, 1, may follow only if the count is 1.
        to.Write((byte)(effects ? 1 : 0));
        if (effects)
            to.Write((byte)1);
        to.Write((byte)0);

        // Parameters.
        to.Write(1 + textures + (effects ? EffectVectors : 0));
        // This order must match the indexes given to the uniform buffers and samplers above.
        WriteParameter(to, "Canvas", true);
        for (var i = 0; i < textures; i++)
            WriteParameter(to, "Page" + i, false);
        for (var i = 0; effects && i < EffectVectors; i++)
            WriteParameter(to, "Effect" + i, true);

        // One technique with one pass, which uses shaders 0 and 1 and sets no render states.
        to.Write(1);
        to.Write("Batch");
        to.Write(0);
        to.Write(1);
        to.Write("");
        to.Write(0);
        // The indexes of the vertex and the pixel shader, in the order in which they were written.
        to.Write(0);
        to.Write(1);
        to.Write(false);
        to.Write(false);
        to.Write(false);
        // The signature again, which a reader finds here only if it has stayed in step with the
        // sections.
        to.Write("MGFX"u8);
        return new Effect(device, file.ToArray());
    }

    static void WriteUniforms(BinaryWriter to, string name, int parameter, int count)
    {
        to.Write(name);
        // A vec4 takes 16 bytes, so six effect vectors need 96 and the last one starts at 80.
        to.Write((short)(16 * count));
        to.Write(count);
        for (var i = 0; i < count; i++)
        {
            to.Write(parameter + i);
            to.Write((ushort)(16 * i));
        }
    }

    static void WriteSource(BinaryWriter to, bool vertex, string text)
    {
        to.Write(vertex);
        to.Write("batch");
        to.Write("main");
        // In ASCII one character is one byte. Any other character would turn into a question mark,
        // so the shader texts must stay within it.
        var bytes = Encoding.ASCII.GetBytes(text);
        to.Write(bytes.Length);
        to.Write(bytes);
    }

    static void WriteParameter(BinaryWriter to, string name, bool vector)
    {
        // Class and type as in MonoGame's enums: a vector of floats, or an object that is a 2D
        // texture.
        to.Write((byte)(vector ? 1 : 3));
        to.Write((byte)(vector ? 3 : 7));
        to.Write(name);
        to.Write("");
        to.Write(0);
        to.Write((byte)(vector ? 1 : 0));
        to.Write((byte)(vector ? 4 : 0));
        to.Write(0);
        to.Write(0);
        // Only vectors store a starting value. Zeros draw nothing useful: a zero Canvas puts all
        // corners on one point, and zero slopes in Effect1 make the mask hide everything. Both
        // must be set before drawing.
        for (var i = 0; vector && i < 4; i++)
            to.Write(0f);
    }

    static string PixelSource(int textures, bool effects, bool chalk)
    {
        var text = new StringBuilder("""
            varying vec4 vFrontColor;
            varying vec4 vTexCoord0;
            varying vec4 vTexCoord1;

            """);
        for (var i = 0; i < textures; i++)
            text.Append("uniform sampler2D ps_s").Append(i).Append(";\n");
        if (effects)
            text.Append("uniform vec4 ps_uniforms_vec4[").Append(EffectVectors).Append("];\n").Append(Grain);
        text.Append("vec4 paint(vec2 at)\n{\n    vec4 c;\n");
        // Builds a chain of comparisons. For three textures: below 0.5 reads ps_s0, below 1.5
        // reads ps_s1, anything else ps_s2. The halves tolerate small errors of interpolation. The
        // last texture has no condition, so c always gets a value; there must be at least one
        // texture.
        for (var i = 0; i < textures; i++)
        {
            if (i < textures - 1)
                text.Append("    if (vTexCoord0.z < ").Append(i).Append(".5)\n    ");
            text.Append("    c = texture2D(ps_s").Append(i).Append(", at);\n");
            if (i < textures - 1)
                text.Append("    else\n");
        }
        text.Append("    return c;\n}\n");
        text.Append("void main()\n{\n    vec4 c = paint(vTexCoord0.xy) * vFrontColor;\n");
        // Chalk also requires effects, since its text uses grain and ps_uniforms_vec4, which are
        // declared only with them. It comes first so that dissolve and mask apply to the outlines
        // as well. Both texts land in the same main, so their variables need different names.
        if (chalk)
            text.Append(ChalkText);
        // Colours are premultiplied, so added light is scaled by c.a, while dissolve and mask
        // multiply all four channels. The ranges overshoot on purpose: at a shine of 1 the band's
        // centre is at 1.45, while the area ends at 1.25 and the band is 0.2 wide on each side; at
        // a dissolve of 1 the threshold is 1.05, above any grain, so nothing remains.
        if (effects)
            text.Append(EffectText);
        return text.Append("    gl_FragColor = c;\n}\n").ToString();
    }

    // Vectors: 0 mask, 1 slopes of its edges, 2 flash, 3 corner and size of ShaderEffects.EffectArea, 4 grey, shine, dissolve, chalk, 5 ChalkFill.
    const string EffectText = """
            vec2 at = vTexCoord1.xy;
            vec4 flash = ps_uniforms_vec4[2];
            vec4 over = ps_uniforms_vec4[3];
            vec3 amounts = ps_uniforms_vec4[4].xyz;
            c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.3, 0.59, 0.11))), amounts.x);
            c.rgb = c.rgb * (1.0 - flash.a) + flash.rgb * c.a;
            if (amounts.y > 0.0)
            {
                vec2 part = (at - over.xy) / over.zw;
                float way = part.x + part.y * 0.25 - (amounts.y * 1.65 - 0.2);
                c.rgb += c.a * (1.0 - smoothstep(0.0, 0.2, abs(way))) * vec3(0.55, 0.5, 0.4);
            }
            if (amounts.z > 0.0)
            {
                float left = grain((at - over.xy) / 46.0) * 0.65 + grain((at - over.xy) / 15.0) * 0.35 - (amounts.z * 1.1 - 0.05);
                c.rgb += c.a * (1.0 - smoothstep(0.0, 0.07, left)) * vec3(0.6, 0.45, 0.2);
                c *= smoothstep(0.0, 0.02, left);
            }
            vec4 inside = clamp(vec4(at - ps_uniforms_vec4[0].xy, ps_uniforms_vec4[0].zw - at) * ps_uniforms_vec4[1], 0.0, 1.0);
            c *= inside.x * inside.y * inside.z * inside.w;

        """;

    /// <summary>Draws a line wherever the picture changes, three pixels wide and rough like chalk.</summary>
    const string ChalkText = """
            vec2 right = dFdx(vTexCoord0.xy) * 1.3;
            vec2 up = dFdy(vTexCoord0.xy) * 1.3;
            vec4 change = abs(paint(vTexCoord0.xy + right) - paint(vTexCoord0.xy - right)) + abs(paint(vTexCoord0.xy + up) - paint(vTexCoord0.xy - up));
            float line = smoothstep(0.1, 0.7, dot(change, vec4(1.0))) * min(1.0, 0.6 + 0.5 * grain(vTexCoord1.xy * 0.45))
                * vFrontColor.a * ps_uniforms_vec4[4].w;
            c = vec4(0.89, 0.84, 0.78, 1.0) * line + ps_uniforms_vec4[5] * c.a * (1.0 - line);

        """;

    /// <summary>Soft random spots, one for each unit.</summary>
    const string Grain = """
        float spot(vec2 at)
        {
            return fract(sin(dot(at, vec2(12.9898, 78.233))) * 4375.5453);
        }
        float grain(vec2 at)
        {
            vec2 cell = floor(at);
            vec2 part = smoothstep(0.0, 1.0, at - cell);
            return mix(mix(spot(cell), spot(cell + vec2(1.0, 0.0)), part.x),
                mix(spot(cell + vec2(0.0, 1.0)), spot(cell + vec2(1.0, 1.0)), part.x), part.y);
        }

        """;
}
