import type { ZVModuleBase } from './modules/ZVModuleBase';
import { endRun } from './perRun';
import { ZVSdkManager } from './ZVSdkManager';

/** Keeps the game safe from faults of the SDK: what throws in there is logged here and answered with false. */
export class ZVSdkMiddleware {
  private static fOnResponseCallback: ((text: string) => void) | null = null;

  /** Begins a new run: whatever an earlier one left behind is gone. */
  static initZvsdk(modules: () => readonly ZVModuleBase[]): boolean {
    return ZVSdkMiddleware.attempt('initZvsdk', () => {
      endRun();
      ZVSdkManager.getInstance().initZvsdk((text) => ZVSdkMiddleware.onResponse(text), modules());
      return true;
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
