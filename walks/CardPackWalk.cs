using Server;

namespace Walks;

/// <summary>A new club opens its first pack out of the post box, locks a card, and opens a larger pack that holds cards of every fate.</summary>
public sealed class CardPackWalk : Walk
{
    const string Post = "postBoxPopup";

    protected override void Go()
    {
        Enter();
        int before = GameContext.Instance.GetRoster().players.Count;
        Tap("btnPostBox");
        Until("the post box is open", () => Shown("tabGift") != null);
        Tap("tabGift");
        Do("receive the pack", () => Stage.Root.All<GiftSlot>().First(s => s.Gift.coreRewardCode == "PACK_TUTORIAL").Node.Find("btnRecv")!.Send("OnClick"));
        Until("the reward is shown", () => Shown("goConfirmBtn") != null);
        Check("the server has given the cards already", Server.With(Club, club => club.Lineup.Cards.Count) == before + 3);
        Tap("goConfirmBtn");
        Until("the seal tears", () => Shown("packTop") != null);
        Do("hold the screen", () => Stage.Touch.Down(20, 20));
        Check("it goes faster", Stage.TimeScale == 4);
        Do("let go", () => Stage.Touch.Up());
        for (int card = 1; card <= 3; card++)
        {
            Until($"card {card} is out", () => Shown("btnAccept") != null);
            if (card == 2) Tap("toggleLock");
            Tap("btnAccept");
        }
        Until("back in the post box", () => Popup.Instance.GetTopMost()?.Name == Post);
        Check("the cards are in the club", GameContext.Instance.GetRoster().players.Count == before + 3);
        Check("one is locked, here and there", Locked() == (1, 1));
        Back();

        Do("open a pack of six", () => KivNetAPI.ReceiveGift(null, SendPack(), "", data =>
        {
            GameContext.Instance.SetRoster(new(data["roster"]), true);
            CardPackGetPopup.Create(new NEOKAZ.Reward(data["reward"]).playerGets, null, "", null);
        }));
        Until("the first card is dealt", () => Shown("back") != null);
        Until("all are out", () => Shown("btnClose") != null);
        Tap("lockSlotToggleButton");
        Check("another one is locked", Locked() == (2, 2));
        Do("look at a card", () => Stage.Root.All<CardPackGetPopupSlot>(false)[0].Node.Find("target")!.Send("OnClick"));
        Until("it is there up close", () => Popup.Instance.Contains("bigPlayerCardPopup"));
        Back();
        Tap("btnClose");
        Check("nothing is open", Popup.Instance.GetCntPopupList() == 0);
    }

    (int Here, int There) Locked() =>
        (GameContext.Instance.GetRoster().players.Count(p => p.isLock), Server.With(Club, club => club.Lineup.Cards.Count(c => c.Locked)));

    int SendPack() => Server.With(Club, club =>
    {
        var post = club.Part<Post>();
        post.Gifts.Add(new() { Id = ++post.LastId, Goods = [new("PACK_ALL", 3), new("PACK_ALL_MONSTER", 2), new("PACK_ULTIMATE")] });
        return post.LastId;
    });
}
