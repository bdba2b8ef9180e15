import { WINDOW_SIGNS } from './browserSeat';
import { localTexts } from './localTexts';
import type { Storage } from './platform';

/** Key for the number of writes so far. It is saved in both places, to tell which of them is newer. */
const WRITES = 'WRITES';
const TEXTS = 'texts';
/**
 * A start waits for the database for `TURNS` turns of `TURN_MS` milliseconds. No turn passes while the page is busy with its first screen, because no
 * answer could arrive then.
 */
const [TURNS, TURN_MS] = [20, 100];
const patience = async (): Promise<void> => {
  for (let turn = 0; turn < TURNS; turn++) await new Promise((next) => setTimeout(next, TURN_MS));
};

const opened = (): Promise<IDBDatabase> =>
  new Promise((done, fail) => {
    const request = indexedDB.open('tollmark', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(TEXTS);
    request.onsuccess = () => done(request.result);
    request.onerror = () => fail(request.error);
  });

const readAll = (db: IDBDatabase): Promise<Map<string, string>> =>
  new Promise((done, fail) => {
    const texts = new Map<string, string>();
    const transaction = db.transaction(TEXTS);
    const request = transaction.objectStore(TEXTS).openCursor();
    request.onsuccess = () => {
      const cursor = request.result;
      if (!cursor) return;
      texts.set(String(cursor.key), cursor.value as string);
      cursor.continue();
    };
    transaction.oncomplete = () => done(texts);
    transaction.onerror = () => fail(transaction.error);
  });

/**
 * Saves every text in two places. What is in `localStorage` reaches the disk up to some minutes later, and is lost if the browser is killed before. A
 * database saves it at once. The next start uses the place with the newer texts.
 */
class BrowserStorage implements Storage {
  private db: IDBDatabase | null = null;
  /** Texts that were written since the last task; null: removed. All of them reach the database together, or none. */
  private waiting = new Map<string, string | null>();

  /** Called before the first text is read. In a browser without a database, texts are kept in one place only. */
  async open(): Promise<void> {
    let bLate = false;
    const joined = this.join(() => bLate).catch((error) => console.warn('texts are kept in one place only', error));
    await Promise.race([joined, patience()]);
    bLate = true;
  }
  /** Connects the database. If it answers too late for the start, it is used from then on. */
  private async join(isLate: () => boolean): Promise<void> {
    const db = await opened();
    // Closes the database if another version of the page wants to change it.
    db.onversionchange = () => db.close();
    const texts = await readAll(db);
    const ahead = Number(texts.get(WRITES) ?? 0) - this.writes;
    // The game has already read the texts of `localStorage`, so those of a late database can't replace them, even if they are newer.
    if (ahead > 0 && isLate()) throw new Error('the database had got further, and said so too late');
    if (ahead > 0) this.takeOver(texts);
    else if (ahead < 0) this.waiting = new Map([...texts.keys(), ...this.keys()].map((key) => [key, localTexts.get(key)]));
    this.db = db;
    if (this.waiting.size > 0) this.write();
  }
  private get writes(): number {
    return Number(localTexts.get(WRITES)) || 0;
  }
  private takeOver(texts: Map<string, string>): void {
    for (const key of this.keys()) if (!texts.has(key)) localTexts.remove(key);
    for (const [key, text] of texts) if (!WINDOW_SIGNS.includes(key)) localTexts.set(key, text);
  }

  get(key: string): string | null {
    return localTexts.get(key);
  }
  set(key: string, value: string): void {
    localTexts.set(key, value);
    this.later(key, value);
  }
  remove(key: string): void {
    localTexts.remove(key);
    this.later(key, null);
  }
  keys(): string[] {
    return localTexts.keys().filter((key) => key !== WRITES && !WINDOW_SIGNS.includes(key));
  }

  private later(key: string, value: string | null): void {
    if (this.waiting.size === 0) queueMicrotask(() => this.write());
    this.waiting.set(key, value);
  }
  private write(): void {
    const { waiting } = this;
    this.waiting = new Map();
    try {
      const writes = String(this.writes + 1);
      localTexts.set(WRITES, writes);
      if (!this.db) return;
      const transaction = this.db.transaction(TEXTS, 'readwrite');
      const store = transaction.objectStore(TEXTS);
      for (const [key, value] of waiting) value === null ? store.delete(key) : store.put(value, key);
      store.put(writes, WRITES);
      // Saves at once, because a page that is being closed has no time to do it by itself.
      transaction.commit?.();
      transaction.onabort = () => console.warn('the second place has refused', transaction.error);
    } catch (error) {
      console.warn('this is kept in one place only', [...waiting.keys()], error);
    }
  }
}
export const browserStorage = new BrowserStorage();
