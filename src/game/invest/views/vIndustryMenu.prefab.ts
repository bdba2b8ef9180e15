import { area, bubble, image, okButton, text } from '@/kit/words';

const size = { width: 280, height: 100 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 46, { x: -108, y: 20 }),
  text('labelName', 'title', { width: 90, overflow: 'shrink', x: -34, y: 26 }),
  okButton('buttonInvest', '入股', { width: 84, height: 44, size: 17, label: 'labelInvest', x: 90, y: 22 }),
  text('labelDesc', 'note', { width: 264, size: 14, lineHeight: 17, x: 0, y: -28 }),
]);
