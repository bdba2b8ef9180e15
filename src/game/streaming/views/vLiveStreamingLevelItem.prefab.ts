import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, okButton, say, text } from '@/kit/words';

const size = { width: 296, height: 84 } as const;
const end = { x: 108, y: 0 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  image('spriteIcon', 46, { x: -116, y: 10 }),
  text('labelLevel', 'number', { size: 15, x: -116, y: -26 }),
  column([text('labelName', 'title', { width: 152, overflow: 'shrink' }), text('labelDesc', 'note', { width: 156, size: 14 })], {
    gap: 0,
    items: 'start',
    x: -8,
    y: 0,
  }),
  group('nodeLock', icon('locked', 30), { ...end, hidden: true }),
  group('labelUnlcokAtOnce', say('下一个', 'label', { color: color.tomatoDark }), { ...end, hidden: true }),
  group('labelUnlcok', say('已领取', 'label', { color: color.leafDark }), { ...end, hidden: true }),
  group('nodeObtain', okButton('buttonObtain', '领取', { width: 70, height: 46 }), { ...end, hidden: true }),
]);
