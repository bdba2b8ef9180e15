import { POST_TYPE1, POST_TYPE2 } from '#content/town/letters';
import { people } from '#content/town/people';
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { isPlain } from '@/zvframework/tools/shape';

export type Gift = [sendItemId: number, amount: number];
export type Look = [type: number, id: number][];

/** The content of a letter, as it is sent. */
export interface Letter {
  type1: number;
  type2: number;
  /** Postal codes; the post office itself is 0_0. */
  sendUserId: string;
  receiveUserId: string;
  titleId: number;
  contentId: number;
  /** The sender's look. */
  equipIds: Look;
  items: Gift[];
  senderUuid: string;
  /** The life in which the letter was written: 1 the son's, 2 the sister's. */
  roleId: number;
}
/** A letter in the player's box. */
export interface PostInfo {
  uid: number;
  base: Letter;
  bStar: boolean;
  starTime: number;
  bLooked: boolean;
  bTaked: boolean;
  bReplied: boolean;
  receiveTime: number;
  lookTime: number;
}

/** Senders inside the game. Letters from outside that carry these names are refused. */
export const POST_INNER_SENDER_UUID = { self: 'self', system: 'system' } as const;
export const SYSTEM_CODE = '0_0';

export const pairs = (list: unknown): [number, number][] | null =>
  Array.isArray(list) ? list.filter(Array.isArray).map(([id, amount]) => [Number(id), Number(amount)]) : null;
/** Returns `value` if it is a whole number, or else 0. Numbers too large to be exact must be forged. */
const whole = (value: unknown): number => (Number.isSafeInteger(Number(value)) ? Number(value) : 0);
const text = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

/** Reads a letter from unchecked data. Returns null if something is missing. */
export function readLetter(content: unknown): Letter | null {
  let plain = content;
  try {
    if (typeof content === 'string') plain = JSON.parse(content);
  } catch {
    return null;
  }
  if (!isPlain(plain)) return null;
  const [equipIds, items] = [pairs(plain.equipIds), pairs(plain.items)];
  if (!equipIds || !items) return null;
  const letter: Letter = {
    type1: whole(plain.type1),
    type2: whole(plain.type2),
    sendUserId: text(plain.sendUserId),
    receiveUserId: text(plain.receiveUserId),
    titleId: whole(plain.titleId),
    contentId: whole(plain.contentId),
    equipIds,
    items,
    senderUuid: text(plain.senderUuid),
    roleId: whole(plain.roleId) || 1,
  };
  return Object.values(letter).some((value) => value === 0 || value === '') ? null : letter;
}

/** Returns the neighbour who wrote the letter, −1 for anybody else. Only neighbours are shown by name; other players appear with their code. */
export function neighbourOf({ sendUserId, senderUuid }: Letter): number {
  return people.findIndex(({ postId, uid }) => postId === sendUserId && (uid === senderUuid || senderUuid === POST_INNER_SENDER_UUID.self));
}
export function writerOf(letter: Letter): string {
  if (letter.sendUserId === SYSTEM_CODE) return '永兴邮局';
  return people[neighbourOf(letter)]?.name ?? `永兴居民 ${game.mgrAccount.changeAccountToZeroByFull(letter.sendUserId)}`;
}

/** Whether a letter claims to come from the game itself. */
export const isOfficial = ({ type1, type2, sendUserId, senderUuid }: Letter): boolean =>
  type1 === POST_TYPE1.system || type2 === POST_TYPE2.system || sendUserId === SYSTEM_CODE || Object.hasOwn(POST_INNER_SENDER_UUID, senderUuid);

/** Whether a letter contains more than an honest player can send in a day, or a fraction of an item. Unknown items are ignored. */
export function isItemAmountIllegal({ items }: Pick<Letter, 'items'>): boolean {
  const sums = new Map<number, number>();
  for (const [id, amount] of items) {
    if (!Number.isSafeInteger(amount) || amount < 1) return true;
    sums.set(id, (sums.get(id) ?? 0) + amount);
  }
  return [...sums].some(([id, sum]) => sum > (cfg.get_postbox_send_item_db(id)?.count ?? Number.POSITIVE_INFINITY));
}
