type Fields = Record<string, unknown>;

/**
 * Makes the fields and functions of a part available on `whole`, by the same names, for callers that know only `whole`, such as testers and the
 * browser console. Names that `whole` already has stay its own.
 * `part`: returns the part. It is called each time, because the part may have been replaced.
 * `before`: a prefix that tells two parts of one kind apart, as in `massageLeftTime` and `cuppingLeftTime`.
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

/** Returns the names of all properties of an object, also of those from its classes. */
export function namesOf(part: object): Set<string> {
  const names = new Set<string>();
  for (let level = part; level && level !== Object.prototype; level = Object.getPrototypeOf(level)) {
    for (const name of Object.getOwnPropertyNames(level)) names.add(name);
  }
  return names;
}

/** The record that each manager has read or saved last. */
const keptRecords = new WeakMap<object, object>();
export const keepRecord = (manager: object, record: object): void => void keptRecords.set(manager, record);
/** Returns a manager's record. Most managers keep it as `record`; others change the object that they have read. */
export const recordOf = (manager: object): object => ('record' in manager && (manager.record as object)) || keptRecords.get(manager)!;
/** Makes the fields of a manager's record available on the manager. */
export function lendRecord(manager: object, record: object): void {
  keepRecord(manager, record);
  lend(manager, recordOf, Object.keys(record));
}
