import { cfg } from '@/cfg';
import type { ShownMark } from '@/kit/markedThing';
import type { ItemMark } from '@/world/items/marks';

const MARK_SCALE = 1.25;

/** The marks of a thing, for its picture. Repaired ones are gone. */
export const seenOn = (antiqueId: number, marks: readonly ItemMark[]): ShownMark[] =>
  marks.map(({ id, place, bBack, bDone }) => {
    const [x, y] = cfg.get_antique_item_db(antiqueId)?.poses[place] ?? [0, 0];
    return { x, y, picture: cfg.get_antique_flaw_db(id)?.icon ?? '', scale: MARK_SCALE, size: MARK_SCALE, bBack, bGone: bDone };
  });
