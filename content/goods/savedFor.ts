import { ItemConst } from '@/zvframework/ItemConst';

/** What one saves for: it is used at home in the evening, spoken of over supper, and noticed in the street. */
export const SUIT = 104_005_011;
export const COAT = 104_005_013;
export const NECKLACE = 104_002_302;
export const BRACELET = 104_002_304;
export const CLOCK = 104_002_305;
export const GUITAR = 104_002_407;
export const TELESCOPE = 104_002_409;
export const ACCORDION = 104_002_410;
/** What he bought for himself, and would miss in the evening, or each time that he looks at a screen without a crack: no goods for a stall. */
export const OWN_THINGS: readonly number[] = [...[SUIT, COAT, NECKLACE, BRACELET, CLOCK, GUITAR, TELESCOPE, ACCORDION], ItemConst.ITEM_ID_NEW_PHONE];
/** What the shopping app asks for it, at any time: the card says so before he opens that. */
export const PHONE_PRICE = 520;
/** For 小满, who came in his sister's old ones. */
export const SHOES = 106_004_820;
/** What he needs in his first days: pockets that close, clothes to run in, and a flute like the one that has stayed under the mud. */
export const VEST = 104_005_004;
export const TRACKSUIT = 104_005_008;
export const FLUTE = 106_004_850;
/** Mood that each of them gives: as it is bought, and from then on once a day to whoever plays the flute or runs in the shoes. */
export const NEW_THING = 5;
/** For a room that is let with nothing in it: an hour's pay each. */
export const ROOM_THINGS = { rug: 104_004_052, lamp: 104_004_043, fishTank: 104_004_013 } as const;
/** What the two do with it in the evening. On the carpet they take off their shoes. */
export const ROOM_EVENINGS = { rug: 513_108_280, lamp: 513_108_290, fishTank: 513_108_300 } as const;
/** Mood that an evening at home with it gives, once a day: clearly more than half an hour that costs nothing, and the dearer the more. */
export const JOYS = {
  ...{ rug: 15, lamp: 15, fishTank: 15 },
  ...{ guitar: 16, coat: 16, necklace: 20, telescope: 22, accordion: 24, bracelet: 26, clock: 30 },
} as const;
export type Joy = keyof typeof JOYS;
/** What it is good for from then on. */
export const tellJoy = (thing: Joy, when: string): string => `${when}，一天一回，心态+${JOYS[thing]}`;
export const ROOM_JOYS = {
  rug: tellJoy('rug', '傍晚跟小满光脚坐会儿'),
  lamp: tellJoy('lamp', '傍晚跟小满灯下看书'),
  fishTank: tellJoy('fishTank', '傍晚跟小满看鱼'),
} as const;
