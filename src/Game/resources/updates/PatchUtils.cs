/*
 * Builds both addresses by handing PathUtils.Address a function that turns a channel into ordered
 * path parts.
 */
namespace ClientCore;

/// <summary>Where the content server keeps its list of packs, and the packs.</summary>
public static class PatchUtils
{
    public const string PatchName = "Patch";
    public const string PatchVersionName = "PatchVsersion";
    /// <summary>
    /// PatchVersion also recognises a pack's line by this ending and cuts it off to read the
    /// versions.
    /// </summary>
    public const string PatchExtensionName = ".patch";

    public static string GetPatchVersionDownloadURL() =>
        PathUtils.Address(channel => [PatchVersionName, ToolsFunctions.GetPlatformDefines(), channel.m_PatchVersionURL]);

    public static string GetPatchDownloadURLFromPatchURI(string patchURI) =>
        PathUtils.Address(channel =>
            [PatchName, ToolsFunctions.GetPlatformDefines(), Version.GetAppVersion(), channel.m_PatchURL, patchURI]);
}
