/*
 * Lays out the card of a task. The three buttons and the check mark lie on the same spot at the
 * right, so the view has to show no more than one of them at a time.
 */
import { area, bubble, group, icon, image, mainButton, okButton, plainButton, richText } from '@/kit/words';

const SIZE = { width: 548, height: 72 } as const;
const place = { width: 110, height: 46, x: 204, y: 0 } as const;

export default area(SIZE, [
  bubble('card', [], { ...SIZE, x: 0, y: 0 }),
  image('spriteTask', 48, { x: -236, y: 0 }),
  richText('richTextDesc', 'title', { width: 336, x: -32, y: 0 }),
  mainButton('buttonAD', '看', { ...place, icon: 'clapper-board' }),
  okButton('buttonFinsh', '领票', place),
  plainButton('buttonGoto', '前往', place),
  group('nodeFinsh', icon('check-mark-button', 34), { x: 204, y: 0 }),
]);
