import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { Gift } from './letter';

/** The three places for items in a letter. Choosing an item changes the caller's array. */
export type Slots = (Gift | null)[];
export const emptySlots = (): Slots => [null, null, null];
export const filledOf = (slots: Slots): Gift[] => slots.filter((slot) => slot !== null);

/** Puts an item into a place. If it is already in one, its amount changes; a fourth item replaces the last. */
export function putInto(slots: Slots, gift: Gift): void {
  const same = slots.findIndex((slot) => slot?.[0] === gift[0]);
  const free = slots.indexOf(null);
  slots[same >= 0 ? same : free >= 0 ? free : slots.length - 1] = gift;
}

/** Returns the item of the bag behind an id of `postbox_send_item_db`. */
export function thingOf(sendItemId: number): { name: string; icon: string; desc: string; access: string } | null {
  const row = cfg.get_postbox_send_item_db(sendItemId);
  const thing = row && game.mgrBag.getItemConfigByCategory(row.itemId, row.type);
  return thing ? { desc: '', access: '', ...thing } : null;
}
