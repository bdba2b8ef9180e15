import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { Gift } from './letter';

/** The three places for what goes along. Choosing changes the caller's array. */
export type Slots = (Gift | null)[];
export const emptySlots = (): Slots => [null, null, null];
export const filledOf = (slots: Slots): Gift[] => slots.filter((slot) => slot !== null);

/** One that is there already changes its amount; a fourth takes the last place. */
export function putInto(slots: Slots, gift: Gift): void {
  const same = slots.findIndex((slot) => slot?.[0] === gift[0]);
  const free = slots.indexOf(null);
  slots[same >= 0 ? same : free >= 0 ? free : slots.length - 1] = gift;
}

/** The thing of the bag behind something that can be sent. */
export function thingOf(sendItemId: number): { name: string; icon: string; desc: string; access: string } | null {
  const row = cfg.get_postbox_send_item_db(sendItemId);
  const thing = row && game.mgrBag.getItemConfigByCategory(row.itemId, row.type);
  return thing ? { desc: '', access: '', ...thing } : null;
}
