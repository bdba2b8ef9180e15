/** Each of them is found on the whole by its number, from 1: `steelQuantity2`. */
export function lendEach(whole: object, name: string, list: unknown[]): void {
  for (const i of list.keys())
    Object.defineProperty(whole, `${name}${i + 1}`, {
      get: () => list[i],
      set: (value: unknown) => {
        list[i] = value;
      },
    });
}

/** The whole answers for a part of it: what the part has and does is found on it by the same names. Its own stays its own. */
export function lend(whole: object, part: object): void {
  for (let level = part; level !== Object.prototype; level = Object.getPrototypeOf(level))
    for (const name of Object.getOwnPropertyNames(level)) {
      if (name in whole) continue;
      Object.defineProperty(whole, name, {
        get: () => {
          const value: unknown = Reflect.get(part, name);
          return typeof value === 'function' ? value.bind(part) : value;
        },
        set: (value: unknown) => void Reflect.set(part, name, value),
      });
    }
}
