/*
 * Translates between the long keys of the record and short ones built from the numbers in
 * RecordKeyDictConst. `init` fills lookup tables for both directions, which the other methods
 * read, so it must run first. Names that clash there and keys that `checkDictKey` doesn't find
 * gather in one error list, which `tryShowErrorKeys` reports.
 */
import { game } from '../game';
import { RecordKeyDictConst } from './RecordKeyDictConst';
import { commonKey, ROLES, type RoleId, roleKey, roleOfKey } from './recordKeys';

/** Long keys of the record and their short forms: `GT_CR_time_ROLE2` is `r|139|2`. */
export class RecordKeyDict {
  static commonDictToKey: Record<number, string> = {};
  static commonKeyToDict: Record<string, number> = {};
  static roleDictToKey: Record<number, Record<number, string>> = {};
  static roleKeyToDict: Record<string, number> = {};
  static errorKeys: string[] = [];

  static init(): void {
    RecordKeyDict.errorKeys = [];
    RecordKeyDict.commonDictToKey = {};
    RecordKeyDict.commonKeyToDict = {};
    // Both inner tables must exist before the loop below writes to them. Another role in ROLES
    // would need its own entry here.
    RecordKeyDict.roleDictToKey = { 1: {}, 2: {} };
    RecordKeyDict.roleKeyToDict = {};
    const enter = (map: Record<string, number>, key: string, id: number, name: string) => {
      // The first name keeps a disputed key, and the later one is reported. `Object.hasOwn` keeps
      // inherited names such as `constructor` from counting as entries.
      if (Object.hasOwn(map, key)) RecordKeyDict.errorKeys.push(name);
      else map[key] = id;
    };
    for (const [name, id] of Object.entries(RecordKeyDictConst.common)) {
      RecordKeyDict.commonDictToKey[id] = commonKey(name);
      enter(RecordKeyDict.commonKeyToDict, commonKey(name), id, name);
    }
    for (const [name, id] of Object.entries(RecordKeyDictConst.role)) {
      for (const role of ROLES) {
        RecordKeyDict.roleDictToKey[role]![id] = roleKey(name, role);
        // The keys of both roles lead to the same number, so the role has to be read from the long
        // key again when the short one is built.
        enter(RecordKeyDict.roleKeyToDict, roleKey(name, role), id, name);
      }
    }
  }

  /**
   * Notes a long key that has no number, once even if it is checked repeatedly. Call it after
   * `init`, which empties the list.
   */
  static checkDictKey(longKey: string, common: boolean): void {
    const known = common ? RecordKeyDict.commonKeyToDict : RecordKeyDict.roleKeyToDict;
    if (!Object.hasOwn(known, longKey) && !RecordKeyDict.errorKeys.includes(longKey)) RecordKeyDict.errorKeys.push(longKey);
  }

  /** Tells the player if keys clash, and returns whether they do. Then the game must not start, because a save written now couldn't be read again. */
  static tryShowErrorKeys(): boolean {
    const count = RecordKeyDict.errorKeys.length;
    if (count === 0) return false;
    console.error('检查字典异常，个数：', count);
    game.mgrTip.showMsgTip(`检查字典异常，个数：${count},请先处理，才能进入游戏`);
    for (const key of RecordKeyDict.errorKeys) console.error('检查字典异常，key：', key);
    return true;
  }

  static isHaveKeyDict(longKey: string): boolean {
    return Object.hasOwn(RecordKeyDict.commonKeyToDict, longKey) || Object.hasOwn(RecordKeyDict.roleKeyToDict, longKey);
  }

  static changeLongKeyToDictKey(longKey: string): string | undefined {
    if (!longKey) {
      console.warn('changeLongKeyToDictKey longKey', longKey, ', 是空的，不得行');
      return undefined;
    }
    if (Object.hasOwn(RecordKeyDict.commonKeyToDict, longKey)) return `c|${RecordKeyDict.commonKeyToDict[longKey]}`;
    if (Object.hasOwn(RecordKeyDict.roleKeyToDict, longKey)) return `r|${RecordKeyDict.roleKeyToDict[longKey]}|${roleOfKey(longKey)}`;
    console.warn('changeLongKeyToDictKey key', longKey, ', 没有找到对应的字典');
    return undefined;
  }

  static changeDictKeyToLongKey(dictKey: string): string | undefined {
    if (!dictKey) {
      console.warn('changeDictKeyToLongKey dictKey', dictKey, ', 是空的，不得行');
      return undefined;
    }
    // `r|139|2` gives number 139 and role 2. Missing parts become 0, which no name has because
    // numbering starts at 1, so the result is undefined. Only an unknown kind is logged, not an
    // unknown number.
    const [kind, id = 0, role = 0] = dictKey.split('|');
    if (kind === 'c') return RecordKeyDict.commonDictToKey[Number(id)];
    if (kind === 'r') return RecordKeyDict.roleDictToKey[Number(role) as RoleId]?.[Number(id)];
    console.warn('changeDictKeyToLongKey dictKey', dictKey, ', 没有找到对应的字典');
    return undefined;
  }
}
