namespace Tests;

public sealed class FilmTests : SceneTest
{
    [Theory]
    [InlineData("film/DraftFilm", false, 1, 3)]
    [InlineData("film/DraftFilm", true, 0, .2f)]
    [InlineData("film/Nowhere", false, 0, .1f)]
    public void A_film_of_the_server_plays_until_it_ends_or_somebody_touches_the_screen(string path, bool isTouched, float least, float most)
    {
        GameContent.SignIn();
        bool isOver = false;
        var video = new Node("video", stage.Root).Add<StreamVideo>();
        video.PlayMovie(path, stage.CameraOf(video.Node), () => isOver = true, StreamVideo.SOURCE_TYPE.URL);
        if (isTouched) stage.Touch.Down(10, 10);
        Run(least);
        Assert.Equal(least == 0 && path.EndsWith("Nowhere"), isOver);
        Run(most);
        Assert.True(isOver);
    }
}
