import { color } from '@/kit/style';
import { area, column, deco, flat, group, image, mainButton, panel, spot, text } from '@/kit/words';

const shade = { opacity: 140 } as const;

/** Four dark sheets leave a bright hole, which three more can divide in two. A hand points into the hole, and a card shows the text. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeRoot',
    area({ width: 1024, height: 576 }, [
      group('nodeLeft', flat(color.shade, shade)),
      group('nodeRight', flat(color.shade, shade)),
      group('nodeAbove', flat(color.shade, shade)),
      group('nodeBelow', flat(color.shade, shade)),
      group('nodeBetween', flat(color.shade, shade)),
      group('nodeBesideUpper', flat(color.shade, shade)),
      group('nodeBesideLower', flat(color.shade, shade)),
      group('nodeArrow', deco('pointer')),
      group(
        'nodeTip',
        panel(
          [
            image('spriteFace', { width: 76, height: 87 }),
            column([text('labelContent', 'body', { width: 330 }), mainButton('buttonSure', '我知道了', { width: 150, height: 46 })], {
              gap: 10,
              items: 'end',
            }),
          ],
          { row: true, gap: 14, padding: 16 },
        ),
      ),
    ]),
    { x: 0, y: 0 },
  ),
  spot('nodeCorner'),
]);
