/** All that the game needs from the machine it runs on. The page and Node each bring one, and tests control its clock and random numbers. */
export interface Platform {
  /** Milliseconds since 1970 on the device's clock. */
  now(): number;
  /** Milliseconds for measuring time spans. They don't jump when the device's clock is set, and stand still while a notice covers the whole page. */
  ticks(): number;
  /** A number from 0 up to, but not including, 1. */
  random(): number;
  /** Calls once after `milliseconds` of `ticks`. Returns a function that cancels this. */
  after(milliseconds: number, call: () => void): () => void;
  /** Calls again and again, every `milliseconds`. Returns a function that ends this. */
  every(milliseconds: number, call: () => void): () => void;
  readonly storage: Storage;
  readonly seat: Seat;
  request(options: HttpRequest): { abort(): void };
  /** Opens a connection that carries texts both ways. Throws when the address can't be one. */
  connect(url: string, events: ConnectionEvents): Connection;
  /** Reads a file below the asset folder. Rejects with `MissingAsset` when there is none, with anything else when the transfer failed. */
  read(url: string): Promise<Uint8Array>;
  /** Returns the text that was compressed with zlib. Rejects if it is damaged. */
  unpack(bytes: Uint8Array): Promise<string>;
  /** Whether a tester is there to answer questions. */
  readonly bAsks: boolean;
  /** Asks a yes-or-no question, and waits for the answer. If nobody can be asked, the answer is `usual`. */
  confirm(question: string, usual?: boolean): boolean;
  /** Copies a text to the system's clipboard. Returns whether that worked. */
  copyText(text: string): Promise<boolean>;
  /** Returns the text in the system's clipboard; null if it can't be read, or the player refuses. */
  readCopied(): Promise<string | null>;
  /** Shows a message to the developer, above everything else. */
  alert(text: string): void;
  /** Offers a text to the player as a file. */
  offerFile(name: string, text: string): void;
  /** Lets the player choose a file. `took` gets its text, or the beginning of a very large one. It isn't called if the player chooses none. */
  askForFile(took: (text: string) => void): void;
  readonly isBrowser: boolean;
}

/** Keeps texts over restarts. `set` throws when the storage is full or refuses. */
export interface Storage {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
  keys(): string[];
  /** Wraps bytes in the form of zlib and Base64 without making them smaller, for storages that have room for everything. */
  wrap?(bytes: Uint8Array): string;
}

/** The game may be open in several windows that share one storage. Only one of them plays. */
export interface Seat {
  /** Whether the game is open in another window. */
  isTaken(): Promise<boolean>;
  /**
   * Makes this window the one that plays. The window that played before has saved by then. `left` is called when a later window takes over: the last
   * moment to save.
   */
  take(left: () => void): Promise<void>;
  /** False once another window plays, even if this one slept meanwhile. */
  isOurs(): boolean;
  /** Stops playing in this window, although no other window has asked for it. */
  leave(): void;
}

export interface HttpRequest {
  method: 'GET' | 'POST';
  url: string;
  body?: string;
  headers?: Record<string, string>;
  timeout: number;
  /** Called exactly once: with the text, or with the reason of a failure ("timeout" when the time ran out). */
  done(error: string | null, text: string): void;
}

export interface ConnectionEvents {
  opened(): void;
  received(text: string): void;
  /** Called exactly once, even if the connection never opened. `failed`: it ended by an error. Not called after the game's own `close`. */
  closed(failed: boolean): void;
}
export interface Connection {
  /** Only works while the connection is open. */
  send(text: string): void;
  close(): void;
}

export class MissingAsset extends Error {}

/** Set by `main.ts` or `headless.ts` before anything else of the game runs. */
export let platform: Platform;
export function usePlatform(chosen: Platform): void {
  platform = chosen;
}
