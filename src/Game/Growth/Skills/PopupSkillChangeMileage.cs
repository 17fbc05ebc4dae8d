namespace Game;

/// <summary>The old skill turns into mileage, and the new one appears.</summary>
public sealed class PopupSkillChangeMileage : UIPopup
{
    [Node] TextureWidget beforeSkillTex = null!, afterSkillTex = null!;
    [Node] Label beforeSkillLabel = null!, afterSkillLabel = null!, mileageLabel = null!;
    [Node] SkillLevelMark beforeLevel = null!, afterLevel = null!;
    Action? callbackAnimFinished;

    public static void create(Skill beforeSkill, Skill afterSkill, int mileagePoint, Action callbackAnimFinished, bool isAccumulate)
    {
        var popup = Open<PopupSkillChangeMileage>("popup_skillChangeMileage", isAccumulate);
        popup.callbackAnimFinished = callbackAnimFinished;
        popup.SetInfo(beforeSkill, afterSkill, mileagePoint);
    }

    public void ShowSample(JsonNode data) => SetInfo(new Skill(JsonUtils.GetNode(data, "before")), new(JsonUtils.GetNode(data, "after")), JsonUtils.GetInt(data, "mileage"));

    void SetInfo(Skill before, Skill after, int mileage)
    {
        IsSkipMode = true;
        SoundPlayer.Instance.Play(SoundPlayer.SOUND_EF_SKILLCHANGE_NEW);
        KivUtils.SetTexture(before.imgPath, beforeSkillTex);
        KivUtils.SetTexture(after.imgPath, afterSkillTex);
        beforeLevel.SetInfo(before);
        afterLevel.SetInfo(after);
        (beforeSkillLabel.Text, afterSkillLabel.Text, mileageLabel.Text) = (before.title, after.title, $"{mileage}");
    }

    [FromClip] void PlayAfterSound() => SoundPlayer.Instance.Play(SoundPlayer.SOUND_EF_SKILLCHANGE_REFRESH);
    [FromClip] void AnimFinished() => callbackAnimFinished?.Invoke();

    public override void onBackBtnClick() { }
}
