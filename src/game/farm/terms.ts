import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { order_state, seed_stage } from './codes';
import { farm } from './record';

export const terms: Terms = {
  /** 1 while what is sown grows: not from the flood until the town has met. */
  GROWS: () => Number(game.mgrFarm.isGrowing()),
  /** Beds that want water. */
  FARMTHIRST: () => game.mgrFarm.getDryGridNum(),
  /** Beds of the player on which something is ripe, or nothing grows. */
  FARMIDLE: () => farm.grids.filter(({ grid }) => grid.bUnlock && (!grid.seedId || grid.seedStage >= seed_stage.mature)).length,
  /** Beds on which something is ripe. */
  FARMRIPE: () => game.mgrFarm.getHarvestGridNum(),
  /** Orders for which everything lies in the bag. */
  FARMORDERS: () =>
    Object.values(farm.record.orderInfo).filter(
      ({ orderState, needItems }) =>
        orderState === order_state.haveOrder &&
        needItems.length > 0 &&
        needItems.every(({ itemId, amount }) => game.mgrBag.getItemAmount(itemId) >= amount),
    ).length,
};
