namespace Game;

/// <summary>The team deck that a roster has chosen. The server names it; the deck rules fill in kind, name and bonus.</summary>
public sealed class Deck : IEquatable<Deck>
{
    const int LongName = 6, LeastName = 5;

    public int year;
    public string teamCode = "", grade = "";
    public DeckType type = DeckType.NONE;
    public string name = "";
    public int mainStat, subStat;
    /// <summary>The clubs on its logos; only dual decks have a second one.</summary>
    public string? mainTeamCode, subTeamCode;

    public Deck() { }

    public Deck(Deck otherDeck)
    {
        (year, teamCode, grade, type) = (otherDeck.year, otherDeck.teamCode, otherDeck.grade, otherDeck.type);
        (name, mainStat, subStat) = (otherDeck.name, otherDeck.mainStat, otherDeck.subStat);
    }

    /// <summary>The name as shown; none for one of less than five letters.</summary>
    public string? DeckName => name.Length < LeastName ? null : char.IsAsciiDigit(name[3]) ? name.Remove(1, 1) : name;

    public void reset()
    {
        (year, mainStat, subStat, type) = (0, 0, 0, DeckType.NONE);
        teamCode = grade = name = "";
    }

    public bool exist() => grade != "";
    public bool isCentury() => type == DeckType.CENTURY_DIVISION;
    public bool isDual() => type is DeckType.DUAL_TEAM_YEAR or DeckType.DUAL_TEAM or DeckType.DUAL_YEAR or DeckType.DUAL_TEAM_ALLSTAR;
    public bool IsDivisionYear() => type == DeckType.DIVISION_YEAR;
    /// <summary>Whether it begins with few players and is worth more with each grade.</summary>
    public bool HasLowerGrades => type is DeckType.TEAM_YEAR or DeckType.TEAM or DeckType.YEAR;
    public bool isLongName() => isDual() && name.Length > LongName;

    /// <summary>The picture of its grade.</summary>
    public string getTeamDeckGrade() => isDual() ? "D" : isCentury() ? "CENT" : grade;

    /// <summary>Shows grade and name, or hides both when there is no deck.</summary>
    public bool PrintDeck(KivSpriteChanger? sprChanger, Label? lb)
    {
        DeckManager.Instance.SetDeckInfo(this);
        if (sprChanger != null)
        {
            sprChanger.Node.Active = exist();
            if (exist()) sprChanger.SetSprite(getTeamDeckGrade());
        }
        if (lb != null)
        {
            lb.Node.Active = exist();
            if (exist()) lb.Text = DeckName ?? "";
        }
        return exist();
    }

    public bool Equals(Deck? other) => other is not null && (type, year, grade, name) == (other.type, other.year, other.grade, other.name);
    public override bool Equals(object? obj) => Equals(obj as Deck);
    public override int GetHashCode() => HashCode.Combine(type, year, grade, name);
    public static bool operator ==(Deck? a, Deck? b) => a is null ? b is null : a.Equals(b);
    public static bool operator !=(Deck? a, Deck? b) => !(a == b);

    public override string ToString() =>
        $"DeckInfo [{name}]/ type : {type}/ year : {year}/ teamcode : {teamCode}/ grade : {grade}/ name : {name}/ mainStat : {mainStat}/ subStat : {subStat}";
}
