/*
 * Passes clipboard requests over the SDK bus to the listener that serves them, and calls back with
 * null or false itself if `dispatch` returns false, so that a caller without a listener still gets
 * an answer.
 */
import { perRun } from './perRun';
import { CMD } from './ZVConsts';
import { sdkBus } from './ZVEventDispatcher';

export class ZVClipboardManager {
  static readonly getInstance = perRun(() => new ZVClipboardManager());

  getClipboardData(callback: (text: string | null) => void): void {
    if (!sdkBus.dispatch(CMD.CMD_SDK_GET_CLIPBOARD_DATA, { finishCallback: callback })) callback(null);
  }
  setClipboardData(text: string, callback: (done: boolean) => void): void {
    if (!sdkBus.dispatch(CMD.CMD_SDK_SET_CLIPBOARD_DATA, { data: text, finishCallback: callback })) callback(false);
  }
  isSupport(): boolean {
    return Boolean(sdkBus.dispatchWithReturn(CMD.CMD_SDK_IS_SUPPORT_CLIPBOARD, {}));
  }
}
