import { cfg } from '@/cfg';
import { DAY } from '@/zvframework/tools/time';
import { nowSeconds } from '../Letterbox';
import { type Gift, isItemAmountIllegal } from '../letter';

/** A help group on its board, found by its number. Entries come from other players too, so all fields are unchecked texts. */
export type GuildEntry = {
  uid: string;
  /** Last visit, members and places, packed into one number. Empty or 0: no group has this number. */
  score: string;
  /** The president's postal code. */
  postId: string;
  lastOnlinetime: string;
  equipIds: string;
};
/** A place in a group with its member. Its `score` never changes, so that place number k stays at rank k of the board. */
export type MemberEntry = GuildEntry & {
  /** `[[id, amount], …]`, with ids of `postbox_send_item_db`. */
  wishList: string;
  messageId: string;
  advCount: string;
  helpCount: string;
  lastCheckInTime: string;
};

const text = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
const texts = <T>(fields: readonly (keyof T & string)[], entry: Record<string, unknown>): T =>
  Object.fromEntries(fields.map((field) => [field, text(entry[field])])) as T;
const guildFields = ['uid', 'score', 'postId', 'lastOnlinetime', 'equipIds'] as const;
const memberFields = [...guildFields, 'wishList', 'messageId', 'advCount', 'helpCount', 'lastCheckInTime'] as const;
export const readGuild = (entry: Record<string, unknown>): GuildEntry => texts(guildFields, entry);
export const readMember = (entry: Record<string, unknown>): MemberEntry => texts(memberFields, entry);
export const isSame = (one: MemberEntry, other: MemberEntry): boolean => memberFields.every((field) => one[field] === other[field]);

/** The fields of a free place. */
export const nobody = {
  postId: '',
  wishList: '',
  messageId: '',
  advCount: '0',
  helpCount: '0',
  lastCheckInTime: '',
  lastOnlinetime: '',
  equipIds: '',
};

// ——— places of a group

export const PLACES = 8;
export const keysOf = (guildId: string): string[] => Array.from({ length: PLACES }, (_, i) => String(PLACES * (Number(guildId) - 1) + i + 1));
export const orderOf = (key: string): string => String(((Number(key) - 1) % PLACES) + 1);

// ——— a group's score: time, members and places in one number

/** Real time in whole seconds, as on the boards. */
export const seconds = (): number => Math.ceil(nowSeconds());
export const yesterday = (): string => String(seconds() - DAY);
export const isIdle = (since: number): boolean => nowSeconds() - since > 7 * DAY;

export const processScore = (curMemberNum: number, maxMemberNum: number): string => String(seconds() * 10_000 + curMemberNum * 100 + maxMemberNum);
export function analysisScore(score: string): { time: number; curMemberNum: number; maxMemberNum: number } {
  const packed = Number.isSafeInteger(Number(score)) ? Math.max(0, Number(score)) : 0;
  return { time: Math.floor(packed / 10_000), curMemberNum: Math.floor(packed / 100) % 100, maxMemberNum: packed % 100 };
}
export function isFree({ score }: GuildEntry): boolean {
  const { time, curMemberNum, maxMemberNum } = analysisScore(score);
  return !time || !curMemberNum || !maxMemberNum || isIdle(time);
}

// ——— members' wishes and counts

/** Returns a member's wish, [] if it can't be fulfilled: entries come from outside. */
export function wishOf({ wishList }: Pick<MemberEntry, 'wishList'>): Gift[] {
  try {
    const pairs = JSON.parse(wishList || '[]') as Gift[];
    const isOffered = ([id]: Gift) => (cfg.get_postbox_send_item_db(id)?.canUseDaysInWeek.length ?? 0) > 0;
    return pairs.length <= 3 && pairs.every(isOffered) && !isItemAmountIllegal({ items: pairs }) ? pairs : [];
  } catch {
    return [];
  }
}
export const countOf = (count: string): number => (Number.isSafeInteger(Number(count)) ? Math.max(0, Number(count)) : 0);
