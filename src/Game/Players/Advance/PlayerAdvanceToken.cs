namespace Game;

/// <summary>One kind of token: how many it takes, and how many the club has.</summary>
public sealed class PlayerAdvanceToken : Component
{
    const int White = 1, Red = 2;

    [Node] Label m_lbNeed = null!;
    [Node("lbNeed")] KivColorChanger m_colour = null!;
    [Node] KivLabelParser m_lbOwn = null!;
    [Node] Node m_goPlace = null!;

    /// <summary>Without a card nothing is needed yet.</summary>
    public void SetInfo(TokenItemData owned, int? needed)
    {
        m_lbOwn.SetString(KivUtils.ConvertComma(owned.amount));
        m_goPlace.Active = needed is not null;
        m_lbNeed.Text = $"{needed}";
        m_colour.SetColor(owned.amount < needed ? Red : White);
    }
}
