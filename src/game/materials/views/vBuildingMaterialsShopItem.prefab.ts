import { color } from '@/kit/style';
import { area, bubble, group, icon, image, say, text, touchable } from '@/kit/words';

const size = { width: 101, height: 110, x: 0, y: 0 } as const;

/** A thing in the shop for building materials. */
export default touchable(
  'nodeBg',
  area({ width: 101, height: 110 }, [
    bubble('card', [], size),
    group('nodeCheck', bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }),
    image('spriteItemIcon', 58, { x: 0, y: 14 }),
    text('labelName', 'label', { width: 92, textAlign: 'center', overflow: 'shrink', x: 0, y: -36 }),
    group('nodeOver', bubble('ribbon', [say('售罄', 'note', { color: color.white })], { height: 28, padding: { left: 12, right: 12 } }), {
      x: 0,
      y: 14,
      hidden: true,
    }),
    group('nodeLock', icon('locked', 30), { x: 32, y: 36, hidden: true }),
  ]),
);
