import { cfg } from '@/cfg';
import type { ShownMark } from '@/kit/markedThing';

/** Returns the visible flaws of an item. Those in `asked` also show how they change the price. */
export const seenOn = (flawIds: readonly number[], asked: readonly number[]): ShownMark[] =>
  flawIds.flatMap((id) => {
    const flaw = cfg.get_second_hand_item_flaw_db(id);
    if (!flaw) return [];
    const [x, y] = flaw.pos;
    const bDone = asked.includes(id);
    return [{ x, y, picture: flaw.icon, bBack: flaw.bFlip, bDone, ...(bDone && { changePrice: flaw.priceDeltaRatio }) }];
  });
