import { ZVModuleDavirIvuv } from './ZVModuleDavirIvuv';
import { ZVSdkManager } from './ZVSdkManager';
import { loadModules } from './ZVSdkModuleLoader';

/** The door by which the game reaches the SDK that runs beside it: texts in, texts out. */
export class ZVNativeControllerHtml5 {
  private static fOnGameCallback: ((text: string) => void) | null = null;

  /** There is no native layer on the page or under Node, so this SDK always serves. */
  static isEnabled(): boolean {
    return true;
  }
  static init(callback: (text: string) => void): void {
    ZVNativeControllerHtml5.fOnGameCallback = callback;
  }
  static initZvsdk(_text?: string): string {
    ZVSdkManager.getInstance().initZvsdk(
      (text) => ZVNativeControllerHtml5.sendMsgToGame(text),
      () => loadModules([new ZVModuleDavirIvuv()]),
    );
    return JSON.stringify({ ret: true });
  }
  static sendMsgToSdk(text: string): string {
    ZVSdkManager.getInstance().onRequest(text);
    return JSON.stringify({ ret: true });
  }
  static sendMsgToGame(text: string): void {
    ZVNativeControllerHtml5.fOnGameCallback?.(text);
  }
  static isAllowStartGame(): boolean {
    return ZVSdkManager.getInstance().isAllowStartGame();
  }
}
