using vorlat.messages;

namespace ClientCore;

/// <summary>Gives what a gift code brings, or says why it brings nothing. The settings hear of both.</summary>
public sealed class SCExchangeHandler : MessageHandler<SCExchange>
{
    /// <summary>The channel whose platform wants to know which codes were used.</summary>
    private const int CodeCountingChannel = 600;

    protected override bool Process(NetConnection pConnect, SCExchange message)
    {
        string code = (pConnect.Answered as CSExchange)?.code ?? "";
        if (message.errorCode != SCExchange.Accepted) PMessagePop.ShowWith(Refusal(message.errorCode));
        // The server repeats an answer that may have been lost, however the code is written.
        else if (!Receipts.Sign($"code {code.Trim().ToUpperInvariant()}")) PMessagePop.ShowWith(TEXTINFO_TYPE.EXCHANGE_USED);
        else
        {
            Presents.Give(GIVE_AWARD_ORIGIN_TYPE.EXCHANGE_NUM, SettingMain.CloseBefore,
                Presents.Of(message.exChangeItems.Select(item => (item.itemId, item.itemCount))));
            if (GameConfig.Singleton.ChannelID == CodeCountingChannel)
                Platform.callUniversalFunction("doPostGiftCode", SDKText.Write(new GiftCodeJson { giftCode = code }));
        }
        UIManager.Singleton.OnDateChange(UIWindowType.UI_SETTING_MAIN, true, [message]);
        return false;
    }

    // Every reason has two codes, ten apart.
    private static TEXTINFO_TYPE Refusal(int code) =>
        (TEXTINFO_TYPE)((int)TEXTINFO_TYPE.EXCHANGE_UNKNOW + (code > 10 ? code - 10 : code));
}
