namespace ClientCore;

/// <summary>The bytes that wait for the socket: a ring that grows by doubling, up to a limit.</summary>
public sealed class OutputStream(int nLen, int nMaxLen)
{
    private byte[] _buf = new byte[nLen];
    private int _head;
    private int _tail;

    private int m_nLen => _buf.Length;

    public int Used => (_tail - _head + m_nLen) % m_nLen;

    /// <summary>Adds the first bytes of some data; -1 when there is no room, and then none of them.</summary>
    public int WriteBuff(byte[] data, int nLen)
    {
        if (!HasRoom(nLen) && !(_Resize() && HasRoom(nLen))) return -1;
        int first = Math.Min(nLen, m_nLen - _tail);
        data.AsSpan(0, first).CopyTo(_buf.AsSpan(_tail));
        data.AsSpan(first, nLen - first).CopyTo(_buf);
        _tail = (_tail + nLen) % m_nLen;
        return nLen;
    }

    /// <summary>Sends what the connection takes and keeps the rest; tells how much went.</summary>
    public int FlushBuff(Link pSocket)
    {
        int total = 0;
        while (_head != _tail)
        {
            int end = _head < _tail ? _tail : m_nLen;
            int count = pSocket.Send(_buf.AsSpan(_head, end - _head));
            if (count == 0) break;
            _head = (_head + count) % m_nLen;
            total += count;
        }
        return total;
    }

    /// <summary>Forgets everything; what was sent to one server must not linger for another.</summary>
    public void Reset()
    {
        Array.Clear(_buf);
        _head = _tail = 0;
    }

    // One place stays empty, so that full and empty differ, and one more after every write.
    private bool HasRoom(int count) => m_nLen - 1 - Used >= count + 1;

    private bool _Resize()
    {
        if (m_nLen > nMaxLen / 2) return false;
        byte[] larger = new byte[2 * m_nLen];
        int used = Used, first = Math.Min(used, m_nLen - _head);
        _buf.AsSpan(_head, first).CopyTo(larger);
        _buf.AsSpan(0, used - first).CopyTo(larger.AsSpan(first));
        (_buf, _head, _tail) = (larger, 0, used);
        return true;
    }
}
