/*
 * Stocks the building materials shop by joining each row's amounts with the item found in the
 * bag's tools. The task table takes its cartload prices from these rows.
 */
import { inYard } from '#content/goods/buildersYard';
import tools from '#content/tables/bag/tools';
import { rows } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';

const SHOPS = '盖新区的铺子用';
/**
 * The `!` only quiets the type checker, so `itemId` has to exist in `tools`. `more` is spread
 * last, which lets rows 4 and 8 replace the default `SHOPS` text.
 */
const material = (id: number, itemId: number, sways: number, limitAmount: number, more?: Partial<Parameters<typeof inYard>[0]>) =>
  inYard({ id, item: (tools.rows as ItemTemplateRow[]).find((item) => item.id === itemId)!, sways, limitAmount, use: SHOPS, ...more });

// Goods on the shop's blackboard. Glass arrives only after thirty days.
export default rows('building_materials_shop_db', 'slots', [
  material(1, 104003308, 12, 40),
  material(2, 104003301, 10, 60, { pieces: 10 }),
  material(3, 104003302, 15, 40),
  material(4, 104003310, 8, 60, { use: '祁厂长的单子上常有' }),
  material(5, 104003309, 12, 40),
  material(6, 104003307, 10, 30),
  material(7, 104003304, 8, 20),
  material(8, 104003306, 6, 20, { use: '祁厂长的单子上常有' }),
  material(9, 104003305, 18, 20, { condion: 'DAY>=30', tips: '玻璃三十天以后才到货' }),
]);
