namespace Server;

/// <summary>Skills that are given up count for the club: at each mark a gift waits.</summary>
static class SkillMileage
{
    const string token = "SKILL_MILEAGE";
    static readonly LocalText title = new("Skill mileage", "스킬 마일리지", "スキルマイレージ", "技能里程", "Millas de habilidad"),
        content = new("A gift for {0} points of skill mileage.", "스킬 마일리지 {0}점 선물입니다.", "スキルマイレージ{0}ポイントのギフトです。", "技能里程{0}點的禮物。", "Un regalo por {0} puntos de millas de habilidad.");

    public static void Add(Club club, int points)
    {
        Prepare(club);
        if (points > 0) club.Mark(token, points);
    }

    /// <summary>Each gift has a mark of its own until it is taken.</summary>
    public static void Prepare(Club club)
    {
        var kept = club.Part<SkillGifts>();
        if (kept.IsReady) return;
        kept.IsReady = true;
        club.Mark(token, 0);
        foreach (int mark in SkillRules.Of(club).Rewards.Keys) club.Mark(RewardOf(mark));
    }

    public static object Tokens(Club club)
    {
        Prepare(club);
        return club.Purse.Tokens.Where(t => t.Key.StartsWith(token, StringComparison.Ordinal)).Select(t => new { tokenCode = t.Key, cnt = t.Value.Count, lastDepositDate = t.Value.Deposited });
    }

    /// <summary>Sends all gifts that are due. After the last mark it begins anew.</summary>
    [Post("/skillMileage/reward")]
    public static object Claim(Club club)
    {
        Prepare(club);
        var (tokens, rewards) = (club.Purse.Tokens, SkillRules.Of(club).Rewards);
        int points = tokens[token].Count, last = rewards.Keys.Max();
        var due = rewards.Where(r => r.Key <= points && tokens.ContainsKey(RewardOf(r.Key))).ToList();
        if (due.Count == 0) throw new Refusal("INVALID_REQUEST");
        var lines = new List<string>();
        foreach (var (mark, goods) in due)
        {
            PostBox.Send(club, new Gift { Title = title, Content = content.Fill(mark), Goods = [.. goods] });
            lines.AddRange(goods.Select(g => $"{club.Tables.Item[club.CodeOf(g)].Name.In(club.Profile.Language)} ×{g.Count}"));
            tokens.Remove(RewardOf(mark));
        }
        if (points >= last)
        {
            tokens[token].Count -= last;
            foreach (int mark in rewards.Keys) club.Mark(RewardOf(mark));
        }
        return new { reward = new { content = string.Join('\n', lines) }, tokens = Tokens(club) };
    }

    static string RewardOf(int mark) => $"{token}_{mark}_REWARD";
}

/// <summary>Whether the club has its marks for the gifts of skill mileage.</summary>
public sealed class SkillGifts
{
    public bool IsReady;
}
