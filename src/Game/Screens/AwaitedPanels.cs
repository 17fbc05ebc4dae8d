// Panels that features still have to bring. Whoever writes one in a file of its own deletes it here.
namespace Game;

/// <summary>The first page of a player's profile, which the skills belong to.</summary>
public abstract class PlayerProfileInfo : Component
{
    public abstract void updatePlayer(TeamPlayer player, bool refreshStatusBar, bool isSetSkill);
    public abstract bool processError(string errorCode, JsonNode? errorParams);
}
