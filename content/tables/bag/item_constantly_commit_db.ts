import { SEA } from '#content/goods/seaCreatures';
import { hat, kite } from '#content/tables/parks/kite.story';
import { longedFor } from '#content/tables/story/smallWishes.story';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

/** Items that tasks ask for. Their amounts are reported regularly, so that tasks which begin later count them too. */
export default rows(
  'item_constantly_commit_db',
  'common',
  [10056, ItemConst.ITEM_ID_RECENT_FIVE_DAY_BILL, SEA.clam, ItemConst.ITEM_ID_MONEY_TREE_SEED, hat.itemId, kite.itemId, ...longedFor].map((id) => ({
    id,
  })),
);
