/*
 * Wraps a platform connection with a queue. `send` either writes directly or queues the text and
 * starts a timer, whose ticks call `clearCache` to send one message each. Closing, from either
 * side, drops the queue and the timer, and the object can't connect again.
 */
import { type Connection, platform } from '@/engine/platform/platform';

/** Milliseconds between two messages that had to wait. */
const DRAIN = 30;

/** A connection that keeps messages until it is open, and then sends them in their order. */
export class ZVWebSocket {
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
        // The state is cleared before the handlers run, so a `send` inside them does nothing.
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
    // JSON.stringify returns undefined for undefined, functions and symbols, so these are sent as
    // their text in an object.
    const text = JSON.stringify(value) ?? JSON.stringify({ type: 3, data: String(value) });
    // While the timer runs, older messages may still wait, so a new one has to queue behind them
    // even on an open connection.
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
}
