import { VEHICLE_ID } from '@/world/items/VEHICLE_ID';

/** Drop pools of the dragon lantern: for gifts that it holds, and for those that it has spat into the street. */
export const DRAGON_DROP = { belly: 729_010_010, street: 729_010_020 } as const;

/** Drop pools of the wishing pool, in the order of its lanterns. */
export const BLESS_DROP = { money: 729_010_030, clothes: 729_010_040, things: 729_010_050, vehicles: 729_010_060 } as const;

export const { XIGUA_HUABAN: MELON_BOARD, HUABAN: SKATEBOARD } = VEHICLE_ID;
