import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { order_state, seed_stage } from './codes';
import { farm } from './record';

export const terms: Terms = {
  /** 1 while plants grow; 0 from the flood until the town meeting. */
  GROWS: () => Number(game.mgrFarm.isGrowing()),
  /** Number of dry beds. */
  FARMTHIRST: () => game.mgrFarm.getDryGridNum(),
  /** Number of the player's beds that are empty, or whose plant is ripe or withered. */
  FARMIDLE: () => farm.grids.filter(({ grid }) => grid.bUnlock && (!grid.seedId || grid.seedStage >= seed_stage.mature)).length,
  /** Number of ripe plants. */
  FARMRIPE: () => game.mgrFarm.getHarvestGridNum(),
  /** Number of orders for which the player has all crops. */
  FARMORDERS: () =>
    Object.values(farm.record.orderInfo).filter(
      ({ orderState, needItems }) =>
        orderState === order_state.haveOrder &&
        needItems.length > 0 &&
        needItems.every(({ itemId, amount }) => game.mgrBag.getItemAmount(itemId) >= amount),
    ).length,
};
