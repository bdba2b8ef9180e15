import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Base64Origin } from '@/zvframework/record/Base64';
import { Timer } from '@/zvframework/Timer';
import { ZVNativeControllerHtml5 } from '@/zvsdk/ZVNativeControllerHtml5';

export interface Answer {
  cmd?: string;
  data?: Record<string, unknown>;
  /** What came when it was no JSON. */
  text?: string;
}

/** The one doorway between the game and its host. Answers reach the game in their order, never inside the call that caused them. */
export class mgrNative extends Manager {
  static nativeCallbackPending: Answer[] = [];
  static bRegisterNativeCallback = false;

  static override init(): void {
    super.init();
    Reflect.set(globalThis, 'JAVACALLBACK', (text: string) => mgrNative.onEncodedAnswer(text));
    Reflect.set(globalThis, 'OCCALLBACK', (text: string) => mgrNative.onEncodedAnswer(text));
    mgrNative.nativeCallbackPending = [];
    Timer.callLoop(1 / 60, () => mgrNative.onTimer(), true);
    if (mgrNative.bRegisterNativeCallback) return;
    mgrNative.bRegisterNativeCallback = true;
    ZVNativeControllerHtml5.init((text) => mgrNative._onNativeCallbackHtml5(text));
    ZVNativeControllerHtml5.initZvsdk();
  }

  static callNative(method: 'sendMsgToSdk', data: object = {}): unknown {
    try {
      return JSON.parse(ZVNativeControllerHtml5[method](JSON.stringify(data)));
    } catch (error) {
      console.warn('mgrNative._callNativeHtml5 jsonStr error!', error);
      return { error };
    }
  }
  static isHtml5Platform(): boolean {
    return ZVNativeControllerHtml5.isEnabled();
  }
  static isAllowStartGame(): boolean {
    return !mgrNative.isHtml5Platform() || ZVNativeControllerHtml5.isAllowStartGame();
  }

  static onNativeCallback(answer: Answer | null): void {
    if (answer) mgrNative.nativeCallbackPending.push(answer);
  }
  static onTimer(): void {
    for (let answer = mgrNative.nativeCallbackPending.shift(); answer; answer = mgrNative.nativeCallbackPending.shift()) {
      MsgHandler.sendMsg('MSG_NATIVE_CALLBACK', { responseData: answer });
    }
  }

  static _onNativeCallbackHtml5(text = ''): void {
    let answer: Answer | null;
    try {
      answer = JSON.parse(text) as Answer | null;
    } catch {
      console.warn('mgrNative._onNativeCallbackJs jsonStr error!');
      answer = { text };
    }
    mgrNative.onNativeCallback(answer);
  }

  /** Native layers wrap their answers in Base64. */
  private static onEncodedAnswer(text: string): void {
    let plain = text;
    try {
      plain = Base64Origin.decode(text);
    } catch {
      console.warn('CALLBACK decode base64 faild! direct use base64JsonStr');
    }
    mgrNative._onNativeCallbackHtml5(plain);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNative: typeof mgrNative;
  }
}
