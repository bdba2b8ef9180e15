import { sdkModules } from './sdkModules';
import { ZVLog } from './ZVLog';
import { ZVSdkMiddleware } from './ZVSdkMiddleware';
import { ZVTimer } from './ZVTimer';

type Receiver = (text: string) => void;
/** Function of a page around the game. It gets the SDK's answers: an object's name, a method's name and a text. */
type HostPage = (objectName: string, methodName: string, text: string) => void;

/** Connects the game with the SDK, which runs beside it. Both send texts. */
export class ZVNativeControllerHtml5 {
  private static fOnGameCallback: Receiver | null = null;
  private static mCallback: Receiver | null = null;
  /** Set by a page around the game before it calls `InitSdk`. */
  static hostPage: HostPage | null = null;

  /** False if the app around the page is the host itself: then it has put its own `ZVNativeController` there. */
  static isEnabled(): boolean {
    return !('ZVNativeController' in globalThis);
  }

  // ——— for the game

  static init(callback: Receiver): void {
    if (!ZVNativeControllerHtml5.isEnabled()) {
      ZVLog.console.warn('ZVNativeControllerHtml5.init !isEnabled()');
      return;
    }
    ZVNativeControllerHtml5.fOnGameCallback = callback;
    ZVSdkMiddleware.registerOnResponseCallback(ZVNativeControllerHtml5.sendMsgToGame);
  }
  static initZvsdk(_text?: string): string {
    return JSON.stringify({ ret: ZVSdkMiddleware.initZvsdk(sdkModules) });
  }
  static sendMsgToSdk(text: string): string {
    return JSON.stringify({ ret: ZVSdkMiddleware.request(text) });
  }
  static sendMsgToGame(text: string): void {
    ZVNativeControllerHtml5.fOnGameCallback?.(text);
    ZVNativeControllerHtml5.mCallback?.(text);
  }
  static isAllowStartGame(): boolean {
    return ZVSdkMiddleware.isAllowStartGame();
  }

  // ——— for a page around the game

  static initSdk(callback: Receiver): void {
    if (typeof callback !== 'function') {
      console.error('initSdk error: callback must be a Function');
      return;
    }
    ZVNativeControllerHtml5.mCallback = callback;
    ZVSdkMiddleware.registerOnResponseCallback(ZVNativeControllerHtml5.sendMsgToGame);
    ZVSdkMiddleware.initZvsdk(sdkModules);
  }
  static InitSdk(callbackId: unknown): void {
    const send = (type: string, res: object) =>
      ZVNativeControllerHtml5.SendMsgToGame(JSON.stringify({ callbackId, type, res: JSON.stringify(res) }), 'InitCallback');
    ZVSdkMiddleware.registerOnResponseCallback((response) => send('response', { response }));
    ZVSdkMiddleware.initZvsdk(sdkModules);
    ZVTimer.callLoop(0.1, (timer) => {
      if (!ZVSdkMiddleware.isAllowStartGame()) return;
      timer.stop();
      send('init', { bSuccess: true });
    });
  }
  static SendMsgToSdk(text: string): void {
    ZVLog.console.log('SendMsgToSdk', text.length);
    ZVSdkMiddleware.request(text);
  }
  /** A page around the game may call these three. The game keeps no files there. */
  static ReadFile(): void {}
  static WriteFile(): void {}
  static DeleteFile(): void {}
  static SendMsgToGame(text: string, methodName: string, objectName = 'ZVSdkHandler'): void {
    if (ZVNativeControllerHtml5.hostPage) ZVNativeControllerHtml5.hostPage(objectName, methodName, text);
    else console.error('SendMsgToGame: nobody is there', methodName);
  }
}

Object.assign(globalThis, { ZVSDK: ZVNativeControllerHtml5, ZVSdkMiddleware, ZVLog });
