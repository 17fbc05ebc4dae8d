namespace Server;

/// <summary>Every skill there is, by whom it is for.</summary>
static class SkillBook
{
    [Get("/skillAlbum/@all")]
    public static object Show(Club club)
    {
        var language = club.Profile.Language;
        return new
        {
            skillAlbumItems = club.Tables.Skills.Values.GroupBy(s => s.Category).ToDictionary(g => g.Key, g => g.GroupBy(s => s.Name).Select(levels =>
            {
                var all = levels.OrderByDescending(s => s.Lv).ToList();
                return new
                {
                    title = all[0].Title.In(language), teamCode = "", skillPlayerPosDescr = "", skillPlayerPos = all[0].Position, skillImgPaths = all.Select(s => s.Picture), playerName = "",
                    maxLv = all.Count, descr = all[0].Descr.In(language), skillCodes = all.Select(s => s.Code),
                    skills = all.Select(s => new { title = s.Title.In(language), descr = s.Descr.In(language), imgPath = s.Picture }),
                };
            })),
        };
    }
}
