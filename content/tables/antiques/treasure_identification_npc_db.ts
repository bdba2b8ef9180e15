import { bidsFor } from '#content/goods/bidders';
import { treasures } from '#content/goods/treasures';
import { rows } from '@/cfg';

/** Everybody has a row for each thing that can come under the hammer. */
export default rows(
  'treasure_identification_npc_db',
  'screens',
  treasures.flatMap(({ id: itemId, name }) => bidsFor(name).map((bids) => ({ id: 100 * itemId + bids.npcId, itemId, ...bids }))),
);
