import { color } from '@/kit/style';
import { area, bubble, group, image, row, say, text, touchable } from '@/kit/words';

const size = { width: 150, height: 164, x: 0, y: 0 } as const;
const name = { width: 136, textAlign: 'center', overflow: 'shrink' } as const;

/** A place on the shelf: a good for coins, or a question mark. */
export default touchable(
  'buttonItem',
  area({ width: 150, height: 164 }, [
    group('nodeBg', area(size, [bubble('card', [], size)])),
    group('nodeHave', area(size, [image('spriteIcon', 72, { x: 0, y: 32 }), text('labelName', 'label', { ...name, x: 0, y: -26 })])),
    group('nodeNull', area(size, [say('?', 'bigNumber', { x: 0, y: 20, color: color.edge })])),
    row([image('spriteCoin', 24, { path: 'icon/coin-handshake' }), text('labelAmount', 'number')], { gap: 5, x: 0, y: -56 }),
    group('nodeSpecial', bubble('badgeSun', [say('只要一件', 'note')], { height: 24, padding: { left: 9, right: 9 } }), { x: -36, y: 72 }),
    group('nodeOver', bubble('ribbon', [say('换完了', 'label', { color: color.white })], { height: 30, padding: { left: 14, right: 14 } }), {
      x: 0,
      y: 32,
    }),
  ]),
);
