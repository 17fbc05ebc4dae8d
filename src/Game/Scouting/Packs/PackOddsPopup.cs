using System.Globalization;

namespace Game;

/// <summary>The chances of all kinds of cards in a pack, as the server draws them.</summary>
public sealed class PackOddsPopup : UIPopup
{
    [Node] Label m_lbPack = null!;
    [Node] Node m_goRow = null!;

    public static void create(string pack, List<PackOdds> odds) => Open<PackOddsPopup>("PackOddsPopup", false).SetInfo(pack, odds);

    /// <summary>For previews.</summary>
    public void SetInfo(JsonNode data) => SetInfo(JsonUtils.GetString(data, "name"), JsonUtils.GetList(data, "odds", o => new PackOdds(o)));

    void SetInfo(string pack, List<PackOdds> odds)
    {
        m_lbPack.Text = pack;
        foreach (var kind in odds.OrderBy(o => o.prob))
        {
            var row = m_goRow.Copy(m_goRow.Parent!);
            row.Active = true;
            row.Find("spriteKind")!.Get<KivSpriteChanger>()!.SetSprite(kind.playerType.ToString().ToLowerInvariant());
            row.Find("lbKind")!.Get<Label>()!.Text = KivCommonLocalizingId.Find("Card_Kind_" + kind.playerType) ?? "";
            row.Find("lbOdds")!.Get<Label>()!.Text = kind.prob.ToString("0.##", CultureInfo.InvariantCulture) + " %";
        }
    }
}
