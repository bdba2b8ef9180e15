import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { asksFor, disaster, takeAll } from '../disaster';
import { isAterCataclysm } from '../flood/stage';

const vehicleIds = (): number[] => [...new Set(Object.values(cfg.get_vehicle_db_map()).map(({ itemId }) => itemId))];

/** What has drowned and nobody has mended. */
export const isVehicleBad = (itemId: number): boolean =>
  isAterCataclysm() && vehicleIds().includes(itemId) && !disaster.flood.repairedVehicleItemIds.includes(itemId);
/** What the player gets only after the flood was never wet. */
export function drownVehicles(): void {
  disaster.flood.repairedVehicleItemIds = vehicleIds().filter((itemId) => game.mgrBag.getItemAmountIncludeWarehouse(itemId) <= 0);
  game.mgrGame.setVehicleId(0);
}

export function repairVehicle(itemId: number): boolean {
  const cost = game.mgrGame.getVehicelData(itemId, 0)?.repairCost;
  if (!cost || !isVehicleBad(itemId)) return false;
  if (!asksFor(cost)) return false;
  takeAll(cost);
  disaster.flood.repairedVehicleItemIds.push(itemId);
  game.mgrCataclysm2.saveRecord();
  return true;
}
