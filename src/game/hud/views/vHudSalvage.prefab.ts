import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { area, column, group, roundButton, text } from '@/kit/words';

/** In place of the large button. */
const thumb = { kind: 'main', size: 104, x: 436, y: -212, anchor: 'LRB' } as const;

export default area({ width: 1024, height: 576 }, [
  roundButton('buttonBeginSalvage', 'magnet', '打捞', thumb),
  roundButton('buttonCloseSalvage', 'fishing-pole', '收起', thumb),
  group(
    'nodeWeight',
    column(
      [
        text('labelWeight', 'name', { color: color.white, outline: { color: color.ink, width: 5 } }),
        bar('barWeight', { width: 260, height: 18, fill: color.sun }),
      ],
      { gap: 4 },
    ),
    { x: 0, y: -196 },
  ),
]);
