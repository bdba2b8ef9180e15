import { DRAGON_DROP } from '#content/goods/newyear/wishes';
import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

// The 10,000 wood for all rewards take forty days: 90 a day from tasks, up to 100 for money earned and spent, and the rest from the lantern. With
// videos it takes a week less.
export default rows('year2024_base_config_db', 'common', [
  {
    id: 1,
    dragonCloudSingleTimeNum: 20,
    dragonCloudSingleDayNum: 100,
    adRewardNum: 20,
    adLimitCount: 5,
    activityDesc: '把龙木交给花灯摊，全镇一起把龙扎起来。挣钱花钱都能捡到龙木，别问它为什么长在钱旁边。',
    getRedPacketInterval: 60,
    perAddRedPacketRatio: 20,
    getRedPacketMoneyRange: [
      [5, 20, 70],
      [20, 60, 25],
      [60, 188, 5],
    ],
    getRedPacketPropWeights: [
      [Item.ITEM_ID_YEAR2024_FU_JIE, 60],
      [Item.ITEM_ID_BLESS_FLOWER, 20],
      [10_000_268, 20],
    ],
    dragonLightOfflineDropId: DRAGON_DROP.belly,
    dragonLightOnlineDropId: DRAGON_DROP.street,
    dragonLightGiftOnlineInterval: 300,
    dragonLightOnlineMaxNum: 3,
  },
]);
