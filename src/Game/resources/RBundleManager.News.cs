using System.Collections;

namespace ClientCore;

// Fetches the page of news while the player already looks at the start window.
public sealed partial class RBundleManager
{
    private const int LargestPicture = 4 << 20;

    /// <summary>Fetches the news with their pictures. A page from before stands in while the server cannot be reached.</summary>
    public void DownloadSeparatelyConfigure()
    {
        m_DetailMessageID = -1;
        if (PathUtils.AfficheDownloadUrl is { Length: > 0 } address) Run(Steps());

        IEnumerator Steps()
        {
            yield return DownloadFile(address, _ => { });
            // Pictures may lie on the server itself, wherever that is today.
            string text = FileUtils.ReadAllText(PathUtils.AfficheFile, false)
                .Replace("<quad name=/", $"<quad name={PathUtils.CombinePath(PathUtils.ContentServer)}");
            string[] pictures = [.. UIAffichePanel.SentPictures(text)];
            foreach (string old in (FileUtils.GetDirFileNames(PathUtils.NewsPictures) ?? [])
                .Select(name => PathUtils.CombinePath(PathUtils.NewsPictures, name))
                .Except(pictures.Select(PathUtils.GetNewsPicture)))
                File.Delete(old);
            foreach (string picture in pictures)
                if (PathUtils.GetNewsPicture(picture) is var file && !File.Exists(file) && HasRoom(LargestPicture))
                    yield return Download(picture, LargestPicture, _ => { }, bytes => FileUtils.WriteAllBytes(file, bytes));
            Scene.Singleton.strAffiche = text.Trim();
        }
    }
}
