using Server;

namespace Walks;

// Clubs that have been played for long.
public abstract partial class Walk
{
    const int ManyCards = 300, ManyGifts = 500, ManyMails = 500, Season = 27;

    /// <summary>A full post box, hundreds of cards, money, a full clan, all kinds of items, and a season that is nearly over.</summary>
    protected void GrowRich()
    {
        Grow();
        Server.With(Club, club =>
        {
            club.Lineup.Limit = ManyCards + 100;
            var kinds = new[] { CardKind.Normal, CardKind.Monster, CardKind.Special }.SelectMany(kind => Server.World.Cards(kind).Take(ManyCards / 3));
            foreach (var card in kinds.Where(c => club.Lineup.Find(c.Id) is null)) club.Receive(card);
            for (int i = 0; i < ManyGifts; i++) PostBox.Send(club, new Gift { Title = LocalText.Same($"Gift {i}"), Content = LocalText.Same("From far away"), Goods = [new(Good.Ap, 10)] });
            for (int i = 0; i < ManyMails; i++) PostBox.Send(club, new Mail { Title = LocalText.Same($"Notice {i}"), Text = LocalText.Same("There is something new") });
            club.Pay([new(Good.Ap, 50_000_000), new(Good.Cash, 100_000)]);
            foreach (var (code, _) in club.Tables.Item.Where(i => i.Value.Draw is null).ToList()) club.Pay(new Good(code, 3));
            var clan = Clans.All(club.Server).First();
            Clans.Add(club.Server, clan, club, club.Now, ClanMember.Submaster);
            var others = ComputerClubs.Around(club.Overall).Where(c => clan.Find(c) is null).Take(Clans.Table(club.Server).Most.Teams - clan.Members.Count);
            clan.Members.AddRange(others.Select(other => new ClanMember { Club = other, Joined = club.Now, Seen = club.Now }).ToList());
            return 0;
        });
        Ask(success => KivNetAPI.ProceedLeague(null, success));
        for (int i = 1; i < Season; i++) Try((ok, no) => KivNetAPI.PlayLeague(null, true, ok, no));
        ReadRoster();
        Pass(Rest);
    }
}
