import { area, bubble, group, icon, image, row, say, text } from '@/kit/words';

export default area({ width: 280 }, [
  image('spriteHead', 38, { x: 118, y: 0 }),
  group('nodeBubble', bubble('cardDone', [text('labelText', 'label', { width: 186 })], { padding: { left: 10, right: 10, top: 8, bottom: 8 } }), {
    x: -10,
    y: 0,
  }),
  group(
    'nodeTransfer',
    bubble('cardOn', [row([icon('money-with-wings', 36), text('labelMoney', 'name')]), say('转账', 'note')], { width: 190, gap: 2 }),
    {
      x: -10,
      y: 0,
      hidden: true,
    },
  ),
]);
