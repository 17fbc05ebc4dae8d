namespace Game.QmxNexo2Plugin;

/// <summary>The account platform. Each call returns a code at once; where a target is named, it later gets the answer as JSON text.</summary>
public interface IQmxNexo2Plugin
{
    int Initialize();
    int InitializeEx();
    int Uninitialize();
    int Auth(string callbackObject, string callbackFunction);
    int Logout(string callbackObject, string callbackFunction);
    int GuestAcquireUid(string callbackObject, string callbackFunction);
    int GuestBind(string guestUid, string candidateUid, string callbackObject, string callbackFunction);
    int ShowDialog(string relativePath, string callbackObject, string callbackFunction);
    int AsyncRequest(string requestName, string? param, string callbackObject, string callbackFunction);
    int SocialRequest(string socialService, string requestName, string? param, string callbackObject, string callbackFunction);
    int PgsLoginProc(string callbackObject, string callbackFunction);
    int GetIsPGS();
    int SetOption(string key, string value);
    int ShowDialogForChatbot(string chatbotParam, string callbackObject, string callbackFunction);
}
