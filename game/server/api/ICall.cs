namespace MirelQuorin;

/// <summary>A call to the game server, as <see cref="Endpoints"/> finds it.</summary>
interface ICall;
