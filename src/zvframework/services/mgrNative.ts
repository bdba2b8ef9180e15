import { Manager } from '@/zvframework/Manager';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Base64Origin } from '@/zvframework/record/Base64';
import { Timer } from '@/zvframework/Timer';
import { ZVNativeControllerHtml5 } from '@/zvsdk/ZVNativeControllerHtml5';

export interface Answer {
  cmd?: string;
  /** Some hosts write null where they have nothing to say. */
  data?: Record<string, unknown> | null;
  /** The text of an answer that isn't JSON. */
  text?: string;
}

type Operation = 'initZvsdk' | 'sendMsgToSdk' | 'setCallFuncName';
type Route = (method: Operation, text: string) => string;
type Encoded = 'JAVACALLBACK' | 'OCCALLBACK';

/** The object that an app provides for the page inside it. Each method takes a text and returns one. On Apple devices the names end with a colon. */
const nativeClass = (): Record<string, ((text: string) => string) | undefined> => Reflect.get(globalThis, 'ZVNativeController') ?? {};
const isJava = (): boolean => 'setCallFuncName' in nativeClass();
const isObjc = (): boolean => 'sendMsgToSdk:' in nativeClass();

/**
 * The only connection between the game and its host: the SDK beside the game on a page, or the app around it. Answers reach the game in order, and
 * never during the call that has caused them.
 */
export class mgrNative extends Manager {
  static nativeCallbackPending: Answer[] = [];
  static bRegisterNativeCallback = false;

  static override init(): void {
    super.init();
    Reflect.set(globalThis, 'JAVACALLBACK', (text: string) => mgrNative._onNativeCallbackJava(decode('JAVACALLBACK', text)));
    Reflect.set(globalThis, 'OCCALLBACK', (text: string) => mgrNative._onNativeCallbackObjc(decode('OCCALLBACK', text)));
    mgrNative.nativeCallbackPending = [];
    if (mgrNative.bRegisterNativeCallback) return;
    mgrNative.bRegisterNativeCallback = true;
    mgrNative.registerNativeCallback();
  }

  // ——— callbacks from the host
  static registerNativeCallback(): void {
    if (mgrNative.isHtml5Platform()) mgrNative._registernativeCallbackHtml5();
    else if (isJava()) mgrNative._registerNativeCallbackJava();
    else if (isObjc()) mgrNative._registerNativeCallbackObjc();
  }
  static _registernativeCallbackHtml5(): void {
    ZVNativeControllerHtml5.init((text) => mgrNative._onNativeCallbackHtml5(text));
    ZVNativeControllerHtml5.initZvsdk('null');
  }
  static _registerNativeCallbackJava(): void {
    nativeClass().setCallFuncName?.('JAVACALLBACK');
  }
  /** Does nothing, because apps on Apple devices already know the name of the callback. */
  static _registerNativeCallbackObjc(): void {}

  // ——— calls to the host
  private static getRoute(): [route: Route, name: string] | undefined {
    if (mgrNative.isHtml5Platform()) return [(method, text) => callHtml5(method, text), '_callNativeHtml5'];
    if (isJava()) return [(method, text) => nativeClass()[method]!(text), '_onNativeCallbackJava'];
    if (isObjc()) return [(method, text) => nativeClass()[`${method}:`]!(text), '_callNativeObjc'];
    return undefined;
  }
  /** Calls the host. Returns undefined if there is none. */
  static callNative(method: Operation, data: object = {}): unknown {
    const found = mgrNative.getRoute();
    if (!found) return undefined;
    const [route, name] = found;
    try {
      return JSON.parse(route(method, JSON.stringify(data)));
    } catch (error) {
      console.warn(`mgrNative.${name} jsonStr error!`, error);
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
    if (!answer) return;
    mgrNative.nativeCallbackPending.push(answer);
    Timer.callLater(1 / 60, () => mgrNative.onTimer());
  }
  static onTimer(): void {
    for (let answer = mgrNative.nativeCallbackPending.shift(); answer; answer = mgrNative.nativeCallbackPending.shift()) {
      MsgHandler.sendMsg('MSG_NATIVE_CALLBACK', { responseData: answer });
    }
  }

  static _onNativeCallbackHtml5(text = ''): void {
    mgrNative.onNativeCallback(read('_onNativeCallbackJs', text));
  }
  static _onNativeCallbackJava(text = ''): void {
    mgrNative.onNativeCallback(read('_onNativeCallbackJava', text));
  }
  static _onNativeCallbackObjc(text = ''): void {
    mgrNative.onNativeCallback(read('_onNativeCallbackObjc', text));
  }
}

/** Calls `sendMsgToSdk` or `initZvsdk` and nothing else, so that a name from outside can't reach another function. */
function callHtml5(method: Operation, text: string): string {
  if (method === 'sendMsgToSdk' || method === 'initZvsdk') return ZVNativeControllerHtml5[method](text);
  throw new Error(`the page has no ${method}`);
}
function read(name: string, text: string): Answer | null {
  try {
    return JSON.parse(text) as Answer | null;
  } catch {
    console.warn(`mgrNative.${name} jsonStr error!`);
    return { text };
  }
}
/** Decodes an answer, because apps send Base64. */
function decode(name: Encoded, text: string): string {
  try {
    return Base64Origin.decode(text);
  } catch {
    console.warn(`${name} decode base64 faild! direct use base64JsonStr`);
    return text;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNative: typeof mgrNative;
  }
}
