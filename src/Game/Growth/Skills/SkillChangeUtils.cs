namespace Game;

/// <summary>The level of a skill, and the mileage that it earns when it is given up.</summary>
public static class SkillChangeUtils
{
    public const int HighestLevel = 3;

    /// <summary>0 for a skill that nobody knows.</summary>
    public static int LevelOf(Skill skill) => MetaInfoManager.Instance.GetMetaInfoSkill()?.dictMetaSkill.GetValueOrDefault(GetSkillCode(skill.imgPath))?.lv ?? 0;

    public static int GetSkillExchangeMileage(Skill? skill, TeamPlayer teamPlayer)
    {
        if (skill is null || string.IsNullOrEmpty(skill.imgPath) || IsMileageZeroPlayer(teamPlayer)) return 0;
        if (teamPlayer.playerType == PlayerType.CLASSIC) return GetMinMileage();
        var table = MetaInfoManager.Instance.GetMetaInfoSkill();
        var code = GetSkillCode(skill.imgPath);
        if (table is null || !table.dictMetaSkill.TryGetValue(code, out var known)) return 0;
        return table.IsTeamSkill(code) ? GetMinMileage() : GameConstant.skillMileage.ElementAtOrDefault(known.lv - 1);
    }

    /// <summary>The highest level that his club's skill can have: each upgrade opens one more, as far as there are some.</summary>
    public static int GetTeamSkillLimit(TeamPlayer player)
    {
        int opened = player.upgradeCnt + 1;
        var table = MetaInfoManager.Instance.GetMetaInfoSkill();
        return Math.Min(opened, table?.info.Where(s => table.IsTeamSkill(s.skillCode)).Select(s => s.lv).DefaultIfEmpty(opened).Max() ?? opened);
    }

    public static bool IsMileageZeroPlayer(Player player) => player.playerType is PlayerType.SEASON or PlayerType.PREVIEW;
    public static int GetMinMileage() => GameConstant.skillMileage.Count == 0 ? 1 : GameConstant.skillMileage.Min();
    /// <summary>The name of its picture's file.</summary>
    public static string GetSkillCode(string skillPath) => Path.GetFileNameWithoutExtension(skillPath);
}
