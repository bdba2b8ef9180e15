/*
 * Lists the wagons, one for each kind of goods, with their loss, their limit, their price and
 * where the goods come from. The first one costs nothing, so loading can start without money.
 */
import { WAGON } from '#content/goods/train';
import { rows } from '@/cfg';

/**
 * `travelerType` repeats the id because the check on this table rejects a wagon where the two
 * differ.
 */
const wagon = (id: number, name: string, icon: string, loss: number, maxLimit: number, unlockPrice: number, source: string) => ({
  id,
  name,
  icon: `icon/${icon}`,
  loss,
  maxLimit,
  travelerType: id,
  unlockPrice,
  source,
});

// Wagons for expensive goods hold fewer pieces, and perishable goods lose most on the way.
export default rows('traveler_goods_type_db', 'common', [
  wagon(WAGON.greens, '粮菜', 'leafy-green', 1, 120, 0, 'farmField'),
  wagon(WAGON.wood, '木料', 'wood', 0.6, 80, 300, 'BuildingFelling'),
  wagon(WAGON.wild, '山货', 'mushroom', 0.8, 60, 600, 'BuildingFelling'),
  wagon(WAGON.pearls, '珍珠', 'oyster', 0.4, 40, 1800, 'BuildingMussel'),
  wagon(WAGON.household, '家什', 'chair', 0.7, 40, 1200, 'BuildingProcessingPlant'),
  wagon(WAGON.old, '旧货', 'trumpet', 0.9, 100, 300, 'SalvagePos'),
]);
