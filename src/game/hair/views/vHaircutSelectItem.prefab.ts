import { area, bubble, column, okButton, text } from '@/kit/words';
import { mirror } from '../Reflection';

const size = { width: 200, height: 300 } as const;

/** A mirror with the style's name and price below. */
export default area(size, [
  bubble('card', [], { width: 200, height: 146, x: 0, y: -78 }),
  mirror('reflection', 0.9, { x: 0, y: 62 }),
  column(
    [
      text('labelName', 'title', { width: 184, textAlign: 'center', overflow: 'shrink' }),
      text('labelDesc', 'note', { width: 184, textAlign: 'center', overflow: 'shrink' }),
    ],
    { height: 68, justify: 'center', gap: 0, x: 0, y: -63 },
  ),
  okButton('buttonSelect', '选择', { width: 160, height: 44, label: 'labelMoney', icon: 'coin', numeric: true, x: 0, y: -120 }),
]);
