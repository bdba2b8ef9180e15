/*
 * Lays out one cell of that grid as a touchable card; the check mark starts hidden, and the view
 * shows it for one-time things already owned.
 */
import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

const size = { width: 100, height: 100 } as const;

export default touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    image('spriteIcon', 54, { x: 0, y: 12 }),
    text('labelName', 'note', { width: 92, textAlign: 'center', overflow: 'shrink', x: 0, y: -32 }),
    group('nodeHave', icon('check-mark-button', 28), { x: 34, y: 34, hidden: true }),
  ]),
);
