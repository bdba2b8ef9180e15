import { ZVConfig } from '../ZVConfig';
import { CMD } from '../ZVConsts';
import { sdkBus } from '../ZVEventDispatcher';
import { ZVSdkManager } from '../ZVSdkManager';
import { ZVTools } from '../ZVTools';
import { ZVModuleBase } from './ZVModuleBase';

interface Redeemed {
  code: number | string;
  /** The rewards, or the reason for a refusal. */
  data: unknown;
}

/** Reads the server's answer. Its list is inside a text and named `message`, and "0" means success. */
function readAnswer(text: string): Redeemed | null {
  const adapted = text.replace('"[', '[').replace(']"', ']').replace('"0"', '"1"').replace('message', 'data');
  try {
    return JSON.parse(adapted) as Redeemed | null;
  } catch {
    return null;
  }
}

/** Redeems gift codes at their server. Codes are worth money, so they never appear in a log. */
export class ZVModuleCdk extends ZVModuleBase {
  readonly className = 'ZVModuleCdk';

  override init(): void {
    super.init();
    sdkBus.addListener(CMD.CMD_USE_CDKEY, 1, (event) => {
      event.stopImmediatePropagation();
      const { userId, cdkStr, channelId } = event.data;
      this.requestUseCdk(userId, cdkStr, channelId);
    });
  }

  requestUseCdk(userId: string, cdkStr: string, channelId: string): void {
    const sdk = ZVSdkManager.getInstance();
    const answer = (result: { code: number; data?: unknown; message: string }, reported: number | string) => {
      sdk.statisManager.reportOpenCdk(reported);
      sdk.response(CMD.CMD_USE_CDKEY_RESULT, result);
    };
    // The player's dialog waits for an answer, so it gets one whatever comes back.
    const timeout = (data?: []) => answer({ code: 0, ...(data && { data }), message: '请求超时' }, 0);
    const query = Object.entries({ userId, cdkStr, appId: ZVConfig.getText('s_sdk_cdk_app_id'), channelId })
      .map(([key, value]) => `${key}=${encodeURIComponent(value ?? '')}`)
      .join('&');
    ZVTools.httpGet({
      url: `${ZVConfig.getText('s_sdk_cdk_url')}?${query}`,
      timeoutMillisecond: ZVConfig.getNumber('i_net_timeout'),
      success: (text) => {
        const redeemed = readAnswer(text);
        if (!redeemed) timeout([]);
        else if (Number(redeemed.code) === 1) answer({ code: 1, data: redeemed.data, message: '兑换成功' }, redeemed.code);
        else answer({ code: 0, data: [], message: String(redeemed.data ?? '') }, redeemed.code);
      },
      fail: () => timeout(),
    });
  }
}
