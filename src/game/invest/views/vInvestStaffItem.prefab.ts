import { area, bubble, dangerButton, image, okButton, text } from '@/kit/words';

const size = { width: 692, height: 112 } as const;
const button = { width: 110, height: 46, x: 272, y: 0 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteFace', 84, { x: -288, y: 0 }),
  text('labelName', 'title', { width: 420, x: -20, y: 22 }),
  text('labelEffect', 'label', { width: 420, x: -20, y: -16 }),
  okButton('buttonHire', '招聘', button),
  dangerButton('buttonDismiss', '辞退', button),
]);
