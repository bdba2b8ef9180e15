import { BLIND_BOX, LUCKY_SCREW, PART, PLAN, SCREWDRIVER, WISDOM } from '#content/goods/robotshop';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';
import { items } from './second_hand_disassembly_material_db';

const GOLD = ItemConst.ITEM_ID_GOLD;

/** Sold each day: so many for so much. */
const daily = (shopItem: number, price: [number, number], dailyAmount: number) => ({ shopItem, price, own: false, dailyAmount });
/** One is enough for a life. */
const once = (shopItem: number, price: [number, number]) => ({ shopItem, price, own: true, dailyAmount: 0 });

// 小光 takes money for what can be bought anywhere, and what one has learned for what can't.
const goods = [
  daily(SCREWDRIVER, [GOLD, 12], 10),
  daily(LUCKY_SCREW, [GOLD, 15], 5),
  daily(BLIND_BOX, [GOLD, 8], 5),
  once(PLAN.key, [GOLD, 60]),
  once(PLAN.shovel, [GOLD, 90]),
  once(PLAN.fan, [GOLD, 180]),
  once(PLAN.claw, [GOLD, 240]),
  once(PLAN.pillow, [WISDOM, 4]),
  once(PLAN.rocket, [GOLD, 600]),
  once(PLAN.top, [WISDOM, 20]),
  daily(PART.core, [WISDOM, 12], 1),
  daily(PART.goldCore, [WISDOM, 24], 1),
];

export default rows(
  'second_hand_disassembly_shop_db',
  'common',
  goods.map(({ shopItem, price, own: bOnce, dailyAmount }, i) => ({
    id: i + 1,
    shopItem: [shopItem, 1] as [number, number],
    price,
    icon: items.get(shopItem)!.icon,
    ownItems: bOnce ? ([shopItem, 1] as [number, number]) : ([] as []),
    dailyAmount,
  })),
);
