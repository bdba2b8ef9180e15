/*
 * Lays out two scrolling grids side by side, one for ores and one for special finds, above a
 * button.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { column, inset, mainButton, row, say } from '@/kit/words';

/**
 * Three cells of 104 with two gaps of 8 take exactly the 328 of the list width.
 */
const grid = <const N extends string>(says: string, field: N) =>
  column(
    [
      say(says, 'name'),
      inset([list(field, { width: 328, height: 240, cell: [104, 112], columns: 3, gap: 8 })], { width: 348, height: 258, padding: 8 }),
    ],
    { gap: 6 },
  );

export default windowDialog({ title: '这一趟的收获', keeper: { who: 'role', says: '口袋比我先累。', face: 'happy' }, width: 780, gap: 14 }, [
  row([grid('矿石', 'nodeOreList'), grid('稀罕物', 'nodeItemList')], { gap: 18 }),
  mainButton('buttonOk', '确 定', { width: 180, height: 56 }),
]);
