import { area, bubble, group, icon, image, row, text } from '@/kit/words';

export default area({ width: 192, height: 46 }, [
  bubble('card', [], { width: 190, height: 44, x: 0, y: 0 }),
  image('spriteIcon', 34, { x: -74, y: 1 }),
  text('labelName', 'label', { size: 13, width: 84, textAlign: 'left', x: -11, y: 1 }),
  row([text('labelPre', 'number', { size: 15 }), text('labelChangeValue', 'number', { size: 15 })], { gap: 0, x: 50, y: 1 }),
  group('nodeUp', icon('up-arrow', 18), { x: 80, y: 1, hidden: true }),
  group('nodeDown', icon('down-arrow', 18), { x: 80, y: 1, hidden: true }),
]);
