import { BLIND_BOX, LUCKY_SCREW, PART, PLAN, SCREWDRIVER, WISDOM } from '#content/goods/robotshop';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';
import { items } from './second_hand_disassembly_material_db';

const GOLD = ItemConst.ITEM_ID_GOLD;

/** Returns a good that is there every day, in a limited number. */
const daily = (shopItem: number, price: [number, number], dailyAmount: number) => ({ shopItem, price, own: false, dailyAmount });
/** Returns a good of which a player needs only one. */
const once = (shopItem: number, price: [number, number]) => ({ shopItem, price, own: true, dailyAmount: 0 });

// Ordinary goods cost money. Rare ones cost `WISDOM`, an item that the player gets when a module fails.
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
