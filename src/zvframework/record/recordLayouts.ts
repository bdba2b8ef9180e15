import type { Storage } from '@/engine/platform/platform';
import { isPlain } from '../tools/shape';
import { packItem, unpackText } from './compress';
import { RecordKeyDictConst } from './RecordKeyDictConst';
import { keepAside } from './recordCopies';
import { commonKey, HEAD, MAIN_PARTS, type MainPart, placeOfKey, ROLES, roleKey, VERSION } from './recordKeys';

export type Part = Record<string, unknown>;
export interface Head {
  /** Number of characters of each saved value as JSON, by its full key, such as `GT_CR_time_ROLE2`. */
  keys: Record<string, number>;
  ROLE1_DAY: number;
  ROLE1_TIME: number;
  ROLE2_DAY: number;
  ROLE2_TIME: number;
  __age__?: unknown;
}
export type GameRecord = { [K in Exclude<MainPart, typeof HEAD>]: Part } & { [HEAD]: Head; [VERSION]: 2 };

/** Storage name of the oldest saves, which consist of a single text. */
const LAYOUT_0 = 'ZERUZUDE_RECORD';

/** Reads JSON that may come from outside, without `__proto__`, so that it can't change an object's prototype. */
export const readJson = (text: string): unknown => JSON.parse(text, (key, value: unknown) => (key === '__proto__' ? undefined : value));
const sizeOf = (value: unknown): number => JSON.stringify(value)?.length ?? 0;

const freshHead = (): Head => ({ keys: {}, ROLE1_DAY: 0, ROLE1_TIME: 0, ROLE2_DAY: 0, ROLE2_TIME: 0 });
export const freshRecord = (): GameRecord => ({ [HEAD]: freshHead(), COMMON: {}, ROLE1: {}, ROLE2: {}, [VERSION]: 2 });

/** Copies the day and time of both slots into the head, where they can be read without the slots. */
export function copyTimes(record: GameRecord): void {
  for (const role of ROLES) {
    record[HEAD][`ROLE${role}_DAY`] = Number(record[`ROLE${role}`][roleKey('day', role)]) || 0;
    record[HEAD][`ROLE${role}_TIME`] = Number(record[`ROLE${role}`][roleKey('time', role)]) || 0;
  }
}

/** Highest valid day and time: a hundred years, and a day whose night goes on into the next. */
const [MAX_DAY, MAX_TIME] = [36_500, 2 * 24 * 3600] as const;
/** Repairs the day and time of a life if they are invalid: with those from the head, or else with the smallest valid ones. */
export function mendTimes(record: GameRecord): void {
  for (const role of ROLES) {
    const part = record[`ROLE${role}`];
    for (const [name, least, most] of [
      ['day', 1, MAX_DAY],
      ['time', 0, MAX_TIME],
    ] as const) {
      const key = roleKey(name, role);
      const noted = record[HEAD][`ROLE${role}_${name === 'day' ? 'DAY' : 'TIME'}`];
      const isTime = (value: unknown) => typeof value === 'number' && value >= least && value <= most;
      const isSpoilt = Object.hasOwn(part, key) ? !isTime(part[key]) : noted > 0 && Object.keys(part).length > 0;
      if (isSpoilt) part[key] = isTime(noted) ? noted : least;
    }
  }
}

/** Returns a record in which every part exists, whatever was read. */
export function complete(record: Part): GameRecord {
  const whole = freshRecord();
  for (const part of MAIN_PARTS) if (isPlain(record[part])) Object.assign(whole[part], record[part]);
  if (!isPlain(whole[HEAD].keys)) whole[HEAD].keys = {};
  return whole;
}

/** Returns the text of a part in pieces, and notes the length of each value's text in `keys`. */
export function writePart(part: Part, keys: Record<string, number> = {}): string[] {
  const pieces = Object.entries(part).flatMap(([key, value]) => {
    const text = JSON.stringify(value);
    if (text === undefined) return [];
    keys[key] = text.length;
    return [',', JSON.stringify(key), ':', text];
  });
  return ['{', ...pieces.slice(1), '}'];
}
export const packPart = (part: Part, keys?: Record<string, number>): string => packItem(...writePart(part, keys));

/** Stores all texts or none, so that parts of two saves are never mixed. */
export function storeTogether(storage: Storage, items: [name: string, text: string][]): void {
  const written: { name: string; old: string | null; grown: number }[] = [];
  try {
    for (const [name, text] of items) {
      const old = storage.get(name);
      storage.set(name, text);
      written.push({ name, old, grown: text.length - (old?.length ?? 0) });
    }
  } catch (error) {
    // Texts that had grown most are restored first, which makes room for the others.
    for (const { name, old } of written.sort((a, b) => b.grown - a.grown)) {
      if (old === null) storage.remove(name);
      else storage.set(name, old);
    }
    throw error;
  }
}

/**
 * Returns the keys of a save in the previous layout, whose head is plain text; [] for other layouts. A damaged head of the current layout can look
 * like an old one, but nothing is stored under its keys. If an old head is damaged, the names in the storage tell the keys.
 */
function oldKeys(storage: Storage): string[] {
  const head = storage.get(HEAD);
  if (!head?.startsWith('{')) return [];
  try {
    const { keys } = readJson(head) as Partial<Head>;
    return Object.keys(keys ?? {}).filter((key) => [placeOfKey(key)?.key, key].some((name) => name && storage.get(name) !== null));
  } catch {
    const isNewer = MAIN_PARTS.some((part) => part !== HEAD && storage.get(part) !== null);
    return isNewer ? [] : storage.keys().filter((name) => placeOfKey(name)?.key === name);
  }
}

function storedLayout(storage: Storage): 0 | 1 | 2 | null {
  if (oldKeys(storage).length > 0) return 1;
  if (storage.get(HEAD) === null && storage.get(LAYOUT_0) !== null) return 0;
  if (MAIN_PARTS.some((part) => storage.get(part) !== null)) return 2;
  return null;
}

/** Reads a part that `packPart` has written. Throws on everything else. */
export function readPart(item: string): Part {
  const part = readJson(unpackText(item));
  if (!isPlain(part)) throw new Error('this is no part of a save');
  return part;
}

/** Reads each part by itself, so that a broken part doesn't harm the others. Broken parts are added to `hurt`. */
function readLayout2(storage: Storage, hurt: MainPart[]): Part {
  const record: Part = { [VERSION]: 2 };
  for (const part of MAIN_PARTS) {
    const item = storage.get(part);
    try {
      record[part] = item === null ? {} : readPart(item);
    } catch (error) {
      console.error('读档出错', part, error);
      hurt.push(part);
    }
  }
  return record;
}

function readLayout1(storage: Storage, hurt: MainPart[]): Part {
  const record = freshRecord();
  try {
    Object.assign(record[HEAD], readJson(storage.get(HEAD)!));
  } catch (error) {
    console.error('读档出错', HEAD, error);
    hurt.push(HEAD);
  }
  if (!isPlain(record[HEAD].keys)) record[HEAD].keys = {};
  for (const listed of oldKeys(storage)) {
    try {
      const place = placeOfKey(listed);
      if (!place || place.part === HEAD || record[place.part][place.key] !== undefined) continue;
      const item = storage.get(place.key) ?? storage.get(listed)!;
      record[place.part][place.key] = readJson(item);
      record[HEAD].keys[place.key] = item.length;
    } catch (error) {
      console.error('读取key出错', listed, error);
    }
  }
  copyTimes(record);
  const { [VERSION]: _, ...layout1 } = record;
  return layout1;
}

function readLayout0(storage: Storage): Part {
  const item = storage.get(LAYOUT_0)!;
  const text = item.startsWith('base64_') ? unpackText(item.slice(7)) : unpackText(btoa(item));
  return readJson(text) as Part;
}

/**
 * Converts the oldest layout. Its only life becomes slot 1. The managers aren't loaded yet when this runs, so `RecordKeyDictConst` tells which keys
 * there can be.
 */
function from0to1(old: Part): Part {
  const source: Part = isPlain(old.mgrGameTimer) ? old : { mgrGameTimer: { curRecord: old } };
  const { curRecord } = source.mgrGameTimer as Part;
  const record = freshRecord();
  const carry = (part: 'COMMON' | 'ROLE1', key: string, value: unknown) => {
    if (!value) return;
    record[part][key] = value;
    record[HEAD].keys[key] = sizeOf(value);
  };
  if (isPlain(curRecord)) for (const name of Object.keys(RecordKeyDictConst.role)) carry('ROLE1', roleKey(name, 1), curRecord[name]);
  for (const name of Object.keys(RecordKeyDictConst.common)) {
    if (name === '__age__') record[HEAD].__age__ = source[name] || undefined;
    else if (name !== 'mgrGameTimer') carry('COMMON', commonKey(name), source[name]);
  }
  copyTimes(record);
  const { [VERSION]: _, ...layout1 } = record;
  return layout1;
}

/** Converts the previous layout. Keeps only what the head lists and what is still in use. */
function from1to2(old: Part): GameRecord {
  const record = freshRecord();
  const head = { ...freshHead(), ...(isPlain(old[HEAD]) ? (old[HEAD] as unknown as Head) : {}) };
  const inParts = isPlain(old.ROLE1);
  for (const [listed, size] of Object.entries(head.keys ?? {})) {
    const place = placeOfKey(listed);
    if (!place || place.part === HEAD) continue;
    const part = old[place.part];
    const value = inParts ? (isPlain(part) ? (part[place.key] ?? part[listed]) : undefined) : old[listed];
    if (value === undefined || record[place.part][place.key] !== undefined) continue;
    record[place.part][place.key] = value;
    record[HEAD].keys[place.key] = size;
  }
  if (head.__age__ !== undefined) record[HEAD].__age__ = head.__age__;
  copyTimes(record);
  return record;
}

/** Converts a record of any age to the current layout. A current one is returned unchanged. */
export function toCurrentLayout(record: Part): GameRecord {
  if (record[VERSION] === 2) return record as unknown as GameRecord;
  return from1to2(isPlain(record[HEAD]) ? record : from0to1(record));
}

export interface ReadResult {
  record: GameRecord;
  /** `broken`: some parts can't be read. Their texts are kept under other names. */
  state: 'read' | 'new' | 'broken';
  layout: 0 | 1 | 2 | null;
  /** The parts that begin anew because they can't be read. */
  hurt: MainPart[];
}

export function readStored(storage: Storage): ReadResult {
  const layout = storedLayout(storage);
  const hurt: MainPart[] = [];
  let record = freshRecord();
  if (layout === null) {
    console.log('初始化存档  没有存档，直接用新的');
    return { record, state: 'new', layout, hurt };
  }
  try {
    const stored = layout === 2 ? readLayout2(storage, hurt) : layout === 1 ? readLayout1(storage, hurt) : readLayout0(storage);
    record = complete(toCurrentLayout(stored) as unknown as Part);
  } catch (error) {
    console.error('读档出错', error);
    hurt.push(...MAIN_PARTS);
  }
  for (const name of hurt.length === MAIN_PARTS.length ? [...MAIN_PARTS, LAYOUT_0] : hurt) keepAside(storage, name);
  mendTimes(record);
  return { record, state: hurt.length > 0 ? 'broken' : 'read', layout, hurt };
}
