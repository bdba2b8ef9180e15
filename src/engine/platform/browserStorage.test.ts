/*
 * Checks which texts win when the database answers late, with a simulated `localStorage` and
 * database. `open` of the database only stores a callback in `answer`, so each test decides when
 * the connection succeeds. From then on the cursor hands out one entry per timer turn, while `put`
 * and `delete` change `kept` at once.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

/** `local`: texts in `localStorage`. `kept`: texts in the database. `answer`: makes the database answer the page. */
let local: Map<string, string>;
let kept: Map<string, string>;
let answer: () => void;

/**
 * Answers have to come in a later task, because the caller sets its handlers only after it has got
 * the request.
 */
const soon = (call: () => void): void => void setTimeout(call, 0);
/** The part of a database that the game uses. */
const database = {
  close() {},
  transaction() {
    const store = {
      put: (text: string, key: string) => kept.set(key, text),
      delete: (key: string) => kept.delete(key),
      openCursor() {
        const entries = [...kept];
        const request = { onsuccess: () => {}, result: null as unknown };
        const next = () => {
          const [entry] = entries.splice(0, 1);
          request.result = entry ? { key: entry[0], value: entry[1], continue: () => soon(next) } : null;
          request.onsuccess();
          if (!entry) soon(() => transaction.oncomplete());
        };
        soon(next);
        return request;
      },
    };
    const transaction = { objectStore: () => store, commit() {}, oncomplete() {} };
    return transaction;
  },
};

beforeEach(() => {
  vi.useFakeTimers();
  // Gives each test a new `browserStorage`, without the connection and the waiting texts of the
  // one before.
  vi.resetModules();
  local = new Map();
  kept = new Map();
  vi.stubGlobal('indexedDB', {
    open() {
      const request = { result: database, onsuccess: () => {} };
      answer = () => request.onsuccess();
      return request;
    },
  });
  const texts = { getItem: (key: string) => local.get(key) ?? null, setItem: (key: string, text: string) => local.set(key, text) };
  // The storage lists its keys with `Object.keys`, which would find the three methods here instead
  // of the saved texts without these traps.
  const proxy = new Proxy(
    { ...texts, removeItem: (key: string) => local.delete(key) },
    { ownKeys: () => [...local.keys()], getOwnPropertyDescriptor: () => ({ enumerable: true, configurable: true }) },
  );
  vi.stubGlobal('localStorage', proxy);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});
const fresh = async () => (await import('./browserStorage')).browserStorage;

it('a database that answers after the start gets all present texts, and loses the removed ones', async () => {
  local = new Map(Object.entries({ WRITES: '7', life: 'day 3' }));
  kept = new Map(Object.entries({ WRITES: '6', life: 'day 2', gone: 'day 1' }));
  const storage = await fresh();
  const opened = storage.open();
  // Uses up the whole patience of the start, 20 turns of 100 ms, so `open` ends without the
  // database.
  await vi.advanceTimersByTimeAsync(2000);
  await opened;
  storage.set('life', 'day 4');
  await vi.advanceTimersByTimeAsync(1);
  expect(kept.get('life')).toBe('day 2');
  // `WRITES` is 8 locally after `day 4`, against 6 in the database, so all local texts are copied
  // and `gone` is deleted. That write makes it 9, and the one for `more` 10.
  answer();
  await vi.advanceTimersByTimeAsync(100);
  storage.set('more', 'of it');
  await vi.advanceTimersByTimeAsync(1);
  expect(Object.fromEntries(kept)).toEqual({ WRITES: local.get('WRITES'), life: 'day 4', more: 'of it' });
});

it('a page that was busy for long still loads the newer of its two storages', async () => {
  local = new Map(Object.entries({ WRITES: '2', life: 'day 2' }));
  kept = new Map(Object.entries({ WRITES: '5', life: 'day 5' }));
  const storage = await fresh();
  // Blocking the thread takes real time, which simulated timers wouldn't notice.
  vi.useRealTimers();
  const opened = storage.open();
  // The page is busy with its first screen. All events that are due come afterwards, and timers before answers.
  Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 2100);
  // Only the first of the 20 turns is over after this, although more than 2000 ms have passed, so
  // the answer still counts as in time.
  await new Promise((next) => setTimeout(next, 20));
  answer();
  await opened;
  expect(storage.get('life')).toBe('day 5');
});
