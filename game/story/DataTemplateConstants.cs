namespace MirelQuorin.Stories;

/// <summary>Templates that stories are built from, and where the editor keeps its scripts.</summary>
public static class DataTemplateConstants
{
    public const string MESSAGE_TEXT_TEMPLATE = "Prefab/Story/MessageTextPrefab";
    public const string FACE_TO_FACE_MESSAGE_TEMPLATE = "Prefab/Story/FaceToFaceMessageObject";
    public const string BRANCH_MESSAGE_TEMPLATE = "Prefab/Story/BranchMessagePanel";

    /// <summary>Below the folder of the application's data.</summary>
    public const string BINARY_DATA_PATH = "Editor/BinaryDatas/";
    public const string TEST_PLAY_FILE_NAME = "TestPlay.bin";
}
