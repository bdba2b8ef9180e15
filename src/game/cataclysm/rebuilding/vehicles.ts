import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { Messages } from '@/zvframework/MsgHandler';
import { disaster, takeAll } from '../disaster';
import { isAterCataclysm } from '../flood/stage';

const vehicleIds = (): number[] => [...new Set(Object.values(cfg.get_vehicle_db_map()).map(({ itemId }) => itemId))];

/** Whether a vehicle was damaged by the flood and isn't repaired yet. */
export const isVehicleBad = (itemId: number): boolean =>
  isAterCataclysm() && vehicleIds().includes(itemId) && !disaster.flood.repairedVehicleItemIds.includes(itemId);
export function drownVehicles(): void {
  disaster.flood.repairedVehicleItemIds = vehicleIds().filter((itemId) => game.mgrBag.getItemAmountIncludeWarehouse(itemId) <= 0);
  game.mgrGame.setVehicleId(0);
}

function dry(itemId: number): void {
  disaster.flood.repairedVehicleItemIds.push(itemId);
  game.mgrCataclysm2.saveRecord();
}
/** A vehicle that the player gets after the flood isn't damaged. Since the record knows only kinds, an older one of its kind is repaired with it. */
export function onMsgItemAmountChanged({ itemId, amount, bMoved }: Messages['MSG_ITEM_AMOUNT_CHANGED']): void {
  if (amount > 0 && !bMoved && isVehicleBad(itemId)) dry(itemId);
}

export function repairVehicle(itemId: number): boolean {
  const cost = game.mgrGame.getVehicelData(itemId, 0)?.repairCost;
  if (!cost || !isVehicleBad(itemId) || !takeAll(cost)) return false;
  dry(itemId);
  return true;
}
