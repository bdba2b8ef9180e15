import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import bagClothes from '../bag/clothes';
import foods from '../bag/foods';
import furniture from '../bag/furniture';
import money from '../bag/money';
import papers from '../bag/papers';

const things = new Map([bagClothes, foods, furniture, money, papers].flatMap(({ rows }) => rows as ItemTemplateRow[]).map((item) => [item.id, item]));
const ANY = -1;
const BOOK = 9530;

/**
 * The places of the shelf. Goods that share a place take turns, a week each. A good: [item, price in coins, purchases a week, amount]; a coin is
 * worth 10 元.
 */
const shelf: [itemId: number, price: number, most?: number, amount?: number][][] = [
  [[BOOK, 5, 1]],
  [[Item.ITEM_ID_TRUST_CARD, 3, 3]],
  [[Item.ITEM_ID_FREE_AD_TICKET, 4, 3]],
  // Home-made food never sells out.
  [
    [104001014, 2, ANY, 3],
    [104001013, 2, ANY, 4],
    [104001401, 2, ANY, 8],
  ],
  [
    [104005004, 6],
    [104005006, 6],
    [104005005, 7],
    [104005007, 10],
  ],
  [
    [104005012, 30],
    [104005010, 26],
    [104005011, 28],
  ],
  [
    [104004003, 3, 2],
    [104004015, 3, 2],
    [104004022, 3, 1],
    [104004023, 5, 1],
  ],
  [
    [104004001, 16, 1],
    [104004005, 14, 1],
    [104004013, 12, 1],
    [104004004, 13, 1],
  ],
];

/** Clothes and the book can be bought only once. */
const isOneEnough = ({ id, attributionType }: ItemTemplateRow): boolean => id === BOOK || attributionType === 51;

export default rows(
  'trust_shop_db',
  'later',
  shelf.flatMap((goods, slot) =>
    goods.map(([itemId, price, maxBuyCount = 1, amount = 1], turn) => {
      const { icon, name, desc = '', ...rest } = things.get(itemId)!;
      return {
        id: 100 * (slot + 1) + turn + 1,
        slot,
        icon,
        name: amount > 1 ? `${name} x${amount}` : name,
        desc,
        price: [Item.ITEM_ID_TRUST_COIN, price] as [number, number],
        items: [[itemId, amount]] as [number, number][],
        ownItems: isOneEnough({ icon, name, ...rest } as ItemTemplateRow) ? [itemId] : [],
        maxBuyCount,
      };
    }),
  ),
);
