import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { type Payload, sdkBus } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVTools } from '../ZVTools';
import { ZVModuleBase } from './ZVModuleBase';

const SAVE = 's_sdk_user_data_save_url';
const GET = 's_sdk_user_data_get_url';

function read(text: string): { code?: number; data?: unknown } {
  try {
    return (JSON.parse(text) as object | null) ?? {};
  } catch {
    return {};
  }
}
/** Servers return the save as a text, or as the object that the text describes. */
const asText = (data: unknown): string => (typeof data === 'string' ? data : data ? JSON.stringify(data) : '');

/** Keeps the save on a server. If no address is set, other modules answer. */
export class ZVModuleUserData extends ZVModuleBase {
  readonly className = 'ZVModuleUserData';

  override init(): void {
    super.init();
    const sdk = ZVSdkManager.getInstance();
    const serve = (command: string, address: string, answer: (data: Payload, userId: string) => void) =>
      sdkBus.addListener(command, 1, (event) => {
        if (!ZVConfig.getText(address)) return;
        event.stopImmediatePropagation();
        answer(event.data, sdk.channelInfo.uuid);
      });

    serve(CMD.CMD_SAVE_USER_DATA, SAVE, ({ userData }, userId) => {
      if (userId) this.requestUploadUserData(userId, userData);
      else console.warn('ZVModuleUserData.onCmdSaveUserData userId not found!');
    });
    serve(CMD.CMD_GET_USER_DATA, GET, (_, userId) => this.requestDownloadUserData(userId));

    // The game's own copy of its save. `userData` goes back as it came.
    serve(CMD.CMD_SET_USER_CLOUD_STORAGE, SAVE, ({ data, userData = '' }, userId) => {
      const answer = (code: number, msg: string) => sdk.response(CMD.CMD_SET_USER_CLOUD_STORAGE_RESULT, { code, msg, userData });
      if (userId) this.requestUploadUserData(userId, data, answer);
      else answer(0, '存档失败');
    });
    serve(CMD.CMD_GET_USER_CLOUD_STORAGE, GET, ({ userData = '' }, userId) => {
      // Sent in any case, because the game waits for this before it says that it is ready.
      this.requestDownloadUserData(userId, (code, data, msg) =>
        sdk.response(CMD.CMD_GET_USER_CLOUD_STORAGE_RESULT, { code, msg, userData, data: code === 1 ? asText(data) : '' }, true),
      );
    });
  }

  requestUploadUserData(
    userId: string,
    data: unknown,
    answer = (code: number, msg: string) => ZVSdkManager.getInstance().response(CMD.CMD_SAVE_USER_DATA_RESULT, { code, msg }),
  ): void {
    ZVTools.httpPost({
      url: ZVConfig.getText(SAVE),
      timeoutMillisecond: ZVConfig.getNumber('i_net_timeout'),
      postData: { userId, data },
      success: (text) => (read(text).code === 0 ? answer(1, '存档成功') : answer(0, '存档失败')),
      fail: () => answer(0, '存档超时'),
    });
  }

  requestDownloadUserData(
    userId: string,
    answer = (code: number, userData: unknown, msg: string) =>
      ZVSdkManager.getInstance().response(CMD.CMD_GET_USER_DATA_RESULT, { code, userData, msg }),
  ): void {
    ZVTools.httpGet({
      url: `${ZVConfig.getText(GET)}?userId=${encodeURIComponent(userId)}`,
      timeoutMillisecond: ZVConfig.getNumber('i_net_timeout'),
      success: (text) => {
        const { code, data } = read(text);
        if (code === 0) answer(1, data, '读取存档成功');
        else answer(0, {}, '读取存档失败');
      },
      fail: () => answer(0, {}, '读取存档超时'),
    });
  }
}
