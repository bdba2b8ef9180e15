/*
 * Lays out a speech bubble with the icon beside name and access note, and the description below.
 */
import { bubble, column, image, row, text } from '@/kit/words';

export default bubble(
  'speech',
  [
    row([image('spriteIcon', 44), column([text('labelName', 'title'), text('labelAccess', 'note')], { items: 'start', gap: 0 })], { gap: 10 }),
    text('labelDesc', 'label', { width: 236 }),
  ],
  { items: 'start', gap: 8, padding: 14 },
);
