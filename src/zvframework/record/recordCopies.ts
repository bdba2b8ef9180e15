import type { Storage } from '@/engine/platform/platform';
import type { MainPart } from './recordKeys';

/** Prefix for the names of stored texts that can't be read. If a part is damaged again, a number follows its name. */
export const ASIDE = 'ASIDE_';
/** Prefix for copies of a part as it was when the game day began, or when the game was opened. */
const MORNING = 'MORNING_';

function fits(storage: Storage, name: string, item: string): boolean {
  try {
    storage.set(name, item);
    return true;
  } catch (error) {
    console.error('there is no room for a copy', name, error);
    return false;
  }
}

/** Returns a free name for a damaged text, or null if the same text was already kept. */
function placeAside(storage: Storage, name: string, item: string): string | null {
  for (let count = 1; ; count++) {
    const place = ASIDE + name + (count === 1 ? '' : `_${count}`);
    const there = storage.get(place);
    if (there === item) return null;
    if (there === null) return place;
  }
}

/** Returns the damaged text that was kept last, '' if there is none. */
export function lastAside(storage: Storage, name: string): string {
  let last = '';
  for (let count = 1, there = storage.get(ASIDE + name); there !== null; there = storage.get(`${ASIDE}${name}_${++count}`)) last = there;
  return last;
}

/** Keeps a stored text that can't be read under another name, before it is overwritten. */
export function keepAside(storage: Storage, name: string): void {
  const item = storage.get(name);
  const place = item === null ? null : placeAside(storage, name, item);
  if (item === null || place === null || fits(storage, place, item)) return;
  // There is no room for a second copy, so the text is moved. Otherwise the next write would overwrite it.
  storage.remove(name);
  if (!fits(storage, place, item)) storage.set(name, item);
}

/** Keeps the morning copy of a part, for a day on which the part itself can't be read. If there is no room, the copy of an earlier day stays. */
export const keepMorning = (storage: Storage, part: MainPart, item: string): boolean => fits(storage, MORNING + part, item);
export const morningOf = (storage: Storage, part: MainPart): string | null => storage.get(MORNING + part);
export const forgetMorning = (storage: Storage, part: MainPart): void => storage.remove(MORNING + part);
