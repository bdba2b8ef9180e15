import { bidsFor } from '#content/goods/bidders';
import { rawStones } from '#content/goods/stones';
import { rows } from '@/cfg';
import { GAMBLE_STONE_SELL_TYPE } from '@/game/stones/rows';

const lots = rawStones.filter(({ sellType }) => sellType > GAMBLE_STONE_SELL_TYPE.BOOTH);

/** Each bidder needs a row for every kind of stone that can be auctioned. */
export default rows(
  'gamble_stone_auction_npc_db',
  'later',
  lots.flatMap(({ id: itemId, name }, i) => bidsFor(name, true).map((bids) => ({ id: 100 * (i + 1) + bids.npcId, itemId, ...bids }))),
);
