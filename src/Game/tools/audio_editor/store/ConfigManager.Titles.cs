/*
 * Supplies the first line of a table whose file is missing or empty: AudioTable.Load joins the
 * titles with tabs above the column types, so they must follow the column order of the row class.
 */
namespace AudioEditor;

// How a table begins that had no file yet.
public sealed partial class ConfigManager
{
    private static readonly string[] EventTitles = ["ID", "bus进入", "bus恢复", "bus组", "bus组恢复", "定义", "行动"];
    private static readonly string[] ActionTitles = ["ID", "动作", "延时", "定义ID"];
    private static readonly string[] DefineTitles =
        ["ID", "定义", "bus", "bus定义", "淡入", "淡出", "文件", "类型", "全局控制", "全局控制定义", "规则分类", "声音", "音高最大值", "音高最小值", "声音最大值", "声音最小值"];
    private static readonly string[] FileTitles = ["ID", "文件名"];
    private static readonly string[] BusTitles = ["ID", "bus_音量", "bus_类型"];
    private static readonly string[] GlobalTitles = ["ID", "毫秒"];
}
