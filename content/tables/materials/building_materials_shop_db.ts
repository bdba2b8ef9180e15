import { priceOf } from '#content/goods/goods';
import tools from '#content/tables/bag/tools';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';
import type { BuildingMaterialsShopRow } from '@/game/materials/rows';
import { ItemConst } from '@/zvframework/ItemConst';

const GOLD = ItemConst.ITEM_ID_GOLD;
/** Who takes a cartload pays four fifths. */
const TRADE = 0.8;

interface More {
  /** Pieces that go together. */
  pieces?: number;
  condion?: string;
  tips?: string;
}
const material = (shopItemId: number, itemId: number, sways: number, limitAmount: number, { pieces = 1, condion = '', tips = '' }: More = {}) => {
  const item = (tools.rows as ItemTemplateRow[]).find(({ id }) => id === itemId)!;
  const price = pieces * priceOf(item);
  return {
    id: shopItemId,
    itemId: [itemId, pieces],
    retailPrice: [GOLD, Math.round(price)],
    tradePrice: [GOLD, Math.round(TRADE * price)],
    rollingPrices: [-sways, sways],
    limitAmount,
    retailMaxAmount: 5,
    canTradeAmount: 10,
    condion,
    tips,
  } satisfies BuildingMaterialsShopRow;
};

// Written up with chalk every morning. Whoever has built before may have glass.
export default rows('building_materials_shop_db', 'common', [
  material(1, 104003308, 12, 40),
  material(2, 104003301, 10, 60, { pieces: 10 }),
  material(3, 104003302, 15, 40),
  material(4, 104003310, 8, 60),
  material(5, 104003309, 12, 40),
  material(6, 104003307, 10, 30),
  material(7, 104003304, 8, 20),
  material(8, 104003306, 6, 20),
  material(9, 104003305, 18, 20, { condion: 'DAY>=30', tips: '玻璃三十天以后才到货' }),
]);
