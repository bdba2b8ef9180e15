/*
 * Lays out the card of a sow. The time with its hourglass and the result with its popper and
 * button nearly share their places, so the view shows one set at a time.
 */
import { figure } from '@/kit/figure';
import { area, bubble, group, icon, okButton, text } from '@/kit/words';

export default area({ width: 250, height: 250 }, [
  bubble('card', [], { width: 250, height: 250, x: 0, y: 0 }),
  text('labelName', 'title', { x: 0, y: 102 }),
  group('nodeEffect1', icon('party-popper', 44), { x: 86, y: 66 }),
  group('nodeEffect2', icon('hourglass-not-done', 30), { x: 92, y: 72 }),
  figure('nodeSpine', 0.74, { x: 4, y: -36 }),
  text('labelTime', 'label', { x: 0, y: -66 }),
  text('labelDesc', 'label', { x: 0, y: -62, color: 0x2f7d28 }),
  okButton('buttonLookResult', '抱出来', { width: 130, height: 46, x: 0, y: -96 }),
]);
