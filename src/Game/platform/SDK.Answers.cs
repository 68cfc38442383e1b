/*
 * Takes the answers of the platform, each a number and a text, and holds the requests that ask it
 * about the player or tell it who plays. onCallBack reads the text into the record that fits the
 * number. Start, login and logout only set flags, while the other kinds are acted on at once. What
 * the platform knows of the player passes through TakeUserInformation, which fills only what he
 * has not chosen himself.
 */
namespace ClientCore;

public sealed partial class SDK
{
    /// <summary>Takes an answer of the platform. Login, start and logout wait for the next frame.</summary>
    public static void onCallBack(int backType, string? values)
    {
        ToolsFunctions.Log($"this is Vessa3D onCallBack backType={backType}");
        ToolsFunctions.Log($"this is Vessa3D onCallBack values={values}");
        SDK sdk = Singleton;
        // A kind whose guard fails, because its text gives no record, matches no case and is
        // dropped without a word, as is an unknown number. Payment and user information have no
        // guard and deal with such a text themselves.
        switch ((CallBackType)backType)
        {
            case CallBackType.kInit when SDKText.Read<SDKInitCallbackModel>(values) is { } start:
                sdk.hasLogin = start.hasLogin == "1";
                sdk.checkInnerBrowseDisplay();
                // Set after hasLogin, so that whoever sees the flag finds the value already there.
                sdk._initSucess = true;
                ToolsFunctions.Log("sdk init successed!");
                break;
            case CallBackType.kLogin when SDKText.Read<SDKLoginCallbackModel>(values) is { errornu: "0" } login:
                // An answer that nobody waits for must not change the uid, from which
                // PlayerAccount.Name is built.
                if (sdk._loginCallback is null) break;
                sdk._loginedUid = login.uid ?? "";
                sdk._loginSucess = true;
                break;
            case CallBackType.kPay:
                // An unreadable payment still reaches TakePayment, as an empty record.
                sdk.TakePayment(SDKText.Read<SDKPayCallBackModel>(values) ?? new());
                break;
            case CallBackType.kLogout when SDKText.Read<SDKLogoutCallbackModel>(values) is { } logout:
                // A success once noted stays, even if a failed answer follows before it is used.
                sdk._logoutSucess |= IsSuccess(logout.errornu);
                break;
            case CallBackType.kShareBack when SDKText.Read<SDKIOSShareCallbackModel>(values) is { } share:
                // A share that failed leaves nothing behind for the next one.
                Action? shared = sdk.shareCallback;
                // Cleared before the call, so that a callback which sets the next one does not
                // lose it.
                sdk.shareCallback = null;
                if (IsSuccess(share.errornu)) shared?.Invoke();
                break;
            case CallBackType.kGetUserInformation:
                if (SDKText.Read<UserInformationCallback>(values) is not { } user)
                {
                    ToolsFunctions.LogError("UserInformationCallback json format!!");
                }
                else if (IsSuccess(user.errornu) && user.usertqinfo is { } info) sdk.TakeUserInformation(info);
                break;
            case CallBackType.kGetBrowseActive when SDKText.Read<InnerBrowseActiveCallback>(values) is { } page:
                sdk.TakePage(page);
                break;
            case CallBackType.kHandleUrl when SDKText.Read<HandleUrlCallback>(values) is { } link:
                sdk.TakeLink(link);
                break;
        }
    }

    /// <summary>Asks the platform who the player is.</summary>
    public void getUserInformation()
    {
        // The result comes later, through onCallBack as kGetUserInformation.
        if (getEnabled) Platform.getUserInformation();
    }

    /// <summary>Tells the platform who plays.</summary>
    /// <param name="type">"0" for a new account, "1" for entering the game.</param>
    public void sendInformationToPlatform(string type, string time)
    {
        if (!getEnabled) return;
        // The cast to uint writes the sync key without a sign.
        Platform.sendInformationToPlatform(SDKText.Write(new SDKInformationModel
        {
            Type = type,
            UID = ((uint)(NetworkInterface.Singleton.GetConnection().GetSyncKey())).ToString(),
            Uname = User.userName,
            Ulevel = "1",
            RoleCreateTime = time,
        }));
    }

    /// <summary>Takes over the player's name on the platform, unless he has chosen one in the game.</summary>
    public void updateUserTalvoName(string name)
    {
        ToolsFunctions.Log($"name= {name}");
        if (User.isChangeName != 0) return;
        User.userName = name;
        GameRecord.Singleton.SaveUser(true);
    }

    private void TakeUserInformation(TalvoInfo info)
    {
        // Each value stands alone: a blank name or portrait is passed over without stopping the
        // rest.
        if (!string.IsNullOrWhiteSpace(info.nickname)) updateUserTalvoName(info.nickname);
        if (info.headimgurl?.Trim() is { Length: > 0 } portrait && !HasChosenFace) downloadUserTalvoAvatar(portrait);
        // setUserInformation counts everything but 1 as female, so 0 must not get there.
        if (info.sex != 0) GameStats.setUserInformation(info.sex);
    }

    /// <summary>
    /// A missing code counts as failure, like every text but "0".
    /// </summary>
    private static bool IsSuccess(string? errornu) => errornu == "0";
}
