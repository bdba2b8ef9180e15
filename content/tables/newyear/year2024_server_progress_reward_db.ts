import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Pieces of wood that all players together need to finish the dragon. They reach this number in six days. */
const WHOLE = 550_200_000;

export default rows('year2024_server_progress_reward_db', 'common', [
  { id: 1, needDragonWoodNum: 0.2 * WHOLE, reward: [Item.ITEM_ID_YEAR2024_FU_JIE, 20] },
  { id: 2, needDragonWoodNum: 0.4 * WHOLE, reward: [Item.ITEM_ID_BLESS_FLOWER, 3] },
  { id: 3, needDragonWoodNum: 0.6 * WHOLE, reward: [Item.ITEM_ID_YEAR2024_FU_JIE, 40] },
  { id: 4, needDragonWoodNum: 0.8 * WHOLE, reward: [104_005_012, 1] },
  { id: 5, needDragonWoodNum: WHOLE, reward: [Item.ITEM_ID_YEAR2024_RED_ENVELOPE, 8] },
]);
