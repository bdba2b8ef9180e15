import { ZVConfig } from '../ZVConfig';
import { CMD, PRIORITY } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVTools } from '../ZVTools';
import { ZVModuleBase } from './ZVModuleBase';

function read(text: string): { code?: number; data?: unknown } {
  try {
    return (JSON.parse(text) as object | null) ?? {};
  } catch {
    return {};
  }
}

/** Keeps the save on a server. Without the server's address it stays off the bus. */
export class ZVModuleUserData extends ZVModuleBase {
  readonly className = 'ZVModuleUserData';

  override init(): void {
    super.init();
    const priority = (address: string): number => (ZVConfig.getText(address) ? 1 : PRIORITY.DISABLE);
    const { channelInfo } = ZVSdkManager.getInstance();
    sdkBus.addListener(CMD.CMD_SAVE_USER_DATA, priority('s_sdk_user_data_save_url'), (event) => {
      event.stopImmediatePropagation();
      if (channelInfo.uuid) this.requestUploadUserData(channelInfo.uuid, event.data.userData);
      else console.warn('ZVModuleUserData.onCmdSaveUserData userId not found!');
    });
    sdkBus.addListener(CMD.CMD_GET_USER_DATA, priority('s_sdk_user_data_get_url'), (event) => {
      event.stopImmediatePropagation();
      this.requestDownloadUserData(channelInfo.uuid);
    });
  }

  requestUploadUserData(userId: string, data: unknown): void {
    const answer = (code: number, msg: string) => ZVSdkManager.getInstance().response(CMD.CMD_SAVE_USER_DATA_RESULT, { code, msg });
    ZVTools.httpPost({
      url: ZVConfig.getText('s_sdk_user_data_save_url'),
      timeoutMillisecond: ZVConfig.getNumber('i_net_timeout'),
      postData: { userId, data },
      success: (text) => (read(text).code === 0 ? answer(1, '存档成功') : answer(0, '存档失败')),
      fail: () => answer(0, '存档超时'),
    });
  }

  requestDownloadUserData(userId: string): void {
    const answer = (code: number, userData: unknown, msg: string) =>
      ZVSdkManager.getInstance().response(CMD.CMD_GET_USER_DATA_RESULT, { code, userData, msg });
    ZVTools.httpGet({
      url: `${ZVConfig.getText('s_sdk_user_data_get_url')}?userId=${encodeURIComponent(userId)}`,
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
