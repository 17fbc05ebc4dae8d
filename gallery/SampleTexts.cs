using Engine;
using Game;

namespace Gallery;

/// <summary>Gives the text widgets that code fills something to show.</summary>
static class SampleTexts
{
    const int Width = 300;
    const string News = "Round 4 begins at 20:00 under the lights of Saltwick Yard, and the post box has a gift for everybody";

    public static void Fill(Node node)
    {
        foreach (var text in node.All<KivRichLabel>()) Fill(text);
        foreach (var timer in node.All<KivRemainTimer>()) timer.SetInfo((ulong)GameData.Instance.ServerTime + 5_000_000, bRefresh: true);
        foreach (var ticker in node.All<KivTicker>())
        {
            node.SetSize(Width, node.Height);
            ticker.Init([News]);
            ticker.Node.LocalPosition = new(-Width / 2, 0, 0);
        }
        foreach (var notice in node.All<KivNoticeLabel>())
        {
            node.SetSize(Width, node.Height);
            notice.InitNoticeLabel(News);
            notice.trLabelObject.LocalPosition = new(notice.ComputeLimitPosX(), 0, 0);
        }
        foreach (var list in node.All<KivTextList>())
        {
            node.SetSize(Width, 120);
            for (int i = 1; i <= 9; i++) list.Add($"{i}. Marquand hits a single, and the runner on second base is safe at home");
        }
    }

    static void Fill(KivRichLabel text)
    {
        text.Node.SetSize(Width, 20);
        text.Node.Get<Label>()!.Text = "@{B,20,255,217,120,255,30}Marquand{}{N,17,246,242,228,255} hits a {B,24,242,85,44,255}home run{} " + (text is KivRichLabelWrap ? "in the last of nine innings" : "at last");
        text.SplitString();
        text.Node.SetSize(Width, text.m_table.GetSize().Y);
    }
}
