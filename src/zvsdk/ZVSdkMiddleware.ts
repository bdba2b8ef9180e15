import type { ZVModuleBase } from './modules/ZVModuleBase';
import { endRun } from './perRun';
import { sdkModules } from './sdkModules';
import { CMD } from './ZVConsts';
import { ZVSdkManager } from './ZVSdkManager';

/** Keeps the game safe from faults of the SDK: errors are logged here, and the call returns false. */
export class ZVSdkMiddleware {
  private static fOnResponseCallback: ((text: string) => void) | null = null;

  /**
   * Starts the SDK anew, without anything that an earlier run left behind. A page around the game names no modules. If the game is running then,
   * answers go on at once, because it won't say again that it is ready.
   */
  static initZvsdk(modules?: () => readonly ZVModuleBase[]): boolean {
    return ZVSdkMiddleware.attempt('initZvsdk', () => {
      const next = (modules ?? sdkModules)();
      const bPlaying = !modules && ZVSdkManager.getInstance().bChannelInfoResultResponsed;
      endRun();
      ZVSdkManager.getInstance().initZvsdk((text) => ZVSdkMiddleware.onResponse(text), next);
      return !bPlaying || ZVSdkMiddleware.request(JSON.stringify({ cmd: CMD.CMD_SET_VERSION }));
    });
  }
  static request(text: string): boolean {
    return ZVSdkMiddleware.attempt('request', () => ZVSdkManager.getInstance().onRequest(text));
  }
  static isAllowStartGame(): boolean {
    return ZVSdkManager.getInstance().isAllowStartGame();
  }
  static registerOnResponseCallback(callback: (text: string) => void): void {
    ZVSdkMiddleware.fOnResponseCallback = callback;
  }
  static onResponse(text: string): void {
    ZVSdkMiddleware.fOnResponseCallback?.(text);
  }

  private static attempt(name: string, what: () => boolean): boolean {
    try {
      return what();
    } catch (error) {
      console.error(`ZVSdkMiddleware.${name}`, error);
      return false;
    }
  }
}
