namespace Server;

/// <summary>The post box: notices, and gifts to be received.</summary>
static class PostBox
{
    const int mostMails = 100;

    /// <summary>Any feature may send something.</summary>
    public static void Send(Club club, Gift gift)
    {
        (gift.Id, gift.From) = (++club.Part<Post>().LastId, club.Server.Feature);
        if (gift.Days > 0) gift.Expires = club.Now + gift.Days * ServerClock.OneDay;
        club.Part<Post>().Gifts.Add(gift);
    }

    /// <summary>Old notices give way to new ones, but none with a reward that waits.</summary>
    public static void Send(Club club, Mail mail)
    {
        var post = club.Part<Post>();
        mail.Id = ++post.LastId;
        post.Mails.Insert(0, mail);
        while (post.Mails.Count > mostMails && post.Mails.FindLastIndex(m => !IsReward(m)) is > 0 and var old) post.Mails.RemoveAt(old);
    }

    /// <summary>Pays all of these. What asks for a choice first, or finds no room in the roster, waits in the post box.</summary>
    public static Reward Deliver(Club club, IReadOnlyCollection<Good> goods)
    {
        List<Good> ready = [], waiting = [];
        foreach (var good in goods) (club.CanTake([.. ready, good]) ? ready : waiting).Add(good);
        var reward = club.Pay(ready);
        foreach (var good in waiting)
        {
            var item = club.Tables.Item[good.Code];
            Send(club, new Gift { Title = item.Name, Content = item.Descr, Goods = [good] });
            reward.AddWaiting(good, item, club.Profile.Language);
        }
        return reward;
    }

    public static int Waiting(Club club) => Gifts(club).Count + club.Part<Post>().Mails.Count(m => m.New);

    /// <summary>Notices are new until they have been shown, rewards until they are received.</summary>
    [Get("/mailBox")]
    public static object Open(Club club)
    {
        var answer = new { gifts = ViewGifts(club), mails = ViewMails(club) };
        foreach (var mail in club.Part<Post>().Mails) mail.New = IsReward(mail);
        return answer;
    }

    /// <summary>Some gifts ask for a choice first.</summary>
    [Post("/gifts/{teamGiftId}")]
    public static object ReceiveGift(Club club, int teamGiftId, string option = "")
    {
        var gift = Gifts(club).Find(g => g.Id == teamGiftId) ?? throw new Refusal(teamGiftId <= club.Part<Post>().LastId ? "ALREADY_RECV_GIFT" : "NOT_EXIST_GIFT");
        if (!ClanRewards.HasRoom(club, gift.Goods)) throw new Refusal("EXCEED_MAX_CP");
        var reward = club.Pay(GoodsOf(club, gift), option);
        Gifts(club).Remove(gift);
        return new { team = club.Team, roster = club.Roster, gifts = ViewGifts(club), reward };
    }

    /// <summary>All but those that ask for a choice, players without room in the roster, and clan points beyond the purse.</summary>
    [Post("/gifts/@all")]
    public static object ReceiveAllGifts(Club club)
    {
        List<Gift> ready = [];
        foreach (var gift in Gifts(club))
        {
            List<Good> goods = [.. ready.SelectMany(g => g.Goods), .. gift.Goods];
            if (club.CanTake(goods) && ClanRewards.HasRoom(club, goods)) ready.Add(gift);
        }
        if (ready.Count == 0 && LackFor(club) is { Length: > 0 } lack) throw new Refusal(lack);
        var reward = ready.Count == 0 ? null : club.Pay(ready.SelectMany(g => GoodsOf(club, g)));
        Gifts(club).RemoveAll(ready.Contains);
        return new { team = club.Team, roster = club.Roster, gifts = ViewGifts(club), reward, lack = LackFor(club) };
    }

    // Why a gift stays that asks for no choice.
    static string LackFor(Club club) => Gifts(club).Find(g => !g.Goods.Exists(club.NeedsChoice)) is not { } full ? "" : club.CanTake(full.Goods) ? "EXCEED_MAX_CP" : "EXCEED_ROSTER_LIMIT";

    // Each is paid in the name of who sent it.
    static IEnumerable<Good> GoodsOf(Club club, Gift gift)
    {
        club.Server.Feature = gift.From;
        foreach (var good in gift.Goods) yield return good;
    }

    [Post("/mailBox/{teamMailId}")]
    public static object ReceiveMail(Club club, int teamMailId)
    {
        var mail = club.Part<Post>().Mails.Find(m => m.Id == teamMailId) ?? throw new Refusal("NOT_EXIST_MAIL");
        return Receive(club, IsReward(mail) ? [mail] : throw new Refusal("ALREADY_RECV_MAIL"));
    }

    [Post("/mailBox/@all")]
    public static object ReceiveAllMails(Club club) => Receive(club, club.Part<Post>().Mails.Where(IsReward).ToList());

    static object Receive(Club club, List<Mail> mails)
    {
        var reward = mails.Count == 0 ? null : club.Pay(mails.SelectMany(m => new[] { new Good(Good.Ap, m.Ap), new Good(Good.Cash, m.Cash) }).Where(g => g.Count > 0));
        foreach (var mail in mails) mail.New = false;
        return new { team = club.Team, mails = ViewMails(club), reward };
    }

    static bool IsReward(Mail mail) => mail.New && mail.Ap + mail.Cash > 0;

    static List<Gift> Gifts(Club club)
    {
        var gifts = club.Part<Post>().Gifts;
        gifts.RemoveAll(g => g.Expires != 0 && g.Expires <= club.Now);
        return gifts;
    }

    static object ViewGifts(Club club) => Gifts(club).ConvertAll(g => new
    {
        teamGiftId = g.Id, giftCategory = g.Category, title = g.Title.In(club.Profile.Language), content = g.Content.In(club.Profile.Language),
        imgPath = club.PictureOf(g.Goods[0].Code), expireDate = g.Expires, coreRewardCode = g.Goods[0].Code, coreRewardImg = "",
    });

    static object ViewMails(Club club) => club.Part<Post>().Mails.ConvertAll(m => new
    {
        mailId = m.Id, mailType = m.Size, buttonType = m.Ap > 0 ? "AP" : m.Cash > 0 ? "CASH" : "", linkType = m.Link == "" ? "" : "INAPP_LINK", url = "", inAppLink = m.Link, imgUrl = m.Cash > 0 ? "item/cash-trio" : m.Ap > 0 ? "item/points-bag" : "item/megaphone",
        title = m.Title.In(club.Profile.Language), mailMsg = News.Said(club, m.Text), @new = m.New,
    });
}
