import { cfg } from '@/cfg';
import type { ShownMark } from '@/kit/markedThing';
import type { ItemMark } from '@/world/items/marks';

/** As large as they are painted on the thing. */
const SIZE = 1.25;

/** The marks of a thing as they are seen on it, at the dealer's, at home and when they are mended. What is mended is gone. */
export const seenOn = (antiqueId: number, marks: readonly ItemMark[]): ShownMark[] =>
  marks.map(({ id, place, bBack, bDone }) => {
    const [x, y] = cfg.get_antique_item_db(antiqueId)?.poses[place] ?? [0, 0];
    return { x, y, picture: cfg.get_antique_flaw_db(id)?.icon ?? '', scale: SIZE, size: SIZE, bBack, bGone: bDone };
  });
