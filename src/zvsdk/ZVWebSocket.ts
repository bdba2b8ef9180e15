import { type Connection, platform } from '@/engine/platform/platform';
import type { ZVModuleCheckerManager } from './checker/ZVModuleCheckerManager';
import { atEndOfRun } from './perRun';
import { ZVConfig } from './ZVConfig';
import { ZVLog } from './ZVLog';
import { ZVStorageManager } from './ZVStorageManager';

/** Between two waiting messages, in milliseconds. */
const DRAIN = 30;
/** Under which a tester's machine is remembered. */
export const CONSOLE_LAN_ID = 'console_lan_id';
/** A host name or an IP address and nothing behind it: the text comes from an input box. */
const HOST = /^[\w-]+(\.[\w-]+)*$/;

/** A connection that keeps what is said before it is open, and sends it in the same order. */
export class ZVWebSocket {
  /** The testers' console. */
  static socketingWS: ZVWebSocket | null = null;

  private socket: Connection | null = null;
  isOpening = false;
  private socketMsgCache: string[] = [];
  private stopDrain: (() => void) | null = null;
  onopen = (): void => {};
  onmessage = (_text: string): void => {};
  onclose = (): void => {};
  onerror = (): void => {};

  constructor(url: string) {
    this.socket = platform.connect(url, {
      opened: () => {
        this.isOpening = true;
        this.onopen();
      },
      received: (text) => this.onmessage(text),
      closed: (failed) => {
        this.forget();
        if (failed) this.onerror();
        else this.onclose();
      },
    });
  }

  set isAutoClearCache(on: boolean) {
    if (on === (this.stopDrain !== null)) return;
    this.stopDrain?.();
    this.stopDrain = on ? platform.every(DRAIN, () => this.clearCache()) : null;
  }
  send(value: unknown): void {
    if (!this.socket) return;
    const text = JSON.stringify(value) ?? JSON.stringify({ type: 3, data: String(value) });
    if (this.isOpening && !this.stopDrain) {
      this.socket.send(text);
      return;
    }
    this.socketMsgCache.push(text);
    this.isAutoClearCache = true;
  }
  clearCache(): void {
    const next = this.socketMsgCache[0];
    if (!this.socket || next === undefined) this.isAutoClearCache = false;
    else if (this.isOpening) {
      this.socketMsgCache.shift();
      this.socket.send(next);
    }
  }
  close(): void {
    this.socket?.close();
    this.forget();
  }
  private forget(): void {
    this.socket = null;
    this.isOpening = false;
    this.socketMsgCache = [];
    this.isAutoClearCache = false;
  }

  /** Connects to the machine that a tester has named. It says nothing by itself and follows nothing that it hears. */
  static _start_console_print_LAN(checker: ZVModuleCheckerManager): void {
    if (ZVWebSocket.socketingWS) return;
    const set = ZVConfig.getText('s_sdk_lan_debug_address');
    // The first start comes before anybody answers for the storage.
    const address = platform.storage.get(CONSOLE_LAN_ID) || ZVStorageManager.getInstance().getStorage(CONSOLE_LAN_ID) || (set.length > 10 ? set : '');
    if (!address) return;
    if (!HOST.test(address)) {
      console.warn('局域网调试错误: no host name', address);
      return;
    }
    const end = () => {
      checker.removeDebugInfo(CONSOLE_LAN_ID);
      ZVWebSocket.socketingWS = null;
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
      ZVWebSocket.socketingWS = socket;
    } catch (error) {
      console.error('局域网调试错误:', error);
    }
  }
  static _close_console_print_LAN(checker: ZVModuleCheckerManager): void {
    ZVWebSocket.socketingWS?.close();
    ZVWebSocket.socketingWS = null;
    checker.removeDebugInfo(CONSOLE_LAN_ID);
  }
  static {
    atEndOfRun(() => {
      ZVWebSocket.socketingWS?.close();
      ZVWebSocket.socketingWS = null;
    });
  }
}
