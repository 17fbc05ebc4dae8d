namespace Game.QmxNexo2Plugin;

/// <summary>What can be asked of a social network.</summary>
public static class SocialRequestType
{
    public const string Share = "social/share_app_activity", AppMessage = "social/send_app_message", AppInvitation = "social/send_app_invitation",
        InvitationList = "social/request_invitation_list", Query = "social/query", BusinessModel = "social/business_model",
        InviteDialog = "social/invite_dialog", ReceivedInvite = "social/received_invite", UserProfileImage = "social/user_profile_image";
}
