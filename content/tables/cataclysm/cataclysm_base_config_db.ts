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
    npcTakeInterval: 1.5,
    shelvesFieldGoodsAmount: 40,
  },
]);
