using System.Net;
using Portraits;
using SkiaSharp;

namespace Tests;

public class PortraitTests
{
    [Fact]
    public void People_look_as_their_number_says()
    {
        var folder = Path.Combine(GameContent.Folder, "world");
        var artist = new PortraitArtist(folder);
        foreach (var sample in JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "portraits", "portraits.json")))!["samples"]!.AsArray())
        {
            var features = artist.Choose((int)sample!["id"]!, (string)sample["role"]!);
            Assert.All(sample.AsObject().Where(f => f.Key is not ("id" or "role" or "club")), f => Assert.Equal($"{f.Value}", features[f.Key]));
        }
    }

    [Fact]
    public async Task The_server_draws_the_picture_of_a_card_and_nothing_else()
    {
        await using var host = await ServerHost.WithClub();
        var card = (await host.LogIn("4711471147114711"))["roster"]!["players"]![0]!;
        using var http = new HttpClient();
        using var picture = SKBitmap.Decode(await http.GetByteArrayAsync($"{host.Server.Address}/1/iphonehd/{card["imgPath"]}"));
        Assert.Equal((400, 460), (picture.Width, picture.Height));
        Assert.NotEmpty(await http.GetByteArrayAsync($"{host.Server.Address}/person/0/0_1.png"));
        foreach (var path in new[] { "person/1/NOBODY_1.png", $"{card["imgPath"]}".Replace("person/", "person/0"), "person/0/ABC_1.png", "person/..%2f..%2fserver.db", "server.db" })
            Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync($"{host.Server.Address}/{path}")).StatusCode);
    }
}
