import { cfg } from '@/cfg';
import type { CarModifyInfo } from '@/world/items/CarModifyInfo';
import type { ItemStack } from '@/world/items/ItemStack';
import type { CarPartRow } from '../rows';

/** What a part is about; the handbook has a page for each. */
export const car_part_type = { appearance: 1, color: 2, eff: 3, prop: 4 } as const;
export type CarPartType = (typeof car_part_type)[keyof typeof car_part_type];

/** What a part does for the driver. */
export const car_add_prop_type = {
  /** Is there before it has left. */
  xunHang: 1,
  maxSpeed: 2,
  addSpeed: 3,
  /** Something good comes along with each call. */
  suiShen: 4,
  /** Feeds and heals the driver. */
  youHao: 5,
} as const;
export type CarAddPropType = (typeof car_add_prop_type)[keyof typeof car_add_prop_type];

export const SLOTS = [1, 2, 3, 4] as const;

export const modifyInfoOf = (car: ItemStack | null | undefined): CarModifyInfo | undefined => car?.param?.carModifyInfo as CarModifyInfo | undefined;

/** What is built in, in the order of the slots. */
export function partsOf(car: ItemStack | null | undefined): CarPartRow[] {
  const info = modifyInfoOf(car);
  return SLOTS.flatMap((slot) => cfg.get_car_part_db(info?.slots[slot]?.partId ?? 0) ?? []);
}
/** Parts that do something of a kind for this model. */
export const workingParts = (car: ItemStack | null | undefined, kind: CarAddPropType): CarPartRow[] =>
  partsOf(car).filter(({ canUseCars, addPropType }) => addPropType === kind && canUseCars.includes(car!.itemId));
