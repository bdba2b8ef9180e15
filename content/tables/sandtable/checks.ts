/*
 * Names the items that the sand table's rewards give, and those that its code and fighters want.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

export default checks({
  inCode: { gives: [1], wants: [Item.ITEM_ID_BELIEF_POINT] },
  sand_table_base_config_db: { gives: ['passRewardIds[]'] },
  sand_table_battle_db: { gives: ['firstPassRewards[].0', 'normalRewards[].0'] },
  sand_table_emotion_fighter_db: { wants: ['id'] },
});
