using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>What the new colour, or the one that lies there, is multiplied by before both are added.</summary>
public enum BlendFactor
{
    Zero, One, DstColor, SrcColor, OneMinusDstColor, SrcAlpha, OneMinusSrcColor, DstAlpha, OneMinusDstAlpha, SrcAlphaSaturate, OneMinusSrcAlpha,
}

/// <summary>How a picture is laid over what lies below it.</summary>
public readonly record struct Blend(BlendFactor Source, BlendFactor Destination)
{
    public static readonly Blend Normal = new(BlendFactor.SrcAlpha, BlendFactor.OneMinusSrcAlpha);
    public static readonly Blend Add = new(BlendFactor.SrcAlpha, BlendFactor.One);
    public static readonly Blend Multiply = new(BlendFactor.DstColor, BlendFactor.Zero);
    public static readonly Blend Screen = new(BlendFactor.OneMinusDstColor, BlendFactor.One);

    // Colours arrive multiplied by their alpha, which the factors don't expect.
    const string Formula = """
        uniform int source, destination;
        half4 factor(int f, half4 s, half4 d) {
            if (f == 0) return half4(0);
            if (f == 2) return d;
            if (f == 3) return s;
            if (f == 4) return 1 - d;
            if (f == 5) return half4(s.a);
            if (f == 6) return 1 - s;
            if (f == 7) return half4(d.a);
            if (f == 8) return half4(1 - d.a);
            if (f == 9) return half4(half3(min(s.a, 1 - d.a)), 1);
            if (f == 10) return half4(1 - s.a);
            return half4(1);
        }
        half4 main(half4 s, half4 d) {
            s = unpremul(s);
            half4 both = saturate(s * factor(source, s, d) + d * factor(destination, s, d));
            return half4(both.rgb, max(both.a, d.a));
        }
        """;
    static readonly ConcurrentDictionary<Blend, SKBlender> blenders = [];

    internal void Apply(SKPaint paint)
    {
        if (this == Normal) paint.BlendMode = SKBlendMode.SrcOver;
        else if (this == Add) paint.BlendMode = SKBlendMode.Plus;
        else if (this == Multiply || this == new Blend(BlendFactor.Zero, BlendFactor.SrcColor)) paint.BlendMode = SKBlendMode.Multiply;
        else if (this == Screen || this == new Blend(BlendFactor.One, BlendFactor.OneMinusSrcColor)) paint.BlendMode = SKBlendMode.Screen;
        else paint.Blender = blenders.GetOrAdd(this, Make);
    }

    static SKBlender Make(Blend blend)
    {
        var effect = SKRuntimeEffect.CreateBlender(Formula, out var errors) ?? throw new InvalidOperationException(errors);
        var builder = new SKRuntimeBlenderBuilder(effect);
        builder.Uniforms["source"] = (int)blend.Source;
        builder.Uniforms["destination"] = (int)blend.Destination;
        return builder.Build();
    }
}
