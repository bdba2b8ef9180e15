/*
 * Builds one cell of the reward strip: a carrier holding up a piece of the dragon, with a reward
 * on its back. The body is made of bare ribs with scales drawn over them, so the width of the
 * scales can show how far the dragon is finished. Extra pieces at both ends serve the first and
 * last cell.
 */
import { Sprite } from '@/engine/sprite';
import { picture as drawn, name } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { area, color, deco, group, icon, image, picture, text, touchable } from '@/kit/words';

/** Height of the dragon's back above the carriers' heads, and of the reward on it. */
const [BACK, PRIZE] = [20, 22];
/**
 * Shared by ribs and scales, so that the scales cover the ribs exactly.
 */
const HEIGHT = 34;
const RIM = { width: 3, color: color.white };

/** A piece of bamboo or cloth that the view can make any length. Its origin is its left end. */
const length = <const N extends string>(field: N, which: 'ribs' | 'scales', x: number, width: number): Piece<{ [K in N]: Sprite }> =>
  piece(() => {
    // Tiled, so a new width shows more or less of the pattern.
    const node = drawn(`game/newyear/${which}`, { width, height: HEIGHT }, 'tiled');
    // With the anchor at the left end, a change of width moves just the right end.
    node.setAnchorPoint(0, 0.5).setPosition(x, BACK);
    return name(node, field, node.getComponent(Sprite)!);
  });
const still = (which: 'ribs' | 'scales', x: number, width: number): Piece =>
  piece(() => {
    // The same drawing without a field name, since the ribs keep their length.
    const node = drawn(`game/newyear/${which}`, { width, height: HEIGHT }, 'tiled');
    node.setAnchorPoint(0, 0.5).setPosition(x, BACK);
    return node;
  });

/**
 * The body runs from -38 to 38, the full cell width of 76, and the end pieces add 25 on each side,
 * out to -63 and 63. Scales 38 wide would cover the left half, from -38 to 0. The lock and the
 * check mark share one place, as do the two round backs, so the view has to choose between them.
 */
export default touchable(
  'buttonItem',
  area({ width: 76, height: 100 }, [
    group('nodeBeginBg', area({ width: 2, height: 2 }, [still('ribs', -63, 25), length('nodeBgFront', 'scales', -63, 25)]), { x: 0, y: 0 }),
    still('ribs', -38, 76),
    length('spriteDisFront', 'scales', -38, 76),
    group('nodeEndBg', area({ width: 2, height: 2 }, [still('ribs', 38, 25), length('nodeBgEnd', 'scales', 38, 25)]), { x: 0, y: 0 }),
    image('spriteCarrier', { width: 52, height: 66 }, { x: 0, y: -17 }),
    group(
      'nodeSpecialBg',
      area({ width: 2, height: 2 }, [group('nodeCanTakeSpecial', picture('game/newyear/rays', { width: 92, height: 92 }), { x: 0, y: 0 })]),
      {
        x: 0,
        y: PRIZE,
      },
    ),
    group('nodeSimpleBg', area({ width: 2, height: 2 }, []), { x: 0, y: PRIZE }),
    group('nodePointBack', deco('round48-plain'), { x: 0, y: PRIZE }),
    group('nodePointFront', deco('round48-main'), { x: 0, y: PRIZE }),
    image('spriteIcon', 32, { x: 0, y: PRIZE + 2 }),
    text('labelItemAmount', 'number', { size: 15, outline: RIM, width: 44, textAlign: 'right', x: 6, y: PRIZE - 16 }),
    group('nodeLock', icon('locked', 20), { x: 18, y: PRIZE + 16 }),
    group('nodeTaked', icon('check-mark-button', 22), { x: 18, y: PRIZE + 16 }),
    text('labelAmount', 'number', { size: 16, outline: RIM, x: 0, y: -41 }),
  ]),
);
