import { RecordKeyDictConst } from './RecordKeyDictConst';

/** The prefix of everything that belongs to a role slot. */
export const CUR_PRE = 'GT_CR_';
export const ROLES = [1, 2] as const;
export type RoleId = (typeof ROLES)[number];

export const HEAD = 'ZERUZUDE_SINGLE_KEY_HEAD';
export const VERSION = 'ZERUZUDE_STORAGE_VERSION';
/** The parts of a save. Each is written whole, under its own name. */
export const MAIN_PARTS = [HEAD, 'COMMON', 'ROLE1', 'ROLE2'] as const;
export type MainPart = (typeof MAIN_PARTS)[number];

export const commonKey = (name: string): string => `${name}_COMMON`;
/** Keys by name and role, cached because day and time are read hundreds of times in a frame. */
const roleKeys = new Map<string, string[]>();
export function roleKey(name: string, role: number): string {
  let keys = roleKeys.get(name);
  if (!keys) {
    keys = ROLES.map((one) => `${CUR_PRE}${name}_ROLE${one}`);
    roleKeys.set(name, keys);
  }
  return keys[role - 1] ?? `${CUR_PRE}${name}_ROLE${role}`;
}
export const roleOfKey = (longKey: string): number => Number(/_ROLE(\d+)$/.exec(longKey)?.[1] ?? 0);

/** Returns the current key for a key of an older save, and the part that contains it. Undefined for keys that are no longer in use. */
export function placeOfKey(listed: string): { part: MainPart; key: string } | undefined {
  const role = roleOfKey(listed);
  const bare = listed.replace(/_ROLE\d+$/, '').replace(/_COMMON$/, '');
  const name = bare.startsWith(CUR_PRE) ? bare.slice(CUR_PRE.length) : bare;
  if (role || bare.startsWith(CUR_PRE)) {
    return Object.hasOwn(RecordKeyDictConst.role, name) && role <= 2
      ? { part: role === 2 ? 'ROLE2' : 'ROLE1', key: roleKey(name, role || 1) }
      : undefined;
  }
  return Object.hasOwn(RecordKeyDictConst.common, name) ? { part: 'COMMON', key: commonKey(name) } : undefined;
}
