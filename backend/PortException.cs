using System.Net.Sockets;

namespace MirelQuorin.Backend;

/// <summary>The server can't listen: another program has the port, or the system keeps it for itself.</summary>
public sealed class PortException(int port, Exception fault) : Exception(fault.Message, fault)
{
    public int Port => port;
    public bool IsKept => InnerException is SocketException { SocketErrorCode: SocketError.AccessDenied };
}
