using Server;

namespace Walks;

/// <summary>A trade of each combination of cards that may go together, with boosts, named clubs and items.</summary>
public sealed class TradeWalk : Walk
{
    protected override void Go()
    {
        Enter();
        Tap("btnScout");
        Until("the department is open", () => Shown("btnSpecialReport") != null);

        Offer("two normal players", (CardKind.Normal, 5), (CardKind.Normal, 5));
        NameClubs();
        Tap("toggleAp");
        LookForPoints();
        Check("the price has grown by the boost", Price == 4000 && GameContext.Instance.GetTeam().ap >= 4000);
        Trade(4000, 0, isLost: true);

        Offer("two strong specials", (CardKind.Special, 8), (CardKind.Special, 8));
        Check("three kinds may come", Chances.Count() == 3 && Chances.Sum() == 100);
        Tap("toggleCash");
        Tap("btnTrade");
        Until("asked about the cash", () => Shown("btnYes") != null);
        Back();
        Check("nothing was sent", Server.With(Club, club => club.Lineup.Cards.Count(c => c.Id % 100 == (int)CardKind.Special)) >= 2);
        Tap("btnTrade");
        Tap("btnYes");
        TakeCard();

        Offer("a monster and a normal player", (CardKind.Monster, 8), (CardKind.Normal, 4));
        Trade(0, 0);
        Offer("a special and three normal players", (CardKind.Special, 6), (CardKind.Normal, 4), (CardKind.Normal, 4), (CardKind.Normal, 6));
        Trade(0, 0);
        foreach (var kind in new[] { CardKind.Season, CardKind.Preview, CardKind.Franchise, CardKind.Classic, CardKind.Ultimate })
        {
            Offer($"four of {kind}", (kind, 0), (kind, 0), (kind, 0), (kind, 0));
            Trade(0, 0);
        }

        Offer("three monsters", (CardKind.Monster, 0), (CardKind.Monster, 0), (CardKind.Monster, 0));
        Check("they can't go alone", Shown("goWarning") != null);
        Server.With(Club, club => club.Pay(new Good("PRESERVE_MONSTER")));
        Offer("three monsters with an item", (CardKind.Monster, 0), (CardKind.Monster, 0), (CardKind.Monster, 0));
        Tap("btnTrade");
        Tap("goUseItemSlot");
        Until("a monster comes", () => Shown("btnAccept") != null);
        Check("the item is gone", Server.With(Club, club => club.Count("PRESERVE_MONSTER") == 0 && Free(club).Count(c => c.Id % 100 == (int)CardKind.Monster) == 1));
        TakeCard();
        Back();
        Until("back in the department", () => Shown("btnSpecialReport") != null);
        Check("the roster is the server's", HasServersCards());
        Crash();
        Enter();
        Check("the trades are kept", Server.With(Club, club => Free(club).Count(c => c.Id % 100 == (int)CardKind.Monster) == 1));
    }

    int Price => int.Parse(Shown("tradePriceLabel")!.Get<Label>()!.Text.Replace(",", ""));
    IEnumerable<int> Chances => Stage.Root.All<TradeProbSlot>(false).Select(s => s.Node.Find("lbPorbs")!).Where(n => n.ActiveInTree).Select(n => int.Parse(n.Get<Label>()!.Text));

    static IEnumerable<OwnCard> Free(Club club) => club.Lineup.Cards.Where(c => !club.Lineup.First.Contains(c.Id) && !club.Lineup.Core.Contains(c.Id));

    // The club has these cards beside its team, and all of them are put into the offer.
    void Offer(string what, params (CardKind Kind, int Cost)[] cards)
    {
        Server.With(Club, club =>
        {
            foreach (var old in Free(club).ToList()) club.Release(old.Id);
            foreach (var (kind, cost) in cards) club.Receive(Server.World.Cards(kind).First(c => (cost == 0 || c.Cost == cost) && club.Lineup.Find(c.Id) is null));
            return true;
        });
        if (Shown("tradePlayerList") != null) Back();
        Tap("btnTrade");
        Until("the trade is open", () => Shown("tradePlayerList") != null && Stage.Root.All<TradePlayerSlot>(false).Count > 0);
        Do(what, () => { });
        foreach (var _ in cards) Tap("lbKind", () => Stage.Root.All<TradePlayerSlot>(false).First(s => s.Node.ActiveInTree).Node.Find("lbKind"));
    }

    void Trade(int ap, int cash, bool isLost = false)
    {
        var (money, coins) = Server.With(Club, club => (club.Count(Good.Ap), club.Count(Good.Cash)));
        if (isLost) TapTwice("btnTrade"); else Tap("btnTrade");
        Until("another player comes", () => Shown("btnAccept") != null);
        Check("it cost what it said", Server.With(Club, club => (club.Count(Good.Ap), club.Count(Good.Cash))) == (money - ap, coins - cash));
        TakeCard();
    }

    void NameClubs()
    {
        Tap("btnTradeTeamOption");
        Until("all clubs are chosen", () => Shown("allClickButton") != null && Shown("lbCount")!.Get<Label>()!.Text == "30");
        Tap("allClickButton");
        Check("none is too few", Shown("lbCount")!.Get<Label>()!.Text == "0");
        Tap("allClickButton");
        Tap("buttonOk");
    }
}
