namespace ClientCore;

/// <summary>The one message box. It belongs to no scene; further boxes wait until the open one has gone.</summary>
public sealed partial class WMessageBox : WWindow, IUpdate
{
    private static WMessageBox? _instance;

    private readonly Queue<MessageBox> _messages = [];
    private MessageBox? _message;
    private Vector3 _posConfirm, _posCancel;
    private bool _blurs, _closing, _loses;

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

    public static WMessageBox? Singleton => _instance.Exists() ? _instance : _instance = WindowRoot.Make<WMessageBox>();

    // The small line below an answer says what that costs.
    protected override bool SellsAtOnce => _message is { m_sCancelSmall.Length: > 0 };

    // One blur lasts until the last box has been closed.
    protected override bool EndsBlur => _messages.Count == 0;

    /// <summary>Makes this box show what code without windows wants to ask.</summary>
    public void InitDelegate() => DWMessageBox.Singleton.show = Show;

    /// <summary>Opens a box, or lets it wait behind the one that is open. A filter may hold it back.</summary>
    public void Show(MessageBox messageBox)
    {
        if (!Passes(messageBox)) return;
        if (_message is not null)
        {
            _messages.Enqueue(messageBox);
            return;
        }
        // What stands sharp above a blur already is dimmed, not blurred again.
        showBlur = _blurs && UICameraEffect.Singleton?.IsBulrEnable() == false;
        Opend(messageBox);
    }

    /// <summary>The green button.</summary>
    public void OnConfirm() => Close(_loses ? MSG_BOTTON_TYPE.CANCEL : MSG_BOTTON_TYPE.CONFIRM);

    /// <summary>The wooden button.</summary>
    public void OnCancel() => Close(_loses ? MSG_BOTTON_TYPE.CONFIRM : MSG_BOTTON_TYPE.CANCEL);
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
        if (_message is not { } box) return;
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
        _posConfirm = confirm?.LocalPosition ?? default;
        _posCancel = cancel?.LocalPosition ?? default;
        _blurs = showBlur;
        base.Init();
    }

    protected override void OnHide()
    {
        if (_messages.TryDequeue(out MessageBox? next))
        {
            Appear();
            Opend(next);
        }
        else
        {
            _message = null;
            base.OnHide();
        }
    }

    private void Opend(MessageBox box)
    {
        _message = box;
        _closing = false;
        Show(null as WPanel);
        bool hasConfirm = Has(box, MSG_BOTTON_TYPE.CONFIRM), hasCancel = Has(box, MSG_BOTTON_TYPE.CANCEL);
        clickToBack = box.m_ClickToBack == 1;
        Write(labelTitle, Fixed(box.m_sTitle));
        Write(labelText, Fixed(box.m_sText));
        _loses = Has(box, MSG_BOTTON_TYPE.LOSES);
        Write(_loses ? mTextCancel : mTextConfirm, box.m_sConfirm);
        Write(_loses ? mTextCancelSmall : mTextConfirmSmall, box.m_sConfirmSmall);
        Write(_loses ? mTextConfirm : mTextCancel, box.m_sCancel);
        Write(_loses ? mTextConfirmSmall : mTextCancelSmall, box.m_sCancelSmall);
        Place(confirm, hasConfirm, hasCancel ? _posConfirm : null);
        Place(cancel, hasCancel, hasConfirm ? _posCancel : null);
        // A box without any button could never be closed.
        if (close is not null) close.Active = Has(box, MSG_BOTTON_TYPE.CLOSE) || !(hasConfirm || hasCancel);
    }

    // The first button that is pressed counts.
    private void Close(MSG_BOTTON_TYPE buttonType)
    {
        if (_message is not { } box || _closing) return;
        _closing = true;
        try { box.Callback?.Invoke(buttonType, box.m_Values); }
        catch (Exception error) { ToolsFunctions.LogException(error); }
        // Though the answer has opened a window, which is in front now, the box is seen to go.
        UICameraEffect.BringToFront(Node);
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
