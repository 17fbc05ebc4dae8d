using System.Globalization;

namespace Game;

/// <summary>The skill book: every skill by whom it is for, with what each of its levels does.</summary>
public sealed class SkillBookLayer : CommonLayer
{
    public enum SkillCategory
    {
        SKILL_CATEGORY_FIELDER = 1, SKILL_CATEGORY_PICTCHER, SKILL_CATEGORY_FIELDER_ACE, SKILL_CATEGORY_PICTCHER_ACE, SKILL_CATEGORY_TEAM,
    }

    const int TeamTitle = 9, LongestLine = 3;
    const string Chosen = "chosen";

    sealed record Choice(string? Skill, int Level);

    [Node] Label m_lbSkillName = null!, m_lbAcePlayerName = null!, m_lbNormalPos = null!, m_lbDscr = null!;
    [Node] KivSwitch m_switchPlayerName = null!;
    [Node] TextureWidget texSelected = null!;
    [Node] Node m_tableRight = null!, _grid_1line = null!, _grid_2line = null!;
    [Node] ScrollView m_panel = null!, _scrollViewLeftDscr = null!;
    [Node] SkillBookList m_goSkillbookList = null!;
    [Node] SkillBookLeftSlot _goLeftSlot = null!;
    [Node] KivRadio radioTab = null!;
    readonly List<SkillBookList> m_skillBookList = [];
    readonly List<SkillBookLeftSlot> _listLeftSlot = [];
    SkillBookInfo? m_pInfo;
    SkillCategory m_selectedTab;
    SkillBookListSlot? m_pSelectedSlot;
    string? m_selectedSkillCode;
    int m_selectedLevel;

    bool IsFielderTab => m_selectedTab is SkillCategory.SKILL_CATEGORY_FIELDER or SkillCategory.SKILL_CATEGORY_FIELDER_ACE;

    /// <summary>Back from another screen, the same level of the same skill is open.</summary>
    public override void SetInfo(JsonNode data)
    {
        var chosen = GetPreObj(Chosen, false) as Choice;
        SetInfo(data, GetPreTabType(true) is > 0 and var tab ? (SkillCategory)tab : SkillCategory.SKILL_CATEGORY_FIELDER, chosen?.Skill);
        if (chosen is not null && chosen.Level < _listLeftSlot.Count) Select(_listLeftSlot[chosen.Level]);
        SetTabTypeForParam(() => (int)m_selectedTab);
        SetUpdateJob();
    }

    public override bool CommonUpdateJob()
    {
        SetObjForParam(Chosen, m_pSelectedSlot == null ? null : new Choice(m_pSelectedSlot.Skill.skillCodes.FirstOrDefault(), m_selectedLevel));
        return base.CommonUpdateJob();
    }

    public void SetInfo(JsonNode data, SkillCategory category, string? selectedSkill)
    {
        (m_pInfo, m_selectedSkillCode) = (new(data), selectedSkill);
        _goLeftSlot.Node.Active = m_goSkillbookList.Node.Active = false;
        // Cards of the great and the old also have skills that everybody can learn.
        m_selectedTab = selectedSkill is null || Has(category) ? category : Enum.GetValues<SkillCategory>().Where(Has).DefaultIfEmpty(category).First();
        radioTab.SetToggle($"{(int)m_selectedTab}");
        Show();

        bool Has(SkillCategory tab) => KeysOf(tab).Any(key => Of(key).Exists(s => s.skillCodes.Contains(selectedSkill!)));
    }

    static string[] KeysOf(SkillCategory tab) => tab switch
    {
        SkillCategory.SKILL_CATEGORY_FIELDER => ["F"],
        SkillCategory.SKILL_CATEGORY_PICTCHER => ["P"],
        SkillCategory.SKILL_CATEGORY_FIELDER_ACE => ["AF", "AT_F"],
        SkillCategory.SKILL_CATEGORY_PICTCHER_ACE => ["AP", "AT_P"],
        _ => ["CF", "CP"],
    };

    void onTabClick()
    {
        var tab = (SkillCategory)int.Parse(radioTab.PressedButtonKey);
        if (tab == m_selectedTab) return;
        (m_selectedTab, m_selectedSkillCode) = (tab, null);
        Show();
    }

    // ---- the list

    void Show()
    {
        foreach (var group in m_skillBookList) group.Node.DestroyNow();
        m_skillBookList.Clear();
        m_pSelectedSlot = null;
        var lists = KeysOf(m_selectedTab);
        if (m_selectedTab == SkillCategory.SKILL_CATEGORY_TEAM)
        {
            AddGroup(Of(lists[0]), 2);
            AddGroup(Of(lists[1]), 5);
        }
        else
        {
            var places = SkillPlaces.Of(IsFielderTab);
            foreach (var place in places) AddGroup(At(Of(lists[0]), place), SkillPlaces.TitleOf(place, IsFielderTab));
            if (lists.Length > 1) foreach (var place in places[..2]) AddGroup(At(Of(lists[1]), place), TeamTitle);
        }
        m_panel.ResetPosition();
        var all = m_skillBookList.SelectMany(g => g.Slots).ToList();
        var wanted = m_selectedSkillCode is { } code ? all.Find(s => s.Skill.skillCodes.Contains(code)) : null;
        if (wanted != null) ScrollTo(wanted);
        else wanted = all.FirstOrDefault();
        if (wanted != null) Select(wanted);
    }

    List<SkillInfo> Of(string key) => m_pInfo?.skillLists.GetValueOrDefault(key) ?? [];

    static List<SkillInfo> At(List<SkillInfo> skills, string key) => skills.FindAll(s => SkillPlaces.Has(key, s.skillPlayerPos));

    void AddGroup(List<SkillInfo> skills, int title)
    {
        if (skills.Count == 0) return;
        var group = Rows.Add<SkillBookList>(m_goSkillbookList.Node, m_tableRight);
        group.SetInfo(skills.OrderBy(s => s.title, LanguageManager.Instance.Collation.GetStringComparer(CompareOptions.None)), title, this);
        m_skillBookList.Add(group);
    }

    void ScrollTo(SkillBookListSlot slot)
    {
        m_tableRight.Get<Table>()!.Reposition();
        float above = -m_panel.Node.ToLocal(slot.Node.ToWorld(default)).Y, room = m_panel.panel.ClipSize.Y;
        if (above > room / 2) m_panel.MoveRelative(new(0, above - room / 2, 0));
        m_panel.RestrictWithinBounds(true);
    }

    // ---- one skill

    internal void Select(SkillBookListSlot slot)
    {
        if (slot == m_pSelectedSlot) return;
        if (m_pSelectedSlot != null) m_pSelectedSlot.SetSelected(false);
        m_pSelectedSlot = slot;
        slot.SetSelected(true);
        var info = slot.Skill;
        m_switchPlayerName.SetCase(info.playerName != "" ? "Ace" : "normal");
        (m_lbAcePlayerName.Text, m_lbNormalPos.Text) = (info.playerName, $"({KivUtils.GetSkillPlayerPosLocalMapping(info.skillPlayerPos)})");
        foreach (var old in _listLeftSlot) old.Node.DestroyNow();
        _listLeftSlot.Clear();
        var grid = info.skills.Count > LongestLine ? _grid_2line : _grid_1line;
        for (int i = 0; i < info.skills.Count; i++)
        {
            var level = Rows.Add<SkillBookLeftSlot>(_goLeftSlot.Node, grid);
            level.SetInfo(info.skills[i], info.skills.Count == 1 ? LongestLine : info.skills.Count - i, this);
            _listLeftSlot.Add(level);
        }
        // Whoever comes from a card's skill sees the level that the card has.
        int own = m_selectedSkillCode is { } code ? info.skillCodes.IndexOf(code) : 0;
        if (_listLeftSlot.Count > 0) Select(_listLeftSlot[own > 0 && own < _listLeftSlot.Count ? own : 0]);
        else ShowSkill(info.title, info.descr, info.skillImgPaths.FirstOrDefault() ?? "");
    }

    internal void Select(SkillBookLeftSlot level)
    {
        m_selectedLevel = _listLeftSlot.IndexOf(level);
        foreach (var other in _listLeftSlot) other.SetSelected(other == level && _listLeftSlot.Count > 1);
        ShowSkill(level.Skill.title, level.Skill.descr, level.Skill.imgPath);
    }

    void ShowSkill(string title, string descr, string imgPath)
    {
        (m_lbSkillName.Text, m_lbDscr.Text) = (title, descr);
        KivUtils.SetTexture(imgPath, texSelected);
        _scrollViewLeftDscr.ResetPosition();
    }
}
