import { list } from '@/kit/list';
import { area, bubble, color, text } from '@/kit/words';

/** The bar of tools on the new pasture. */
export default area({ width: 1024, height: 576 }, [
  bubble(
    'panelSmall',
    [list('nodeList', { width: 250, height: 76, cell: [76, 74], rows: 1, gap: 6, padding: 3 }), text('labelEmpty', 'note', { color: color.ink2 })],
    {
      width: 272,
      padding: { left: 10, right: 10, top: 5, bottom: 9 },
      gap: 0,
      x: -14,
      y: -228,
      anchor: 'LB',
    },
  ),
]);
