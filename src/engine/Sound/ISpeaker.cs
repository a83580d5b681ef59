namespace Festoria.Engine;

/// <summary>What the game's sounds come out of. The window brings the real one, a test one that remembers.</summary>
public interface ISpeaker
{
    /// <summary>Reads a file, so that it can be played at once. Called beside the game's thread.</summary>
    /// <returns>The sound, or none on a machine that has nothing to play it with.</returns>
    IRecording? Read(string file);
}

/// <summary>A sound that was read. It may sound several times at once.</summary>
public interface IRecording : IDisposable
{
    /// <param name="speed">Above 1 it is faster and higher, below 1 slower and lower.</param>
    IVoice Play(float volume, float speed, bool loops);
}

/// <summary>A sound that is being played.</summary>
public interface IVoice
{
    /// <summary>0 to 1.</summary>
    float Volume { set; }
    bool IsOver { get; }
    void Pause();
    void Resume();
    /// <summary>Gives the voice back, also one that is over. It may then play something else.</summary>
    void Stop();
}
