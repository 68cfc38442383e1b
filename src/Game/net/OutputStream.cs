namespace ClientCore;

/// <summary>The bytes that wait for the socket: a ring that grows by doubling, up to a limit.</summary>
public sealed class OutputStream(int nLen, int nMaxLen)
{
    private byte[] m_Buf = new byte[nLen];
    private int m_nHead;
    private int m_nTail;

    private int m_nLen => m_Buf.Length;

    public int Used => (m_nTail - m_nHead + m_nLen) % m_nLen;

    /// <summary>Adds the first bytes of some data; -1 when there is no room, and then none of them.</summary>
    public int WriteBuff(byte[] data, int nLen)
    {
        if (!HasRoom(nLen) && !(_Resize() && HasRoom(nLen))) return -1;
        int first = Math.Min(nLen, m_nLen - m_nTail);
        data.AsSpan(0, first).CopyTo(m_Buf.AsSpan(m_nTail));
        data.AsSpan(first, nLen - first).CopyTo(m_Buf);
        m_nTail = (m_nTail + nLen) % m_nLen;
        return nLen;
    }

    /// <summary>Sends what the connection takes and keeps the rest; tells how much went.</summary>
    public int FlushBuff(Link pSocket)
    {
        int total = 0;
        while (m_nHead != m_nTail)
        {
            int end = m_nHead < m_nTail ? m_nTail : m_nLen;
            int count = pSocket.Send(m_Buf.AsSpan(m_nHead, end - m_nHead));
            if (count == 0) break;
            m_nHead = (m_nHead + count) % m_nLen;
            total += count;
        }
        return total;
    }

    /// <summary>Forgets everything; what was sent to one server must not linger for another.</summary>
    public void Reset()
    {
        Array.Clear(m_Buf);
        m_nHead = m_nTail = 0;
    }

    // One place stays empty, so that full and empty differ, and one more after every write.
    private bool HasRoom(int count) => m_nLen - 1 - Used >= count + 1;

    private bool _Resize()
    {
        if (m_nLen > nMaxLen / 2) return false;
        byte[] larger = new byte[2 * m_nLen];
        int used = Used, first = Math.Min(used, m_nLen - m_nHead);
        m_Buf.AsSpan(m_nHead, first).CopyTo(larger);
        m_Buf.AsSpan(0, used - first).CopyTo(larger.AsSpan(first));
        (m_Buf, m_nHead, m_nTail) = (larger, 0, used);
        return true;
    }
}
