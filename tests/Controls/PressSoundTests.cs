namespace Tests;

public class PressSoundTests : SceneTest
{
    const string Looks = "<stack name='normal'/><stack name='select'/>", Size = "touch='true' size='60'";

    sealed class Pressed : Component
    {
        void OnPressed() { }
    }

    static string Heard() => string.Join(" ", SoundPlayer.Instance.m_listAudioSlot.Select(s => s.audioSource).Where(a => a.IsPlaying).Select(a => a.Clip!.Name));

    [Theory]
    [InlineData("<button name='it' click='OnPressed' w='60'/>", SoundPlayer.SOUND_TAP)]
    [InlineData("<button name='it' click='OnPressed' sound='close' w='60'/>", SoundPlayer.SOUND_CLOSE)]
    [InlineData($"<stack name='it' click='OnPressed' sound='slot' {Size}/>", SoundPlayer.SOUND_CLOSE)]
    [InlineData($"<stack name='it' click='OnPressed' sound='back' {Size}/>", SoundPlayer.SOUND_BACK)]
    [InlineData($"<stack name='it' click='OnPressed' sound='none' {Size}/>", "")]
    [InlineData($"<stack name='it' {Size}/>", "")]                                                            // takes no clicks
    [InlineData($"<stack name='it' is='KivToggleButton' {Size}>{Looks}</stack>", SoundPlayer.SOUND_TAP)]
    [InlineData($"<stack name='it' is='KivToggleButton' Disabled='true' {Size}>{Looks}</stack>", "")]
    [InlineData("<row is='KivRadio' OnPressed='OnPressed'><tab name='it' text='A' w='60'/><tab text='B' w='60'/></row>", SoundPlayer.SOUND_TAB)]
    [InlineData("<row is='KivRadio' QuietAgain='true' OnPressed='OnPressed'><tab name='it' Key='a' text='A' w='60'/><tab Key='b' text='B' w='60'/></row>", "")]
    [InlineData("<row is='KivRadio' QuietAgain='true' OnPressed='OnPressed'><tab Key='a' text='A' w='60'/><tab name='it' Key='b' text='B' w='60'/></row>", SoundPlayer.SOUND_TAB)]
    public void A_press_sounds_once_as_its_template_says(string xml, string sound)
    {
        Tap(Make($"<stack is='Pressed'>{xml}</stack>").Find("it")!);
        Assert.Equal(sound, Heard());
    }

    [Theory]
    [InlineData("commonOKPopup", null, SoundPlayer.SOUND_CLOSE)]
    [InlineData("PopupSetting_2", "btnCancel", SoundPlayer.SOUND_CLOSE)]
    [InlineData("LadderMatchPopup", null, "")]                                  // nobody leaves it
    [InlineData("BadgeAlbumLayer", "btnBack", SoundPlayer.SOUND_BACK)]
    [InlineData("LeaguePlayerExpListLayer", null, SoundPlayer.SOUND_BACK)]
    public void The_back_key_sounds_once_and_as_the_button_beside_the_title(string template, string? button, string sound)
    {
        KivUtils.GetOrCreateInstance();                 // which takes the key
        foreach (var press in new Action<Node>?[] { _ => stage.Keyboard.Press(Key.Escape), button is null ? null : screen => Tap(screen.Find(button)!) })
        {
            if (press is null) continue;
            var screen = GameContent.Show(template);
            if (screen.Get<CommonLayer>() is var layer && layer != null) layer.SetCurrLayer();
            Run(.5f);
            SoundPlayer.Instance.StopAllSound();
            press(screen);
            Run(.02f);
            Assert.Equal(sound, Heard());
            screen.DestroyNow();
        }
    }
}
