using System.Collections;

namespace ClientCore;

// Fetches single files from the content server.
public sealed partial class RBundleManager
{
    private const int LargestText = 1 << 20;

    // A server that says nothing for so long is not asked again in this run.
    private const float Patience = 3;

    private bool _isServerSilent;

    public Web? wwwDownLoad { get; private set; }

    /// <summary>Fetches a genuine text into the archive, under the last part of its address; an error is told once.</summary>
    public IEnumerator DownloadFile(string fileDownloadUrl, Action<string> actErr)
    {
        ToolsFunctions.Log($"start DownloadFile {fileDownloadUrl}");
        return DownloadText(fileDownloadUrl, actErr, text =>
            FileUtils.WriteAllBytes(PathUtils.CombinePath(PathUtils.ArchivePath, fileDownloadUrl.Split('/')[^1]),
                System.Text.Encoding.UTF8.GetBytes(text)));
    }

    private IEnumerator DownloadText(string address, Action<string> actErr, Action<string> take) =>
        Download(address, LargestText, actErr,
            bytes => take(ContentSignature.Open(address, bytes) ?? throw new InvalidDataException("it is not genuine")));

    /// <param name="take">Raises an error when it cannot use what has come.</param>
    private IEnumerator Download(string address, int limit, Action<string> actErr, Action<byte[]> take)
    {
        string? error = _isServerSilent ? "nobody answers" : null;
        if (error == null)
        {
            Web request = wwwDownLoad = Web.Get(address, limit);
            double heard = Clock.Time;
            int received = 0;
            while (!request.Done && Clock.Time - heard < Patience)
            {
                yield return null;
                if (request.Received != received) (received, heard) = (request.Received, Clock.Time);
            }
            _isServerSilent = !request.Done;
            if (!request.Done) request.Cancel();
            error = request.Done ? request.Error ?? Try(() => take(request.Bytes)) : "nobody answers";
            wwwDownLoad = null;
        }
        if (error == null) yield break;
        ToolsFunctions.LogError($"download {address} error:{error}");
        actErr(error);
    }

    private static string? Try(Action action)
    {
        try
        {
            action();
            return null;
        }
        catch (Exception error)
        {
            return error.Message;
        }
    }
}
