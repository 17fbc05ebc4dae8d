namespace Game;

/// <summary>The album's filter of grades.</summary>
public sealed class PlayerAlbumGradeList
{
    public enum GRADE_TYPE { NORMAL, SPECIAL, MONSTER, FRANCHISE, ULTIMATE }
}
