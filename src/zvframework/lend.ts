type Fields = Record<string, unknown>;

/**
 * Lends a whole the fields and functions of one of its parts, by the same names, for callers that know only the whole, such as testers and the
 * console. What the whole has itself stays its own. `part` is asked each time, as another may have taken its place. With a word `before` them, two
 * parts of one kind are told apart: `massageLeftTime`, `cuppingLeftTime`.
 */
export function lend<T extends object>(whole: T, part: (whole: T) => object, names: Iterable<string> = namesOf(part(whole)), before = ''): void {
  for (const name of names) {
    const called = before ? `${before}${name.charAt(0).toUpperCase()}${name.slice(1)}` : name;
    if (called in whole) continue;
    Object.defineProperty(whole, called, {
      get(): unknown {
        const lender = part(this) as Fields;
        const value = lender[name];
        return typeof value === 'function' ? value.bind(lender) : value;
      },
      set(value: unknown) {
        (part(this) as Fields)[name] = value;
      },
    });
  }
}

/** The names of all that an object has, also from its classes. */
export function namesOf(part: object): Set<string> {
  const names = new Set<string>();
  for (let level = part; level && level !== Object.prototype; level = Object.getPrototypeOf(level)) {
    for (const name of Object.getOwnPropertyNames(level)) names.add(name);
  }
  return names;
}

/** What was read or saved last. */
const keptRecords = new WeakMap<object, object>();
export const keepRecord = (manager: object, record: object): void => void keptRecords.set(manager, record);
/** Most managers keep it as `record`; the others leave what was read where their rules lie, and change it there. */
export const recordOf = (manager: object): object => ('record' in manager && (manager.record as object)) || keptRecords.get(manager)!;
/** What a manager saves is found on the manager. */
export function lendRecord(manager: object, record: object): void {
  keepRecord(manager, record);
  lend(manager, recordOf, Object.keys(record));
}
