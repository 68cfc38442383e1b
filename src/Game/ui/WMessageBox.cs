namespace ClientCore;

/// <summary>The one message box. It belongs to no scene; further boxes wait until the open one has gone.</summary>
public sealed partial class WMessageBox : WWindow, IUpdate
{
    private static WMessageBox? mInstance;

    private readonly Queue<MessageBox> messages = [];
    private MessageBox? message;
    private Vector3 mPosConfirm, mPosCancel;
    private bool mBlurs, mClosing, mLoses;

    [Layout] public Label? mTextConfirm;
    [Layout] public Label? mTextConfirmSmall;
    [Layout] public Label? mTextCancel;
    [Layout] public Label? mTextCancelSmall;
    [Layout] public Label? labelTitle;
    [Layout] public Label? labelText;
    [Layout] public Node? confirm;
    [Layout] public Node? cancel;
    [Layout] public Node? close;

    /// <summary>Where confirm or cancel stands when it is alone.</summary>
    [Layout] public Node? centerPoint;

    /// <summary>Dims what stands sharp behind the box.</summary>
    [Layout] public Node? veil;

    public static WMessageBox? Singleton => mInstance.Exists() ? mInstance : mInstance = WindowRoot.Make<WMessageBox>();

    /// <summary>Makes this box show what code without windows wants to ask.</summary>
    public void InitDelegate() => DWMessageBox.Singleton.show = Show;

    /// <summary>Opens a box, or lets it wait behind the one that is open. A filter may hold it back.</summary>
    public void Show(MessageBox messageBox)
    {
        if (!Passes(messageBox)) return;
        if (message is not null)
        {
            messages.Enqueue(messageBox);
            return;
        }
        // What stands sharp above a blur already is dimmed, not blurred again.
        showBlur = mBlurs && UICameraEffect.Singleton?.IsBulrEnable() == false;
        Opend(messageBox);
    }

    /// <summary>The green button.</summary>
    public void OnConfirm() => Close(mLoses ? MSG_BOTTON_TYPE.CANCEL : MSG_BOTTON_TYPE.CONFIRM);

    /// <summary>The wooden button.</summary>
    public void OnCancel() => Close(mLoses ? MSG_BOTTON_TYPE.CONFIRM : MSG_BOTTON_TYPE.CANCEL);
    public void OnClose() => Close(MSG_BOTTON_TYPE.CLOSE);

    public void Update()
    {
        bool blurred = showBlur && UICameraEffect.Singleton?.IsBulrEnable() == true;
        if (veil is not null) veil.Active = !blurred;
    }

    public override void ToBack() => Close(MSG_BOTTON_TYPE.CLOSE);

    /// <summary>Closes the open box without an answer, since whoever has asked is gone.</summary>
    public void Drop()
    {
        if (message is not { } box) return;
        box.Callback = null;
        Close(MSG_BOTTON_TYPE.CLOSE);
    }

    public override void Show()
    {
        base.Show();
        UICameraEffect.BringToFront(Node);
    }

    protected override void Init()
    {
        mPosConfirm = confirm?.LocalPosition ?? default;
        mPosCancel = cancel?.LocalPosition ?? default;
        mBlurs = showBlur;
        base.Init();
    }

    protected override void OnHide()
    {
        if (messages.TryDequeue(out MessageBox? next)) Opend(next);
        else
        {
            message = null;
            base.OnHide();
        }
    }

    // One blur lasts until the last box has been closed.
    protected override void HideBlur(bool immediate)
    {
        if (messages.Count == 0) base.HideBlur(immediate);
    }

    private void Opend(MessageBox box)
    {
        message = box;
        mClosing = false;
        Show(null as WPanel);
        bool hasConfirm = Has(box, MSG_BOTTON_TYPE.CONFIRM), hasCancel = Has(box, MSG_BOTTON_TYPE.CANCEL);
        clickToBack = box.m_ClickToBack == 1;
        Write(labelTitle, Fixed(box.m_sTitle));
        Write(labelText, Fixed(box.m_sText));
        mLoses = Has(box, MSG_BOTTON_TYPE.LOSES);
        Write(mLoses ? mTextCancel : mTextConfirm, box.m_sConfirm);
        Write(mLoses ? mTextCancelSmall : mTextConfirmSmall, box.m_sConfirmSmall);
        Write(mLoses ? mTextConfirm : mTextCancel, box.m_sCancel);
        Write(mLoses ? mTextConfirmSmall : mTextCancelSmall, box.m_sCancelSmall);
        Place(confirm, hasConfirm, hasCancel ? mPosConfirm : null);
        Place(cancel, hasCancel, hasConfirm ? mPosCancel : null);
        // A box without any button could never be closed.
        if (close is not null) close.Active = Has(box, MSG_BOTTON_TYPE.CLOSE) || !(hasConfirm || hasCancel);
    }

    // The first button that is pressed counts.
    private void Close(MSG_BOTTON_TYPE buttonType)
    {
        if (message is not { } box || mClosing) return;
        mClosing = true;
        try { box.Callback?.Invoke(buttonType, box.m_Values); }
        catch (Exception error) { ToolsFunctions.LogException(error); }
        Hear(opens: false);
        Hide();
    }

    private void Place(Node? button, bool shown, Vector3? beside)
    {
        if (button is null) return;
        button.Active = shown;
        if ((beside ?? centerPoint?.LocalPosition) is { } place) button.LocalPosition = place;
    }

    private static bool Has(MessageBox box, MSG_BOTTON_TYPE button) => ((MSG_BOTTON_TYPE)box.m_iType).HasFlag(button);

    /// <summary>Lines break only where the text says so, unless one is too long.</summary>
    private static string Fixed(string text) => text.Replace(' ', '\u00A0').Replace(@"\n", "\n");

    private static void Write(Label? label, string text)
    {
        if (label is not null) (label.Text, label.Node.Active) = (text, text != "");
    }
}
