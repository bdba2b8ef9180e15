import { area, blueButton, bubble, group, image, inset, mainButton, row, say, spot, text } from '@/kit/words';
import { needSlot } from './needSlot';

export default area({ width: 210, height: 380 }, [
  bubble('panelSmall', [], { width: 206, height: 318, x: 0, y: -30 }),
  group(
    'nodeBubble',
    bubble('speech', [text('labelBubble', 'title', { width: 170, textAlign: 'center' })], { speaker: 'below', width: 204, padding: 12 }),
    {
      x: 0,
      y: 172,
    },
  ),
  image('spriteIcon', 78, { x: 0, y: 74 }),
  group('nodeTagDouble', bubble('ribbon', [say('双份', 'note', { color: 0xffffff })], { padding: { left: 10, right: 10, top: 3, bottom: 4 } }), {
    x: 70,
    y: 104,
  }),
  group('nodeNeed', row([needSlot(), needSlot(), needSlot()], { gap: 4 }), { x: 0, y: 2 }),
  inset(
    [
      row(
        [
          image('spriteRewardItem', 30),
          text('labelRewardItem', 'number'),
          image('spriteRewardExp', 30, { path: 'icon/card-robot' }),
          text('labelRewardExp', 'number'),
        ],
        { gap: 5 },
      ),
    ],
    { width: 186, padding: 7, x: 0, y: -72 },
  ),
  mainButton('buttonSupply', '喂它', { width: 118, height: 50, x: 34, y: -136 }),
  blueButton('buttonRefresh', '换', { width: 54, height: 46, x: -62, y: -136 }),
  spot('nodeFoot', { x: 0, y: -190 }),
]);
