/** Every key under which a manager saves, with the path to its value in the oldest saves. */
export class RecordKeyRegister {
  static readonly _keys: string[] = [];
  static readonly keyMaps: Record<string, string[]> = {};

  static registerKey(key: string): void {
    if (RecordKeyRegister._keys.includes(key)) console.warn('重复注册key', key);
    else RecordKeyRegister._keys.push(key);
  }

  static registerKeyMap(key: string, path: string[]): void {
    RecordKeyRegister.registerKey(key);
    RecordKeyRegister.keyMaps[key] = path;
  }

  /** Lists the common keys, then the role keys. */
  static debugShow1(): void {
    const ofRole = (key: string) => key.startsWith('GT_CR_');
    for (const key of RecordKeyRegister._keys) if (!ofRole(key)) console.log(RecordKeyRegister.keyMaps[key]?.[0]);
    for (const key of RecordKeyRegister._keys) if (ofRole(key)) console.log(RecordKeyRegister.keyMaps[key]?.at(-1));
  }
}
