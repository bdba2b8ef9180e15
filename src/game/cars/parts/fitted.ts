import { cfg } from '@/cfg';
import type { CarModifyInfo } from '@/world/items/CarModifyInfo';
import type { ItemStack } from '@/world/items/ItemStack';
import type { CarPartRow } from '../rows';

/** Kinds of parts; the handbook has a page for each. */
export const car_part_type = { appearance: 1, color: 2, eff: 3, prop: 4 } as const;
export type CarPartType = (typeof car_part_type)[keyof typeof car_part_type];

/** Effects of parts of the kind `prop`. */
export const car_add_prop_type = {
  /** A car that drives by itself arrives at once. */
  xunHang: 1,
  maxSpeed: 2,
  addSpeed: 3,
  /** Each call of the car brings the player a buff. */
  suiShen: 4,
  /** Restores the driver's fullness and health. */
  youHao: 5,
} as const;
export type CarAddPropType = (typeof car_add_prop_type)[keyof typeof car_add_prop_type];

export const SLOTS = [1, 2, 3, 4] as const;

export const modifyInfoOf = (car: ItemStack | null | undefined): CarModifyInfo | undefined => car?.param?.carModifyInfo as CarModifyInfo | undefined;

/** Returns the parts in a car, in the order of its slots. */
export function partsOf(car: ItemStack | null | undefined): CarPartRow[] {
  const info = modifyInfoOf(car);
  return SLOTS.flatMap((slot) => cfg.get_car_part_db(info?.slots[slot]?.partId ?? 0) ?? []);
}
/** Returns the parts in a car that have this effect on its model. */
export const workingParts = (car: ItemStack | null | undefined, kind: CarAddPropType): CarPartRow[] =>
  partsOf(car).filter(({ canUseCars, addPropType }) => addPropType === kind && canUseCars.includes(car!.itemId));
