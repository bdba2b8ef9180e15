/*
 * Arranges the mixing room: ingredients on the left, recipes on the right, and between them the
 * tray with its four places. The numbered names, such as `nodeMaterial1` and `spriteRecipe1`, let
 * vHairDyeMakeDialog reach the parts of a recipe in a loop.
 */
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { trayPlace } from '@/kit/tray';
import { area, bubble, flat, group, icon, image, mainButton, okButton, panel, picture, pill, row, say, spot, text, touchable } from '@/kit/words';
import { salon } from '../salon';

/**
 * Kept as literal types so that each numbered node name is known to the dialog's type.
 */
type Place = 1 | 2 | 3 | 4;
/**
 * The centres are 84 apart: x is -196, -112, -28 and 56 for places 1 to 4. Their middle is -70,
 * the x of the tray's picture.
 */
const slot = <const N extends Place>(n: N) =>
  trayPlace(n, picture('game/hair/place', { x: 0, y: 0 }), { width: 74, height: 60 }, { x: -162 + 84 * n - 118, y: -236 });
/** An ingredient of the chosen recipe, or a question mark while it is unknown. */
const part = <const N extends Place>(n: N) =>
  group(
    `nodeMaterial${n}`,
    area({ width: 40, height: 40 }, [
      bubble('slot', [], { width: 40, height: 40, x: 0, y: 0 }),
      image(`spriteRecipe${n}`, 30, { x: 0, y: 0 }),
      group(`nodeNone${n}`, say('?', 'title', { color: color.ink2 }), { x: 0, y: 0 }),
    ]),
  );

/**
 * The chair moves to -120 to make room for the ingredients. `buttonBg` comes first so that it lies
 * under the other children, and `nodeBlock` last so that it lies over them. In the recipe card
 * `nodeLocked` and `buttonPut` take turns: 40 for the ingredients, a gap of 8, a button of 44 and
 * padding of 10 at both ends make 112 of the card's 118.
 */
export default salon(
  [
    touchable('buttonBg', area({ width: 500, height: 330 }, []), { x: -70, y: 20 }),
    panel([group('nodeItemList', list('materialList', { width: 162, height: 386, cell: [80, 80], columns: 2, gap: 0 }))], {
      width: 184,
      height: 410,
      x: -410,
      y: 0,
    }),
    panel([group('nodeHairDyeList', list('recipeList', { width: 262, height: 246, cell: [130, 118], columns: 2, gap: 0 }))], {
      width: 288,
      height: 268,
      x: 358,
      y: 74,
    }),
    picture('game/hair/tray', { x: -70, y: -240 }),
    slot(1),
    slot(2),
    slot(3),
    slot(4),
    group(
      'nodeDetail',
      bubble(
        'card',
        [
          group('nodeMaterials', row([part(1), part(2), part(3), part(4)], { gap: 5 })),
          group(
            'nodeLocked',
            row(
              [
                icon('artist-palette', 26),
                text('labelNeedFragmentNum', 'number'),
                okButton('buttonUnlock', '解锁', { width: 104, height: 44 }),
                okButton('buttonAdUnlock', '解锁', { width: 120, height: 44, icon: 'video' }),
              ],
              { gap: 8 },
            ),
          ),
          okButton('buttonPut', '一键放入', { width: 150, height: 44 }),
        ],
        { width: 288, height: 118, gap: 8, padding: 10 },
      ),
      { x: 358, y: -126, hidden: true },
    ),
    mainButton('buttonMake', '开始调色', { width: 268, x: 358, y: -236 }),
    pill('labelFramentAmount', 'artist-palette', { x: -220, y: 250 }),
    spot('nodeFlight', { x: 0, y: 0 }),
    touchable('nodeBlock', flat(0xffffff, { width: 2600, height: 1200, opacity: 0 }), { x: 0, y: 0, hidden: true }),
  ],
  -120,
);
