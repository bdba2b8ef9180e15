import { area, bubble, closeButton, group, image, text, touchable } from '@/kit/words';

const size = { width: 104, height: 105 } as const;

export default area(size, [
  touchable(
    'buttonGoods',
    area(size, [
      bubble('insetLight', [], { ...size, x: 0, y: 0 }),
      group(
        'nodeHave',
        area(size, [
          image('spriteIcpn', 54, { x: 0, y: 12 }),
          text('labelAmount', 'number', { x: 30, y: -14 }),
          text('labelValue', 'note', { width: 98, textAlign: 'center', overflow: 'shrink', x: 0, y: -38 }),
        ]),
        { x: 0, y: 0 },
      ),
    ]),
    { x: 0, y: 0 },
  ),
  group('nodeDelete', closeButton('buttonDelete'), { x: 34, y: 34 }),
]);
