/*
 * Lays out a round button with a panel to its left; the five columns take 5 * 54 + 4 * 3 = 282 of
 * 288.
 */
import { list } from '@/kit/list';
import { area, bubble, group, roundButton } from '@/kit/words';

export default area({ width: 60, height: 60 }, [
  roundButton('buttonQuickPocket', 'handbag', '口袋', { size: 60, x: 0, y: 0 }),
  group(
    'nodeQuickPocket',
    bubble('panelSmall', [list('nodeQuickPocketList', { width: 288, height: 60, cell: [54, 54], columns: 5, gap: 3 })], { padding: 7 }),
    { x: -188, y: 4 },
  ),
]);
