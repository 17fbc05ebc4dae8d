namespace Game;

/// <summary>Keeps completed achievements until their moment has come, for screens that show something else first.</summary>
public sealed class AchievementManager : SingletonBehaviour<AchievementManager>
{
    List<CompleteAchv> completeAchvs = [];

    public static new AchievementManager Instance => GetOrCreateInstance();

    public List<CompleteAchv> GetAchievementList(JsonNode? answer) => completeAchvs = CompleteAchv.Of(answer);

    public bool HasAchievement() => completeAchvs.Count > 0;

    /// <summary>Shows them and then goes on, or goes on at once when there are none.</summary>
    public void CreatePopup(CompleteAchvPopup.Callback? selector) => CompleteAchvPopup.Announce(completeAchvs, selector);

    public void InitAndCreatePopup(JsonNode? answer, CompleteAchvPopup.Callback? selector)
    {
        GetAchievementList(answer);
        CreatePopup(selector);
    }

    public void ClearAchievementList() => completeAchvs = [];
}
