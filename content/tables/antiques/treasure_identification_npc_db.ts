import { antiqueTreasures } from '#content/goods/antiques';
import { bidsFor } from '#content/goods/bidders';
import { treasures } from '#content/goods/treasures';
import { rows } from '@/cfg';

/** A row for each bidder and each treasure that can be auctioned. */
export default rows(
  'treasure_identification_npc_db',
  'screens',
  [...treasures, ...antiqueTreasures].flatMap(({ id: itemId, name }, i) =>
    bidsFor(name).map((bids) => ({ id: 100 * (i + 1) + bids.npcId, itemId, ...bids })),
  ),
);
