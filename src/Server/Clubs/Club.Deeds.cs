namespace Server;

// Achievements.
public sealed partial class Club
{
    readonly List<object> completed = [];

    /// <summary>The answer member "completeAchvs": the achievements that this request completed.</summary>
    public object CompleteAchvs => completed;

    /// <summary>Counts something that achievements reward, such as "LEAGUE_WIN".</summary>
    public void Did(string action, int count = 1)
    {
        ClanRewards.Count(this, action, count);
        var counts = Part<Deeds>().Counts;
        int before = counts.GetValueOrDefault(action), now = counts[action] = before + count;
        foreach (var achievement in Tables.File("achievements").EnumerateArray())
        {
            if (achievement.GetProperty("action").GetString() != action) continue;
            int lv = 0, maxLv = achievement.GetProperty("levels").GetArrayLength();
            foreach (var level in achievement.GetProperty("levels").EnumerateArray())
            {
                lv++;
                int goal = level.GetProperty("goal").GetInt32();
                if (goal <= before || goal > now) continue;
                completed.Add(new
                {
                    title = LocalText.Read(achievement.GetProperty("title")).In(Profile.Language), lv, maxLv, descr = LocalText.Read(achievement.GetProperty("descr")).Fill(goal).In(Profile.Language),
                    ap = level.GetProperty("ap").GetInt32(), recvBadge = lv == maxLv, badgeCode = achievement.GetProperty("badgeCode").GetString(),
                });
            }
        }
    }
}
