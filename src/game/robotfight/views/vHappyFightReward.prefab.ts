import { area, bubble, group, image, okButton, row, say, text } from '@/kit/words';

export default area({ width: 298, height: 64 }, [
  bubble('card', [], { width: 298, height: 64, x: 0, y: 0 }),
  image('spriteIcon', 38, { x: -122, y: 6 }),
  text('labelCount', 'number', { size: 14, x: -120, y: -20, outline: { color: 0xffffff, width: 3 } }),
  text('labelDesc', 'label', { width: 140, overflow: 'shrink', x: -24, y: 0 }),
  group('nodeProgress', row([text('labelCur', 'number'), text('labelAll', 'note')], { gap: 1 }), { x: 106, y: 0 }),
  okButton('buttonTake', '领', { width: 64, height: 46, x: 108, y: 0 }),
  group('nodeTaked', bubble('cardDone', [say('领过了', 'note')], { padding: 6 }), { x: 104, y: 0, hidden: true }),
]);
