import { ZVClipboardManager } from '../ZVClipboardManager';
import { CMD } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVModuleBase } from './ZVModuleBase';

/** Carries out the game's clipboard commands on the host's clipboard. */
export class ZVModuleClipboard extends ZVModuleBase {
  readonly className = 'ZVModuleClipboard';

  override init(): void {
    super.init();
    const clipboard = ZVClipboardManager.getInstance();
    const sdk = ZVSdkManager.getInstance();
    sdkBus.addListener(CMD.CMD_SET_CLIPBOARD_DATA, 1, (event) => {
      event.stopImmediatePropagation();
      const { clipboardData = '', userData } = event.data;
      clipboard.setClipboardData(String(clipboardData), (done) => {
        const result = done ? { code: 1, msg: '保存成功' } : { code: 0, msg: '保存失败' };
        sdk.response(CMD.CMD_SET_CLIPBOARD_DATA_RESULT, { ...result, clipboardData, userData });
      });
    });
    sdkBus.addListener(CMD.CMD_GET_CLIPBOARD_DATA, 1, (event) => {
      event.stopImmediatePropagation();
      const { userData } = event.data;
      clipboard.getClipboardData((text) => {
        const result = text ? { code: 1, msg: '获取成功', clipboardData: text } : { code: 0, msg: '获取失败', clipboardData: null };
        sdk.response(CMD.CMD_GET_CLIPBOARD_DATA_RESULT, { ...result, userData });
      });
    });
    // The channel information is sent next, and has to say whether there is a clipboard.
    sdkBus.addListener(CMD.CMD_SET_VERSION, 1, () => {
      sdk.channelInfo.isSupportClipboardData = clipboard.isSupport();
    });
  }
}
