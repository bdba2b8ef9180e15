import { area, bubble, group, icon, image, okButton, row, say, text } from '@/kit/words';

export default area({ width: 224, height: 114 }, [
  bubble('card', [], { width: 222, height: 112, x: 0, y: 0 }),
  image('spriteIcon', 54, { x: -74, y: 16 }),
  text('labelName', 'title', { size: 16, width: 134, textAlign: 'left', overflow: 'shrink', x: 36, y: 36 }),
  row([text('labelHave', 'number', { size: 16 }), text('labelNeed', 'number', { size: 16 })], { gap: 0, x: -74, y: -30 }),
  row([icon('glowing-star', 20), text('labelValue', 'number')], { gap: 4, x: 0, y: 10 }),
  okButton('buttonSubmit', '交', { width: 84, height: 44, x: 56, y: -24 }),
  group('nodeDone', bubble('ribbon', [say('记下了', 'label', { color: 0xffffff })], { height: 30, padding: { left: 16, right: 16 } }), {
    x: 52,
    y: -24,
    hidden: true,
  }),
]);
