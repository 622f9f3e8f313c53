using System.Net.Sockets;

namespace MirelQuorin.Backend;

/// <summary>The server can't listen: another program uses the port, or the system reserves it.</summary>
public sealed class PortException(int port, Exception fault) : Exception(fault.Message, fault)
{
    public int Port => port;
    public bool IsReserved => InnerException is SocketException { SocketErrorCode: SocketError.AccessDenied };
}
