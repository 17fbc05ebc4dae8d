namespace Game;

/// <summary>A choice in the album's filter of grades, and whether it starts on.</summary>
public sealed class GradeData(PlayerAlbumGradeList.GRADE_TYPE gradeType, bool initState)
{
    public readonly PlayerAlbumGradeList.GRADE_TYPE gradeType = gradeType;
    public readonly bool initState = initState;
}
