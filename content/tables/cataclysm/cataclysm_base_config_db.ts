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
    // Goods run short after a quarter of a minute: keeping others away brings more.
    npcTakeInterval: 0.6,
    shelvesFieldGoodsAmount: 7,
  },
]);
