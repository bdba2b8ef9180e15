/*
 * Builds the rows of the testers' panel for settings and logging, and the dialogs that their
 * buttons open. Settings and messages are read when a button is tapped, not when the rows are
 * built. A choice goes to ZVConfig, ZVStorageManager or ZVLog, and labels that show a changeable
 * state carry a name, by which setItemText updates them in the open panel.
 */
import { ZVConfig } from '../ZVConfig';
import { ZVLog } from '../ZVLog';
import type { ZVSdkManager } from '../ZVSdkManager';
import { ZVStorageManager } from '../ZVStorageManager';
import { CONSOLE_LAN_ID, ZVTools } from '../ZVTools';
import { button, type ItemRecord, label, newLine } from './MCItem';

/**
 * The position in this list is the level that is passed to setDebugMode, so the order must stay as
 * it is.
 */
const levels = ['0: 全关', '1: warn + error', '2: log + warn + error', '3: 开启各模块的DEBUG + log + warn + error'];

/** Whether a setting is a key or a password: those are never shown on a screen. */
const isSecret = (key: string): boolean => /key|secret|password|cipher/i.test(key);

const MAX_PROMPT_CHARACTERS = 250;
const showConfig = ({ moduleCheckerManager: checker }: ZVSdkManager): void => {
  const entries = Object.entries(ZVConfig.getConfig())
    .filter(([key]) => !isSecret(key))
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([key, value]) => {
      const text = JSON.stringify(value);
      const line = ZVTools.format('[%s] = [%s]\n', key, text);
      // A line of 64 characters or more, its line break counted, becomes 62 and two dots. The
      // value keeps the whole text for the dialog that opens from the row.
      return { text: line.length >= 64 ? `${line.slice(0, 62)}..` : line, value: { key, text } };
    });
  const open = ({ key, text }: { key: string; text: string }) => {
    if (text.length > MAX_PROMPT_CHARACTERS) checker.showBigTextWithPickerDialog(key, text, 40);
    else checker.alertPrompt(key, text, '关闭', null);
  };
  checker.showPickerDialog('cConfig', entries, open, true);
};

const chooseLevel = ({ moduleCheckerManager: checker }: ZVSdkManager): void =>
  checker.showPickerDialog(
    '选择调试模式',
    levels.map((text, value) => ({ text, value })),
    (level) => {
      ZVConfig.setDebugMode(level);
      checker.setItemText('labelDebugMode', ZVTools.format('i_sdk_debug_mode=[%s]', level));
    },
  );

const chooseConsole = ({ moduleCheckerManager: checker }: ZVSdkManager): void => {
  // Read when the button is tapped, so an address typed just before is the one offered and stored.
  const address = checker.getItemText(CONSOLE_LAN_ID);
  const modes = [
    { text: '关闭调试', value: 0 },
    { text: `开启调试: ${address}`, value: 1 },
  ];
  checker.showPickerDialog('选择调试模式', modes, (on) => {
    ZVStorageManager.getInstance().setStorage(CONSOLE_LAN_ID, on ? address : null);
    if (on) ZVTools._start_console_print_LAN(checker);
    else ZVTools._close_console_print_LAN(checker);
  });
};

const showMessages = (sdk: ZVSdkManager): void => {
  // The number is the position in the whole log: if message 1 isn't valid JSON, the list shows 0
  // and 2. The empty array makes flatMap drop the entry.
  const entries = sdk.getSdkCommunicationLog().flatMap((text, i) => {
    try {
      return [{ text: `${i}: ${(JSON.parse(text) as { cmd?: string }).cmd}`, value: text }];
    } catch {
      return [];
    }
  });
  const checker = sdk.moduleCheckerManager;
  checker.showPickerDialog('sdk通信记录（最近100条）', entries, (text) => checker.showBigTextWithPickerDialog('详情', text, 40), true);
};

/** Items for the testers' panel: settings, debug level, console over the local network, log switch and the last messages. */
export const configItems = (sdk: ZVSdkManager): ItemRecord[] => {
  // A function, because the caption has to be worked out again after the flag is flipped.
  const gate = () => `SDK log 开关：(${ZVLog.console.allowConsole ? '已开启' : '已关闭'})`;
  const switchGate = () => {
    ZVLog.console.allowConsole = !ZVLog.console.allowConsole;
    sdk.moduleCheckerManager.setItemText('SDK_LOG_MODE', gate());
  };
  return [
    newLine,
    label('cConfig:'),
    button('显示cConfig', () => showConfig(sdk)),
    newLine,
    label(ZVTools.format('i_sdk_debug_mode=[%s]', ZVConfig.get('i_sdk_debug_mode')), 'labelDebugMode'),
    button('切换调试模式', () => chooseLevel(sdk)),
    newLine,
    label('局域网调试：', 'labelSocketDebugMode'),
    { type: 'inputBox', name: CONSOLE_LAN_ID, text: ZVStorageManager.getInstance().getStorage(CONSOLE_LAN_ID) ?? '' },
    button('切换局域网调试模式', () => chooseConsole(sdk)),
    newLine,
    label(gate(), 'SDK_LOG_MODE'),
    button('切换状态', switchGate),
    newLine,
    label('显示sdk通信记录:'),
    button('查看...', () => showMessages(sdk)),
    newLine,
  ];
};
