/** What the game asks of the machine it runs on. The page and Node each bring one; tests turn its clock and its chance. */
export interface Platform {
  /** Milliseconds since 1970 on the device's clock. */
  now(): number;
  /** Milliseconds for measuring spans; it never jumps when the device's clock is set, and stands while a notice covers the whole page. */
  ticks(): number;
  /** A number from 0 up to, but not including, 1. */
  random(): number;
  /** Calls once after `milliseconds` of `ticks`. The answer cancels it. */
  after(milliseconds: number, call: () => void): () => void;
  /** Calls again and again, as long as they go on. The answer ends it. */
  every(milliseconds: number, call: () => void): () => void;
  readonly storage: Storage;
  readonly seat: Seat;
  request(options: HttpRequest): { abort(): void };
  /** Opens a connection that carries texts both ways. Throws when the address can't be one. */
  connect(url: string, events: ConnectionEvents): Connection;
  /** Reads a file below the asset folder. Rejects with `MissingAsset` when there is none, with anything else when the transfer failed. */
  read(url: string): Promise<Uint8Array>;
  /** The text that was compressed with zlib. Rejects when it is damaged. */
  unpack(bytes: Uint8Array): Promise<string>;
  /** Whether a tester is there to answer questions. */
  readonly bAsks: boolean;
  /** A question with yes and no that waits for its answer. Where nobody is asked, the answer is what is `usual`. */
  confirm(question: string, usual?: boolean): boolean;
  /** Puts a text onto the system's clipboard; answers whether it got there. */
  copyText(text: string): Promise<boolean>;
  /** What lies on the system's clipboard; null where nobody may read it, or the player would rather not. */
  readCopied(): Promise<string | null>;
  /** Says something to the developer, over everything. */
  alert(text: string): void;
  /** Hands a text over as a file. */
  offerFile(name: string, text: string): void;
  /** Lets the player choose a file. `took` gets its text, and of a very large one the beginning; who chooses none is not heard of again. */
  askForFile(took: (text: string) => void): void;
  readonly isBrowser: boolean;
}

/** Keeps texts over restarts. `set` throws when the storage is full or refuses. */
export interface Storage {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
  keys(): string[];
  /** Where there is room for everything: bytes as zlib and Base64 wrap them, without making them fewer. */
  wrap?(bytes: Uint8Array): string;
}

/** The game may be open in several windows that share one storage. Only one of them plays. */
export interface Seat {
  /** Whether the game is open in another window. */
  isTaken(): Promise<boolean>;
  /** From now on it is this window that plays; the other has saved by then. `left` is called when a later one takes its place: the last moment to save. */
  take(left: () => void): Promise<void>;
  /** False once another window plays, also when this one has slept through it. */
  isOurs(): boolean;
  /** Gives the place up without being asked. */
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
  /** Exactly once, also when it never opened. `failed` tells an accident from an orderly end. Silent after the game's own `close`. */
  closed(failed: boolean): void;
}
export interface Connection {
  /** Only while it is open. */
  send(text: string): void;
  close(): void;
}

export class MissingAsset extends Error {}

/** Set by `main.ts` or `headless.ts` before anything else of the game runs. */
export let platform: Platform;
export function usePlatform(chosen: Platform): void {
  platform = chosen;
}
