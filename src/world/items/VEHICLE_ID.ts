import { ItemConst } from '@/zvframework/ItemConst';

/** Item ids of vehicles that work differently from all others. `YGBC` is the tricycle that gets faster the longer it rolls. */
export const VEHICLE_ID = {
  NONE: 0,
  HUABAN: ItemConst.ITEM_ID_SKATE,
  YGBC: 118000004,
  XIGUA_HUABAN: 118000005,
  WUSHI_HUABAN: 118000006,
} as const;
