/*
 * Lays out a flash sale as a tall card: its time on a plate, then picture, name, prices and state,
 * and the action at the foot. The buttons for buying and for a reminder and the note of success
 * share one place there, so they would overlap unless the cell's code shows one at a time.
 */
import { color } from '@/kit/style';
import { area, bubble, group, image, okButton, plainButton, row, say, text } from '@/kit/words';

const size = { width: 280, height: 424 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  group('nodeTime', bubble('plateRed', [text('labelTime', 'title', { color: color.white })], { width: 200, height: 44, padding: { top: 9 } }), {
    x: 0,
    y: 178,
  }),
  image('spriteIcon', 120, { x: 0, y: 84 }),
  text('labelItemName', 'name', { x: 0, y: 0 }),
  text('labelPriceRange', 'note', { x: 0, y: -30 }),
  text('labelPrice', 'bigNumber', { color: color.tomatoDark, x: 0, y: -62 }),
  okButton('buttonAd', '免费', { width: 92, height: 44, icon: 'video', x: 88, y: 126, hidden: true }),
  text('labelState', 'note', { x: 0, y: -98 }),
  okButton('buttonBuy', '抢!', { width: 200, height: 58, x: 0, y: -156 }),
  plainButton('buttonRemind', '到点叫我', { width: 200, height: 58, x: 0, y: -156 }),
  group('nodeBuyed', row([say('抢到了', 'name', { color: color.leafDark })], { height: 44 }), { x: 0, y: -156, hidden: true }),
]);
