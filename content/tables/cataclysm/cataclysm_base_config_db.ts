import { rows } from '@/cfg';

export default rows('cataclysm_base_config_db', 'slots', [
  {
    id: 1,
    helpDropId: 716_101_001,
    dailyFlashSaleCount: 2,
    dailyRandomInvite: 3,
    teamAmountRatio: 0.3,
    saleTime: 90,
    adFlashSaleDuration: 10,
    npcMoveSpeed: 300,
    // With this value the other customers make goods short after 15 seconds, so it pays to keep them away from the shelves.
    npcTakeInterval: 0.6,
    shelvesFieldGoodsAmount: 7,
  },
]);
