import { ItemConst } from '@/zvframework/ItemConst';

/** Things for which the player saves. They are used at home in the evening, and people talk about them at supper and in the street. */
export const SUIT = 104_005_011;
export const COAT = 104_005_013;
export const NECKLACE = 104_002_302;
export const BRACELET = 104_002_304;
export const CLOCK = 104_002_305;
export const GUITAR = 104_002_407;
export const TELESCOPE = 104_002_409;
export const ACCORDION = 104_002_410;
/** Things that the player has bought for themselves and would miss. They are never offered as goods for the stall. */
export const OWN_THINGS: readonly number[] = [...[SUIT, COAT, NECKLACE, BRACELET, CLOCK, GUITAR, TELESCOPE, ACCORDION], ItemConst.ITEM_ID_NEW_PHONE];
/** 元 for a new phone in the shopping app. The task card names it before the player opens the app. */
export const PHONE_PRICE = 520;
/** Shoes for 小满, the sister's little brother, who came to town in an old pair of hers. */
export const SHOES = 106_004_820;
/** Things for the son's first days: a vest with pockets that close, clothes for running, and a flute like the one that the mud has buried. */
export const VEST = 104_005_004;
export const TRACKSUIT = 104_005_008;
export const FLUTE = 106_004_850;
/** Mood from buying the shoes for 小满 or one of these things, and later once a day from playing the flute or running in the tracksuit. */
export const NEW_THING = 5;
/** Furniture for the rented room, which is let without any. Each piece costs about the wage of an hour. */
export const ROOM_THINGS = { rug: 104_004_052, lamp: 104_004_043, fishTank: 104_004_013 } as const;
/** Options for an evening with this furniture. */
export const ROOM_EVENINGS = { rug: 513_108_280, lamp: 513_108_290, fishTank: 513_108_300 } as const;
/** Mood from an evening at home with one of these things, once a day. It is clearly higher than for free pastimes, and rises with the price. */
export const JOYS = {
  ...{ rug: 15, lamp: 15, fishTank: 15 },
  ...{ guitar: 16, coat: 16, necklace: 20, telescope: 22, accordion: 24, bracelet: 26, clock: 30 },
} as const;
export type Joy = keyof typeof JOYS;
/** Returns the text about the daily effect of a thing. */
export const tellJoy = (thing: Joy, when: string): string => `${when}，一天一回，心态+${JOYS[thing]}`;
export const ROOM_JOYS = {
  rug: tellJoy('rug', '傍晚跟小满光脚坐会儿'),
  lamp: tellJoy('lamp', '傍晚跟小满灯下看书'),
  fishTank: tellJoy('fishTank', '傍晚跟小满看鱼'),
} as const;
