namespace Server;

// The ledger: all that a club gets goes through Pay, or Sell if it cost money; all that it gives through Charge.
public sealed partial class Club
{
    /// <summary>With energy and tickets as they are now.</summary>
    public Purse Purse
    {
        get
        {
            var purse = Part<Purse>();
            Rest(Good.Energy, purse.Energy);
            Rest(Good.Ticket, purse.Ticket);
            return purse;
        }
    }

    void Rest(string code, Refill refill)
    {
        int before = refill.Count;
        refill.Pass(Now);
        if (refill.Count != before) Part<Ledger>().Note(code, refill.Count - before, Ledger.Rest);
    }

    /// <summary>How much it has of something, without what would tell the end of a game that nobody has seen yet.</summary>
    public int Count(string code) => code switch
    {
        Good.Ap => Math.Max(0, Purse.Ap - Part<LeagueSeason>().UnseenPay - Part<LadderSeason>().UnseenPay - Part<EventBook>().CutOff.Values.Sum()),
        Good.Cash => Purse.FreeCash + Purse.PaidCash,
        Good.Energy => Purse.Energy.Count,
        Good.Ticket => Purse.Ticket.Count,
        Good.Mileage => Purse.Mileage,
        _ => Purse.Items.GetValueOrDefault(code),
    };

    /// <summary>Takes all of these, or refuses and takes nothing.</summary>
    public void Charge(params ReadOnlySpan<Good> price)
    {
        foreach (var good in price)
        {
            ArgumentOutOfRangeException.ThrowIfNegative(good.Count);
            int total = 0;
            foreach (var other in price) total += other.Code == good.Code ? other.Count : 0;
            if (Count(good.Code) < total && !IsFree(good.Code)) throw Missing(good.Code);
        }
        foreach (var good in price)
            if (!IsFree(good.Code)) Take(good);
    }

    /// <summary>Gives all of these. Packs are opened at once; a choice is only needed for those that ask for one.</summary>
    public Reward Pay(IEnumerable<Good> goods, string choice = "")
    {
        var reward = new Reward();
        foreach (var good in goods) Give(good, choice, reward);
        return reward;
    }

    public Reward Pay(params Good[] goods) => Pay(goods, "");

    /// <summary>Gives what was paid with money.</summary>
    internal void Sell(Product product, int count, int extraMileage)
    {
        Purse.PaidCash += product.Cash * count;
        int mileage = (product.Mileage + extraMileage) * count;
        Purse.Mileage += mileage;
        Note(Good.Cash, product.Cash * count);
        Note(Good.Mileage, mileage);
        Purse.Purchased = true;
    }

    /// <summary>Marks of a code, which may end at a time.</summary>
    public void Mark(string token, int count = 1, long expires = 0)
    {
        if (!Purse.Tokens.TryGetValue(token, out var kept)) Purse.Tokens[token] = kept = new();
        (kept.Count, kept.Deposited, kept.Expires) = (kept.Count + count, Now, expires);
    }

    public string PictureOf(string code) => ItemOf(code).Picture;
    /// <summary>The code under which the items table knows it.</summary>
    public string CodeOf(Good good) => ItemOf(good.Code).Code;
    /// <summary>Whether the player has to name a club or a division first.</summary>
    public bool NeedsChoice(Good good) => ItemOf(good.Code).Draw is { option: not "" };

    /// <summary>Whether all of these can be paid at once: none asks for a choice, and their players find room in the roster.</summary>
    public bool CanTake(IReadOnlyCollection<Good> goods)
    {
        int cards = goods.Where(g => ItemOf(g.Code).Draw is not null).Sum(g => g.Count);
        return !goods.Any(NeedsChoice) && (cards == 0 || Lineup.Cards.Count + cards <= Lineup.Limit);
    }

    /// <summary>Also of what is counted without an item: points, cash, energy and tickets.</summary>
    internal ItemInfo ItemOf(string code) => Tables.Item[code switch { Good.Ap => "EVT_AP_N", Good.Cash => "EVT_CASH_N", Good.Energy => "ENERGY_10", Good.Ticket => "TICKET_1", _ => code }];

    void Note(string code, int count) => Part<Ledger>().Note(code, count, store.Server.Feature);

    /// <summary>What one pack of the shop holds.</summary>
    internal Reward Open(Good cards)
    {
        var reward = new Reward();
        Deal(cards, ItemOf(cards.Code), "", reward);
        return reward;
    }

    void Deal(Good cards, ItemInfo item, string choice, Reward reward)
    {
        var draw = CardPacks.DrawOf(this, item);
        for (int i = 0; i < cards.Count; i++)
        {
            var got = Receive(Draw(draw, choice));
            got.Pack = CardPacks.IsPack(item.Code) ? item.Code : "";
            reward.playerGets.Add(got);
        }
        reward.Add(cards, item, Profile.Language);
    }

    void Give(Good good, string choice, Reward reward)
    {
        var (code, count) = good;
        var item = ItemOf(code);
        if (item.Draw is not null)
        {
            Deal(good, item, choice, reward);
            // For the missions a pack is a pack, also out of the mailbox.
            if (CardPacks.IsPack(item.Code)) Did(CardPacks.Opened, count);
            return;
        }
        if (RecordBoxes.Find(this, code) is { } box)
        {
            for (int i = 0; i < count; i++)
            {
                var record = Tables.Item[Luck.Draw(box, b => b.Value).Key];
                Keep(record.Code, 1);
                reward.traitBoxes.Add(new { imgPath = item.Picture, items = new[] { new { name = record.Name.In(Profile.Language), imgPath = record.Picture } } });
            }
            reward.Add(good, item, Profile.Language);
            return;
        }
        if (code == Good.ClanPoint) good = new(code, count = Math.Min(count, ClanRewards.Room(this)));
        if (item.Category == "TOKEN") Mark(code, count);
        else Keep(code, count);
        reward.Add(good, item, Profile.Language);
    }

    void Keep(string code, int count)
    {
        switch (code)
        {
            case Good.Ap: Purse.Ap += count; break;
            case Good.Cash: Purse.FreeCash += count; break;
            case Good.Energy: Purse.Energy.Add(count, Now); break;
            case Good.Ticket: Purse.Ticket.Add(count, Now); break;
            default: Purse.Items[code] = Purse.Items.GetValueOrDefault(code) + count; break;
        }
        Note(code, count);
    }

    void Take(Good good)
    {
        var (code, count) = good;
        Note(code, -count);
        switch (code)
        {
            case Good.Ap: Purse.Ap -= count; break;
            case Good.Cash:
                int free = Math.Min(count, Purse.FreeCash);
                Purse.FreeCash -= free;
                Purse.PaidCash -= count - free;
                break;
            case Good.Energy: Purse.Energy.Add(-count, Now); break;
            case Good.Ticket: Purse.Ticket.Add(-count, Now); break;
            case Good.Mileage: Purse.Mileage -= count; break;
            default:
                if ((Purse.Items[code] -= count) == 0) Purse.Items.Remove(code);
                break;
        }
    }

    // While energy time runs, games cost no energy.
    bool IsFree(string code) => code == Good.Energy && Part<EnergyTime>().IsRunning(Now);

    Refusal Missing(string code) => code switch
    {
        Good.Ap => new("NOT_ENOUGH_AP", new { soldOut = !Shop.IsApLeft(this) }),
        Good.Cash => new("NOT_ENOUGH_CASH", new { soldOut = !Packages.IsCashLeft(this) }),
        Good.Energy => new("NOT_ENOUGH_ENERGY", RefillOffer("ENERGY")),
        Good.Ticket => new("NOT_ENOUGH_TICKET", RefillOffer("TICKET")),
        Good.Mileage => new("NOT_ENOUGH_MILEAGE"),
        _ => new("NOT_EXIST_TEAM_ITEM"),
    };
}
