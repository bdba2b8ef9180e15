import { platform } from '@/engine/platform/platform';
import { two } from '@/zvframework/tools/texts';
import type { ZVModuleCheckerManager } from './checker/ZVModuleCheckerManager';
import { atEndOfRun } from './perRun';
import { ZVConfig } from './ZVConfig';
import { ZVLog } from './ZVLog';
import { ZVStorageManager } from './ZVStorageManager';
import { ZVWebSocket } from './ZVWebSocket';

type Fields = Record<string, unknown>;
export interface HttpOptions {
  url: string;
  timeoutMillisecond: number;
  /** Either `success` or `fail` is called, once. */
  success(text: string): void;
  /** `reason`: "timeout" when the time ran out. */
  fail(reason: string): void;
}

const asText = (value: unknown): string => (typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value));
/** Storage key for the address of a tester's machine. */
export const CONSOLE_LAN_ID = 'console_lan_id';
/** A host name or an IP address, with nothing behind it, because the text comes from an input box. */
const HOST = /^[\w-]+(\.[\w-]+)*$/;
const ID_SIGNS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** Helper functions of the SDK. It runs beside the game, and so uses none of the game's. */
export class ZVTools {
  // ——— time, in seconds

  static time(): number {
    return platform.now() / 1000;
  }
  static timeDay(): number {
    return new Date(platform.now()).setHours(0, 0, 0, 0) / 1000;
  }
  static timeInDay(): number {
    return ZVTools.time() - ZVTools.timeDay();
  }
  /** Fills in yyyy, MM, dd, HH, mm and ss. */
  static formatDate(date: Date, pattern: string): string {
    const parts: Record<string, string> = {
      yyyy: String(date.getFullYear()),
      MM: two(date.getMonth() + 1),
      dd: two(date.getDate()),
      HH: two(date.getHours()),
      mm: two(date.getMinutes()),
      ss: two(date.getSeconds()),
    };
    return pattern.replace(/yyyy|MM|dd|HH|mm|ss/g, (part) => parts[part]!);
  }
  static now(pattern = 'yyyy-MM-dd HH:mm:ss'): string {
    return ZVTools.formatDate(new Date(platform.now()), pattern);
  }

  // ——— texts

  /** Replaces each %s and %d by the next value. */
  static format(pattern: string, ...values: unknown[]): string {
    let next = 0;
    return pattern.replace(/%[sd]/g, (place) => (next < values.length ? String(values[next++]) : place));
  }
  static stringToByte(text: string): number[] {
    return [...new TextEncoder().encode(text)];
  }
  /** Cuts a text between two characters, so that the first part has at most `limit` bytes. */
  static substrFromByte(text: string, limit: number): { cutStr: string; remainStr: string } {
    let bytes = 0;
    let end = 0;
    for (const sign of text) {
      bytes += ZVTools.stringToByte(sign).length;
      if (bytes > limit) break;
      end += sign.length;
    }
    return { cutStr: text.slice(0, end), remainStr: text.slice(end) };
  }

  // ——— data

  static jsonValToStr<T extends Fields | null | undefined>(map: T): T | Record<string, string> {
    if (!map || Object.keys(map).length === 0) return map;
    return Object.fromEntries(Object.entries(map).map(([key, value]) => [key, asText(value)]));
  }
  static clone<T>(value: T): T {
    return structuredClone(value);
  }
  /** Ends when `visit` returns true. */
  static forEachMap<T>(map: Record<string, T>, visit: (key: string, value: T) => unknown): void {
    for (const [key, value] of Object.entries(map)) if (visit(key, value) === true) return;
  }
  static getObjSize(map: object): number {
    return Object.keys(map).length;
  }
  static toArray<T>(value: T[] | unknown): T[] {
    return Array.isArray(value) ? value : [];
  }
  static bubbleSort<T>(list: T[], compare: (a: T, b: T) => number): T[] {
    return list.sort(compare);
  }
  static sortArrayByField<T extends Fields>(list: T[], key: keyof T): T[] {
    return list.sort((a, b) => Number(a[key]) - Number(b[key]));
  }

  // ——— numbers and chance

  /** A random whole number, both ends included. With one argument it begins at 1. */
  static random(min: number, max?: number): number {
    const [low, high] = max === undefined ? [1, min] : [min, max];
    return low + Math.floor(platform.random() * (high - low + 1));
  }
  static clampf(value: number, low: number, high: number): number {
    return Math.max(low, Math.min(high, value));
  }
  /** Maps a…b to c…d. Values outside count as the nearer end. */
  static scaleInRange(value: number, a: number, b: number, c: number, d: number): number {
    return c + ((ZVTools.clampf(value, Math.min(a, b), Math.max(a, b)) - a) / (b - a)) * (d - c);
  }
  static calcWheelTarget<T extends Fields>(items: readonly T[], key: keyof T & string): T | undefined {
    const weights = items.map((item) => Number.parseInt(String(item[key]), 10));
    if (weights.some(Number.isNaN)) {
      console.warn(ZVTools.format('Tools.calcWheelTarget weight field not found! key=[%s]', key));
      return undefined;
    }
    const drawn = ZVTools.random(weights.reduce((sum, weight) => sum + weight, 0));
    let running = 0;
    return items.find((_, i) => (running += weights[i]!) >= drawn);
  }
  /** Draws a position by weight. A `cap` below the sum takes the chance from the last ones first. */
  static calcWheelTargetByArray(weights: readonly number[], cap = 0): number | undefined {
    const sum = weights.reduce((all, weight) => all + weight, 0);
    const drawn = platform.random() * (cap ? Math.min(cap, sum) : sum);
    let running = 0;
    const at = weights.findIndex((weight) => (running += weight) > drawn);
    return at < 0 ? undefined : at;
  }

  // ——— ids

  static generateUUID(): string {
    return 'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () => Math.floor(platform.random() * 16).toString(16));
  }
  /** Makes an id of 22 letters and digits, because servers refuse other characters. */
  static compressUuid(uuid: string): string {
    let value = BigInt(`0x${uuid.replaceAll('-', '')}`);
    let out = '';
    for (let i = 0; i < 22; i++) {
      out = ID_SIGNS[Number(value % 62n)] + out;
      value /= 62n;
    }
    return out;
  }
  static createRandomUserId(): string {
    return ZVTools.compressUuid(ZVTools.generateUUID());
  }

  /** Whether a recorded video is as long as the channel wants it. */
  static recordVideoTimeLimit(key: string | number, seconds: number): { isConform: boolean; msg: string } {
    const limits = ZVConfig.get<Record<string, { min?: number; max?: number }> | undefined>('t_sdk_record_duration_limit_object') ?? {};
    const { min = 0, max = 10_000 } = limits[key] ?? limits['*'] ?? {};
    if (seconds < min) return { isConform: false, msg: `录屏时间少于${min}秒` };
    if (seconds > max) return { isConform: false, msg: `录屏时间大于${max}秒` };
    return { isConform: true, msg: '' };
  }

  // ——— network

  static httpGet(options: HttpOptions): void {
    ZVTools.request('GET', options);
  }
  /** Sends an object as JSON, and a text as a form. */
  static httpPost(options: HttpOptions & { postData: string | Fields }): void {
    const { postData } = options;
    const form = typeof postData === 'string';
    ZVTools.request('POST', options, form ? postData : JSON.stringify(postData), form ? 'application/x-www-form-urlencoded' : 'application/json');
  }
  /** Expects a call of a function with one value as the answer. The value is read as data, and nothing of the answer is ever run. */
  static httpJsonp(options: Omit<HttpOptions, 'success'> & { data?: Fields; success(value: unknown): void }): void {
    if (!options?.url) throw new Error('参数不合法');
    const callback = `jsonp_${ZVTools.random(1_000_000)}`;
    const query = Object.entries({ ...options.data, callback }).map(
      ([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`,
    );
    ZVTools.httpGet({
      ...options,
      url: `${options.url}?${query.join('&')}`,
      success: (text) => {
        const argument = new RegExp(`^[\\s;]*${callback}\\s*\\(([\\s\\S]*)\\)[\\s;]*$`).exec(text)?.[1];
        let value: unknown;
        try {
          value = JSON.parse(argument ?? '');
        } catch {
          options.fail('the answer is no call with one value');
          return;
        }
        options.success(value);
      },
    });
  }
  private static request(method: 'GET' | 'POST', { url, timeoutMillisecond, success, fail }: HttpOptions, body?: string, type?: string): void {
    platform.request({
      method,
      url,
      timeout: timeoutMillisecond,
      ...(body !== undefined && { body }),
      ...(type && { headers: { 'Content-Type': `${type};charset=utf-8` } }),
      done: (error, text) => (error === null ? success(text) : fail(error)),
    });
  }

  // ——— the testers' console

  static socketingWS: ZVWebSocket | null = null;
  /** Connects to the machine that a tester has named. It sends nothing by itself, and only logs that something was received. */
  static _start_console_print_LAN(checker: ZVModuleCheckerManager): void {
    if (ZVTools.socketingWS) return;
    const set = ZVConfig.getText('s_sdk_lan_debug_address');
    // The first start comes before any module answers for the SDK's storage, so the platform is asked first.
    const address = platform.storage.get(CONSOLE_LAN_ID) || ZVStorageManager.getInstance().getStorage(CONSOLE_LAN_ID) || (set.length > 10 ? set : '');
    if (!address) return;
    if (!HOST.test(address)) {
      console.warn('局域网调试错误: no host name', address);
      return;
    }
    const end = () => {
      checker.removeDebugInfo(CONSOLE_LAN_ID);
      ZVTools.socketingWS = null;
    };
    try {
      const socket = new ZVWebSocket(`ws://${address}:3002/websocket/test`);
      socket.onopen = () => checker.addDebugInfo(CONSOLE_LAN_ID, '已开启局域网调试');
      socket.onmessage = (text) => ZVLog.console.log('Received Message:', text.length);
      socket.onclose = end;
      socket.onerror = () => {
        console.error('Connection onerror:', address);
        end();
      };
      ZVTools.socketingWS = socket;
    } catch (error) {
      console.error('局域网调试错误:', error);
    }
  }
  static _close_console_print_LAN(checker: ZVModuleCheckerManager): void {
    ZVTools.socketingWS?.close();
    ZVTools.socketingWS = null;
    checker.removeDebugInfo(CONSOLE_LAN_ID);
  }
  static {
    atEndOfRun(() => {
      ZVTools.socketingWS?.close();
      ZVTools.socketingWS = null;
    });
  }
}
