import { color } from '@/kit/style';
import { area, group, image, picture, spot, text, touchable } from '@/kit/words';

export default area({ width: 72, height: 88 }, [
  touchable(
    'buttonItem',
    area({ width: 72, height: 84 }, [
      image('spriteIcon', 56, { x: 0, y: 12 }),
      group('nodeClosed', picture('game/phone/closed', { width: 24, height: 24 }), { x: 24, y: -10, hidden: true }),
      text('labelName', 'label', { first: '名字', size: 15, color: color.ink, x: 0, y: -31 }),
    ]),
  ),
  spot('nodeProgress', { x: 0, y: 12 }),
]);
