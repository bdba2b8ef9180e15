import { here } from '@/kit/here';
import { color } from '@/kit/style';
import { area, bubble, deco, group, icon, image, say, text, touchable } from '@/kit/words';

const size = { width: 74, height: 74, ...here } as const;

/** An item that can be sent today. */
export default touchable(
  'buttonItem',
  area({ width: 74, height: 74 }, [
    bubble('card', [], size),
    group('nodeChosen', bubble('cardOn', [], size), { ...here, hidden: true }),
    group('nodeSpecial', icon('sparkles', 26), { x: -24, y: 24, hidden: true }),
    image('spriteIcon', 54, { x: 0, y: 2 }),
    text('labelCount', 'number', { x: 22, y: -24 }),
    group('nodeHaveItem', deco('checkOn'), { x: 24, y: 24, hidden: true }),
    group('nodeNoOne', bubble('ribbon', [say('没了', 'note', { color: color.white })], { height: 24, padding: { left: 10, right: 10 } }), {
      x: 0,
      y: -20,
      hidden: true,
    }),
  ]),
);
