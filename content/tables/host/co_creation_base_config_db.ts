/*
 * Holds one reward row in two shapes: normalReward is a flat list starting with an item id, while
 * limitRewards holds pairs of id and number.
 */
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const [LUCKY_BEAD, FESTIVE] = [8111, 104005012];

export default rows('co_creation_base_config_db', 'common', [
  {
    id: 1,
    normalReward: [Item.ITEM_ID_FREE_AD_TICKET],
    limitRewards: [
      [LUCKY_BEAD, 1],
      [FESTIVE, 1],
    ],
  },
]);
