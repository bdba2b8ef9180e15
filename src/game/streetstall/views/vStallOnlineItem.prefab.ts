import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, okButton, picture, plainButton, say, text } from '@/kit/words';

const size = { width: 168, height: 162 } as const;

/** A grid of the online shop: locked, empty, on sale or sold. */
export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  group('nodeAdd', column([picture('game/streetstall/plus'), say('拖一样来', 'note')], { gap: 6 }), { x: 0, y: 0 }),
  group('nodeLocked', column([icon('locked', 40), plainButton('buttonAd', '解锁', { icon: 'clapper-board', width: 120, height: 46 })], { gap: 12 }), {
    x: 0,
    y: 0,
  }),
  group(
    'nodeGoods',
    area({ width: 0, height: 0 }, [
      image('spriteIcon', 64, { x: -38, y: 36 }),
      text('labelCount', 'number', { x: 38, y: 28 }),
      text('labelName', 'title', { size: 16, width: 78, overflow: 'shrink', textAlign: 'center', x: 38, y: 52 }),
      text('labelPrice', 'note', { size: 14, width: 156, textAlign: 'center', overflow: 'shrink', x: 0, y: -12 }),
      group('nodeSold', bubble('ribbon', [say('卖掉了', 'note', { color: color.white })], { padding: { left: 12, right: 12, top: 2, bottom: 2 } }), {
        x: -40,
        y: 14,
      }),
      okButton('buttonOff', '下架', { width: 132, height: 46, label: 'labelOff', x: 0, y: -50 }),
    ]),
    { x: 0, y: 0 },
  ),
]);
