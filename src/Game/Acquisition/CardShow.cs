namespace Game;

/// <summary>Stages a card: the light takes the colour of its kind, and a number plate counts up to its overall.</summary>
public sealed class CardShow : Component
{
    const float NumberSize = 54;

    /// <summary>By kind of card.</summary>
    public List<Colour> Colours = [];
    /// <summary>How far the plate has counted: clips move it from 0 to 1.</summary>
    public float Counted = 1;
    [Node("light")] List<Node> m_lights = [];
    [Node(Optional = true)] KivSpriteChanger? m_plate;
    [Node(Optional = true)] Label? m_lbPlate;
    [Node(Optional = true)] KivSpriteChanger? m_kind;
    [Node(Optional = true)] KivLogoChanger? m_logoTeam;
    [Node(Optional = true)] Label? m_lbName, m_lbKind;
    int overall, shown = -1;

    public void SetInfo(Player player)
    {
        overall = player.GetOverall(StatType.STAT_TYPE_NATIVE);
        var colour = Colours[Math.Clamp((int)player.playerType, 0, Colours.Count - 1)];
        foreach (var light in m_lights) foreach (var widget in light.Components.OfType<Widget>()) widget.Colour = colour.WithAlpha(widget.Alpha);
        if (m_kind != null) m_kind.SetSprite(player.playerType.ToString().ToLowerInvariant());
        if (m_logoTeam != null) m_logoTeam.SetInfo(player.teamCode);
        if (m_lbName != null) (m_lbName.Text, m_lbKind!.Text) = (player.name, CardTexts.Kind(player));
        Show();
    }

    protected override void OnLateUpdate() => Show();

    void Show()
    {
        int now = (int)MathF.Round(overall * Math.Clamp(Counted, 0, 1));
        if (m_plate == null || now == shown) return;
        shown = now;
        m_plate.SetSprite($"{Player.GetCost(now)}");
        m_lbPlate!.Text = $"{now}";
        m_lbPlate.Size = now >= 100 ? NumberSize * .8f : NumberSize;
        m_lbPlate.Colour = now >= 100 ? new(.15f, .07f, .31f) : now >= 90 ? new(.23f, .11f, 0) : new(1, 1, 1);
    }
}
