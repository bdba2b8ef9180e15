import { cropOf } from '#content/goods/crops';
import { MILK, WOOL } from '#content/goods/ranch';
import { rows } from '@/cfg';
import type { SubmitMaterialsRow } from '@/game/cataclysm/rows';
import { ItemConst as Item } from '@/zvframework/ItemConst';

type Wanted = readonly [itemId: number, amount: number, money: number, after?: number];
const wanted: readonly Wanted[] = [
  [cropOf('萝卜').itemId, 12, 120],
  [cropOf('白菜').itemId, 12, 120],
  [MILK, 6, 180],
  [cropOf('黄瓜').itemId, 16, 260, 2],
  [WOOL, 6, 260, 2],
  [cropOf('番茄').itemId, 20, 340, 4],
  [MILK, 14, 420, 4],
  [WOOL, 14, 520, 6],
];

/** Each request pays a little more than the stalls pay for the same goods. Later requests open when enough others are fulfilled. */
export default rows(
  'submit_materials_db',
  'slot1',
  wanted.map(
    ([itemId, amount, money, after = 0], i): SubmitMaterialsRow => ({
      id: i + 1,
      submitItem: [itemId, amount],
      rewards: [[Item.ITEM_ID_GOLD, money]],
      condition: after ? `TABLEFULL>=${after}` : '',
      lockDesc: after ? `先交齐${after}样` : '',
    }),
  ),
);
