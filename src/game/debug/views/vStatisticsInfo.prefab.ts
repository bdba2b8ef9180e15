import { color } from '@/kit/style';
import { area, column, flat, group, row, text } from '@/kit/words';

const SIZE = { width: 600, height: 330 } as const;
const lines = <const N extends string>(field: N, width: number) => text(field, 'note', { color: color.white, size: 12, width });
const top = { items: 'start' } as const;

export default area({}, [
  group(
    'nodeMid',
    area(SIZE, [
      flat(color.ink, { ...SIZE, opacity: 150 }),
      row(
        [
          column([lines('labelViewName', 190), lines('labelCurrViewPoints', 190)], top),
          column([lines('labelTriggerVideoAd', 180), lines('labelTriggerPointTimeStart', 180), lines('labelTriggerPointTimeOver', 180)], top),
          lines('labelTriggerPointItem', 190),
        ],
        { ...SIZE, ...top, x: 0, y: 0, padding: 8 },
      ),
    ]),
    { x: -212, y: 34, anchor: 'LLT' },
  ),
]);
