namespace Game;

// Another language while the game goes on. Labels follow by themselves; what the server has written is asked for again.
public sealed partial class UILobby
{
    /// <summary>If the server doesn't answer, everything stays in the old language, and the player can try again.</summary>
    public void ChangeLanguage(DeviceLanguage language)
    {
        var before = LanguageManager.Instance.CurrentLangType;
        LanguageManager.Instance.saveLanguage(language);
        Ask(() => KivNetAPI.AuthRefresh(this, ResUpdateList.Instance.getVersion(), data =>
        {
            CommonController.ApplyAuthRefresh(data);
            Ask(() => KivNetAPI.GetRoster(this, roster =>
            {
                GameContext.Instance.SetRoster(new(roster), true);
                MetaInfoManager.Instance.LoadMeta(() => OpenAnew().Forget(this));
            }));
        }));

        void Ask(Action request) => KivNetAPI.Watch(() =>
        {
            LanguageManager.Instance.saveLanguage(before);
            ServerErrorPopup.create(false, _ => ChangeLanguage(language), null, false, true);
        }, request);
    }

    async Task OpenAnew()
    {
        if (PushManager.Instance is var push && push != null) push.registerAll();
        if (SceneObjectPool.Instance is var parked && parked != null) parked.Reset();
        await AskForLobby();
        if (currentLayer is MainLayer) ReturnToMain();
    }
}
