import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { turning } from '@/kit/turning';
import { area, at, blueButton, bubble, deco, group, image, mainButton, panel, picture, row, say, text } from '@/kit/words';

const size = { width: 92, height: 86 } as const;
/** A material that came out. Only its inner part is scaled, so that the cell keeps its width. */
const cell = <const C extends string, const F extends string, const S extends string, const L extends string>(
  node: C,
  face: F,
  sprite: S,
  label: L,
) =>
  group(
    node,
    area(size, [
      group(
        face,
        area(size, [bubble('card', [], { ...size, ...here }), image(sprite, 50, { x: 0, y: 11 }), text(label, 'number', { x: 0, y: -28 })]),
        here,
      ),
    ]),
  );
const part = <const N extends string>(field: N, path: string, x: number, y: number) =>
  group(field, picture(`game/robotshop/${path}`, here), at(x, y));

/** The opened thing with all parts in the air, and below it the materials that the player gets. */
export default area({ width: 1024, height: 576 }, [
  picture('game/robotshop/shop', here),
  group('spriteLight', turning(picture('game/robotshop/glow', here)), at(520, 270)),
  figure('figureRobot', 0.98, at(500, 352)),
  group(
    'nodePlan',
    area({ width: 1024, height: 576 }, [
      picture('game/robotshop/axis', at(504, 285)),
      group('nodeBack', image('spriteBack', { width: 130, height: 220 }, { path: 'game/robotshop/back', ...here }), at(290, 254)),
      part('nodeBoard', 'board', 372, 268),
      part('nodeCoil', 'coil', 434, 278),
      group('nodeGuest', image('spriteGuest', { width: 200, height: 170 }, here), at(560, 290)),
      group('nodeFront', image('spriteFront', { width: 140, height: 230 }, { path: 'game/robotshop/front', ...here }), at(694, 310)),
      ...(
        [
          [330, 196],
          [410, 204],
          [724, 200],
          [612, 208],
          [752, 388],
        ] as const
      ).map(([x, y]) => picture('game/robotshop/screw', at(x, y))),
    ]),
    here,
  ),
  picture('game/robotshop/wide', at(500, 214)),
  group(
    'nodeSays',
    area({ width: 290, height: 56 }, [
      deco('speechTail', { x: -110, y: -32 }),
      bubble('speech', [text('labelSays', 'title', { width: 266, textAlign: 'center' })], {
        padding: { left: 12, right: 12, top: 9, bottom: 11 },
        ...here,
      }),
    ]),
    at(696, 112),
  ),
  figure('figurePlayer', 0.68, { ...at(170, 562), right: true }),
  group(
    'nodeAnswer',
    area({ width: 210, height: 56 }, [
      deco('speechTail', { x: -66, y: -32 }),
      bubble('speech', [text('labelAnswer', 'label', { width: 190, textAlign: 'center' })], {
        padding: { left: 10, right: 10, top: 8, bottom: 10 },
        ...here,
      }),
    ]),
    at(248, 352),
  ),
  group(
    'nodeGot',
    panel(
      [
        group(
          'nodeLayout',
          row(
            [
              cell('nodeItem1', 'face1', 'sprite1', 'label1'),
              cell('nodeItem2', 'face2', 'sprite2', 'label2'),
              cell('nodeItem3', 'face3', 'sprite3', 'label3'),
              cell('nodeItem4', 'face4', 'sprite4', 'label4'),
              cell('nodeItem5', 'face5', 'sprite5', 'label5'),
            ],
            { gap: 6 },
          ),
        ),
      ],
      { height: 110, padding: 10 },
    ),
    at(570, 436),
  ),
  group('nodeEmpty', panel([say('什么也没拆出来!', 'name'), say('它们站成一排，互相看了看。', 'note')], { width: 320, gap: 6 }), at(570, 436)),
  row(
    [blueButton('buttonAdd', '再来一份', { width: 176, height: 58, icon: 'video' }), mainButton('buttonSure', '收 下', { width: 176, height: 58 })],
    {
      gap: 18,
      ...at(570, 530),
    },
  ),
]);
