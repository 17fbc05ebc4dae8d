using SkiaSharp;

namespace Engine;

/// <summary>
/// A shader with its values, for pictures that need more than a tint. The shader "Kiv/Mask" is the file shaders/Kiv/Mask.sksl, whose
/// main gives the colour at a point of the widget; its textures span the widget, and those that nobody sets are white.
/// </summary>
[Authored]
public sealed class Material(string shader)
{
    const string Main = "_MainTex";
    readonly Dictionary<string, float[]> numbers = [];
    readonly Dictionary<string, Texture> textures = [];
    int changes;

    /// <summary>Differs with every change, also when a texture that was still being decoded has come.</summary>
    internal int State
    {
        get
        {
            int state = changes;
            foreach (var texture in textures.Values) state = HashCode.Combine(state, texture.Version);
            return state;
        }
    }

    /// <summary>Whether its shader has a property of that name.</summary>
    public bool Has(string name) => Effect is { } effect && (effect.Uniforms.Contains(name) || effect.Children.Contains(name));

    public float GetFloat(string name) => numbers.GetValueOrDefault(name)?[0] ?? 0;
    public void SetFloat(string name, float value) => Set(name, [value]);

    public Vector4 GetVector(string name) => numbers.GetValueOrDefault(name) is { Length: 4 } v ? new(v) : default;
    public void SetVector(string name, Vector4 value) => Set(name, [value.X, value.Y, value.Z, value.W]);

    public void SetColour(string name, Colour value) => Set(name, [value.Red, value.Green, value.Blue, value.Alpha]);

    public Texture? GetTexture(string name) => textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? value)
    {
        if (value is null) textures.Remove(name); else textures[name] = value;
        changes++;
    }

    /// <summary>Shows a part of the main texture, as a share of its size from the lower left; beyond its edges it begins again.</summary>
    public Vector2 MainTextureScale { get; set => Set(ref field, value); } = Vector2.One;
    public Vector2 MainTextureOffset { get; set => Set(ref field, value); }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        changes++;
    }

    void Set(string name, ReadOnlySpan<float> value)
    {
        if (!numbers.TryGetValue(name, out var known) || known.Length != value.Length) numbers[name] = value.ToArray();
        else if (value.SequenceEqual(known)) return;
        else value.CopyTo(known);
        changes++;
    }

    // ---- drawing

    SKRuntimeEffect? Effect => Stage.Current.Content.Look.Effect(shader);

    /// <summary>Some shaders leave it to the material how the picture is blended.</summary>
    internal Blend? Blend => numbers.ContainsKey("MySrcMode") ? new((BlendFactor)GetFloat("MySrcMode"), (BlendFactor)GetFloat("MyDstMode")) : null;

    /// <summary>Colours an area; the picture may lie on only a part of its image.</summary>
    internal SKShader? For(SKRect area, PictureSource? picture)
    {
        if (Effect is not { } effect) return null;
        using var uniforms = new SKRuntimeEffectUniforms(effect);
        foreach (var (name, value) in numbers) if (effect.Uniforms.Contains(name)) uniforms[name] = value.Length == 1 ? value[0] : value;
        using var children = new SKRuntimeEffectChildren(effect);
        var shaders = effect.Children.Select(name => (Name: name, Shader: TextureShader(name, area, picture) ?? SKShader.CreateColor(SKColors.White))).ToList();
        foreach (var (name, shader) in shaders) children[name] = shader;
        var all = effect.ToShader(uniforms, children);
        foreach (var (_, shader) in shaders) shader.Dispose();          // each holds a whole picture
        return all;
    }

    SKShader? TextureShader(string name, SKRect area, PictureSource? picture)
    {
        SKImage? image = null;
        SKRect from = default;
        if (textures.GetValueOrDefault(name) is { } texture)
        {
            image = texture.Show(texture.Width);
            if (image is not null) from = SKRect.Create(image.Width, image.Height);
        }
        else if (name == Main && picture is { } p) (image, from) = (p.Image, p.Area);
        if (image is null) return null;
        if (name == Main)
        {
            float width = from.Width * MainTextureScale.X, height = from.Height * MainTextureScale.Y;
            from = SKRect.Create(from.Left + from.Width * MainTextureOffset.X, from.Bottom - from.Height * MainTextureOffset.Y - height, width, height);
        }
        float x = area.Width / from.Width, y = area.Height / from.Height;
        var place = SKMatrix.CreateScaleTranslation(x, y, area.Left - from.Left * x, area.Top - from.Top * y);
        var tile = name == Main && (MainTextureScale != Vector2.One || MainTextureOffset != default) ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
        return image.ToShader(tile, tile, new SKSamplingOptions(SKFilterMode.Linear), place);
    }
}
