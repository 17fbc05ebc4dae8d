using System.Text;

namespace Tests;

public sealed class FileIOManagerTests : SceneTest
{
    readonly string folder, back;
    readonly byte[] bundle = BundleFile.Write([KeyValuePair.Create("a", new byte[300])]);

    public FileIOManagerTests() => back = (folder = ConfigureManager.AssetBundlesLocalPath) + "/back";

    string Put(string name, byte[] data)
    {
        FileIOManager.BytesConvertToFile(data, $"{folder}/{name}");
        return $"{folder}/{name}";
    }

    [Theory]
    [InlineData("a.prefab", true)]
    [InlineData("b.TEXTURE", true)]
    [InlineData("noending", true)]
    [InlineData("a.bytes", false)]
    [InlineData("a.prefab.manifest", false)]
    [InlineData("aos", false)]
    public void Served_bundles_become_plain_again_and_other_files_stay(string name, bool isBundle)
    {
        var path = Put(name, bundle);
        if (isBundle) FileIOManager.CompressLZMA(folder);
        else ZipUtil.Zip(path, Put("x/" + name, bundle));
        var served = File.ReadAllBytes(path);
        Assert.True(served.Length < bundle.Length);
        for (int i = 0; i < 2; i++)
        {
            FileIOManager.DeCompressLZMAfromFileInfo(new(path), back);
            Assert.Equal(isBundle ? bundle : served, File.ReadAllBytes(path));
        }
        Assert.Empty(Directory.Exists(back) ? Directory.GetFiles(back) : []);
    }

    [Fact]
    public void Tiny_damaged_and_wrongly_named_archives_stay_as_they_are()
    {
        ZipUtil.Zip($"{folder}/wrong.prefab", Put("x/other.prefab", bundle));
        foreach (var path in new[] { Put("tiny.prefab", [1, 2, 3, 4, 5, 6]), Put("torn.prefab", [.. "PK and no more"u8]), $"{folder}/wrong.prefab" })
        {
            var before = File.ReadAllBytes(path);
            FileIOManager.DeCompressLZMAfromFileInfo(new(path), back);
            Assert.Equal(before, File.ReadAllBytes(path));
        }
    }

    [Fact]
    public void The_check_after_a_patch_finds_bundles_that_are_still_compressed()
    {
        FileIOManager.FileSave(AppContext.Instance.ResPath + "resUpdateList_IPHONE_RETINA_v3.dat", "1\n\n0\n");       // this isn't the first run
        Put("aos", BundleFile.Write([KeyValuePair.Create(BundleManifest.AssetName, Encoding.UTF8.GetBytes("plain.prefab\t1\t\ngone.prefab\t2\t\nunlisted.prefab\t3\t\nzipped.prefab\t4\t\n"))]));
        foreach (var name in new[] { "plain.prefab", "unlisted.prefab", "zipped.prefab" }) Put(name, bundle);
        AssetBundleUpdateManager.GetOrCreateInstance().AssetFilesLength = new() { ["plain.prefab"] = 9, ["gone.prefab"] = 9, ["zipped.prefab"] = bundle.Length };
        var (file, path) = Assert.Single(FileIOManager.CheckResoruces()!);
        Assert.Equal(("zipped.prefab", back, PATCH_STATE.CHECK), (file.Name, path, ConfigureManager.CurrentPatchState));
    }

    [Fact]
    public void The_size_list_is_written_and_read()
    {
        Put("a.prefab", new byte[7]);
        FileIOManager.SaveFilesLength(folder);
        Assert.Equal("a.prefab%7\n", File.ReadAllText(folder + "/filedatas.txt"));
        FileIOManager.FileSave(folder + "/filedatas.txt", "a/b.texture%1234\nno sign\nx%12%extra\ny%many\n");
        Assert.Equal(new() { ["a/b.texture"] = 1234, ["x"] = 12 }, FileIOManager.LoadFilesLength(folder + "/filedatas.txt"));
        Assert.Null(FileIOManager.LoadFilesLength(folder + "/nothing.txt"));
    }

    [Fact]
    public void Folders_that_a_deletion_empties_go_with_it()
    {
        Put("aos", []);
        var path = Put("ui/common/x.texture", []);
        FileIOManager.DeleteFile(path);
        FileIOManager.IfDeletedFileCurrentDirectoryIsEmptyDeleteRecursively(path);
        Assert.False(FileIOManager.CheckFolderExists(folder, "ui"));
        Assert.True(FileIOManager.CheckFolderExists(FileIOManager.GetFolderName(folder), "aos"));
        Assert.False(FileIOManager.CheckFolderExists(FileIOManager.GetFolderName(folder), "AOS"));
    }

    [Fact]
    public void Nothing_outside_of_the_resource_folder_is_written_or_deleted()
    {
        var outside = Game.AppContext.Instance.GetPathForDocuments() + "other";
        File.WriteAllText(Directory.CreateDirectory(outside).FullName + "/kept.txt", "kept");
        foreach (var act in new Action<string>[] { p => FileIOManager.FileSave(p, "x"), p => FileIOManager.FileCopy(outside + "/kept.txt", p), FileIOManager.DeleteFile, p => FileIOManager.DeleteDirectory(FileIOManager.GetFolderName(p), true) })
            Assert.Throws<UnauthorizedAccessException>(() => act(folder + "/../../../other/kept.txt"));
        var zip = Game.AppContext.Instance.ResPath + "evil.zip";
        using (var archive = System.IO.Compression.ZipFile.Open(Directory.CreateDirectory(Game.AppContext.Instance.ResPath).FullName + "evil.zip", System.IO.Compression.ZipArchiveMode.Create))
            archive.CreateEntry("../other/kept.txt");
        Assert.Throws<InvalidDataException>(() => ZipUtil.Unzip(zip, Game.AppContext.Instance.ResPath));
        Assert.Equal("kept", File.ReadAllText(outside + "/kept.txt"));
    }

    [Fact]
    public void A_small_archive_does_not_fill_the_disk()
    {
        var (zip, zeros) = (Directory.CreateDirectory(folder) + "/bomb.zip", new byte[1 << 20]);
        using (var archive = System.IO.Compression.ZipFile.Open(zip, System.IO.Compression.ZipArchiveMode.Create))
        using (var entry = archive.CreateEntry("bomb").Open())
            for (int i = 0; i < 300; i++) entry.Write(zeros);
        Assert.Throws<InvalidDataException>(() => ZipUtil.Unzip(zip, folder));
        Assert.False(File.Exists(folder + "/bomb"));
    }

    [Fact]
    public void Product_pictures_are_enciphered_once_and_only_so_that_they_can_be_recognised()
    {
        byte[] png = [0x89, .. "PNG\r\n\x1a\n\0\0\0\rIHDR"u8, 1, 2, 3];
        var path = Put("p.png", png);
        stage.Device.Settings.Set("assetKey", "other");
        stage.Device.Settings.Set("assetIV", "other");
        FileIOManager.ConvertImgToBytes(folder);
        Assert.Equal(png, File.ReadAllBytes(path));
        stage.Device.Settings.Set("assetKey", "LocalBallClubAssets");
        stage.Device.Settings.Set("assetIV", "ycrvxlnzuc");
        for (int i = 0; i < 2; i++) FileIOManager.ConvertImgToBytes(folder);
        Assert.True(FileIOManager.IsEncryptFile(path));
        Assert.Equal(png, CipherManager.Decrypt(File.ReadAllBytes(path), ConfigureManager.AssetBundleEncryptKey, ConfigureManager.AssetBundleIV, EncryptType.AES));
    }
}
