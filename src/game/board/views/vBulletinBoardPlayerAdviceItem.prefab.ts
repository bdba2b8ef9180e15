/*
 * Lays out one comment as name, text and reply button, over a light stripe that the class switches
 * on for every other row.
 */
import { color } from '@/kit/style';
import { area, flat, group, plainButton, row, text } from '@/kit/words';

export default area({ width: 430, height: 48 }, [
  group('nodeEven', flat(color.plateLight, { width: 430, height: 48 }), { x: 0, y: 0 }),
  row(
    [
      text('labelName', 'note', { width: 70, overflow: 'shrink' }),
      text('labelContent', 'label', { width: 256 }),
      plainButton('buttonReason', '回复', { width: 74, size: 15 }),
    ],
    {
      x: 0,
      y: 0,
      gap: 6,
    },
  ),
]);
