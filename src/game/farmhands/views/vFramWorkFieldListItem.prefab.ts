import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, bubble, picture, say, spot, text, touchable } from '@/kit/words';

/** A field with its workers, its crops and its store. */
export default area({ width: 646, height: 176 }, [
  picture('game/farmhands/field', { x: 3, y: -3 }),
  list('nodeWorkerList', { width: 528, height: 164, cell: [176, 164], columns: 3, gap: 0, padding: 0, x: 57, y: -3 }),
  spot('nodeCrops', { x: 0, y: -62 }),
  touchable(
    'buttonWarehouse',
    bubble('button-plain', [picture('game/farmhands/barn'), say('仓库', 'note', { color: color.ink })], {
      width: 78,
      height: 84,
      gap: 2,
      padding: { left: 4, right: 4, top: 4, bottom: 8 },
      justify: 'center',
    }),
    { x: -264, y: -26 },
  ),
  bubble('plate', [text('labelFieldName', 'title', { color: color.white })], {
    x: -270,
    y: 60,
    height: 38,
    padding: { left: 16, right: 16, bottom: 4 },
    justify: 'center',
  }),
]);
