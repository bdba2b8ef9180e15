/*
 * Builds a tappable cell with a gift above and a strip of the river below. The river has a middle
 * stretch as wide as the cell and an outer one of half that width on either side, and in each
 * stretch a rowed part shares its place with open water. The backgrounds, marks and points for the
 * different states are all built here, one over the other, and the view decides which of them
 * show.
 */
import { Sprite } from '@/engine/sprite';
import { name, skin } from '@/kit/build';
import { here } from '@/kit/here';
import { type Piece, piece } from '@/kit/piece';
import { area, color, flat, group, icon, image, picture, text, touchable } from '@/kit/words';

/** y of the river in the cell, and of the gift above it. */
const [RIVER, GIFT] = [-20, 18];
/**
 * Shared by the open and the rowed water, so that one covers the other exactly.
 */
const HEIGHT = 12;
const SHORE = color.line;

/** The rowed part of the river. It grows from its left end. */
const rowed = <const N extends string>(field: N, x: number, width: number): Piece<{ [K in N]: Sprite }> =>
  piece(() => {
    const node = skin('_', width, HEIGHT);
    node.getComponent(Sprite)!.loadSpriteFrame('2d/ui/_common/singleColor');
    node.color = color.leaf;
    node.setAnchorPoint(0, 0.5).setPosition(x, RIVER);
    return name(node, field, node.getComponent(Sprite)!);
  });
/**
 * Takes the left end, as `rowed` does, but places the piece by its centre: open(-76, 38) is
 * centred at -57 and ends at -38, where the middle stretch begins.
 */
const open = (x: number, width: number): Piece => flat(SHORE, { width, height: HEIGHT, x: x + width / 2, y: RIVER });

export default touchable(
  'buttonItem',
  area({ width: 76, height: 100 }, [
    group('nodeBeginBg', area({ width: 2, height: 2 }, [open(-76, 38), rowed('nodeBgFront', -76, 38)]), here),
    open(-38, 76),
    rowed('spriteDisFront', -38, 76),
    group('nodeEndBg', area({ width: 2, height: 2 }, [open(38, 38), rowed('nodeBgEnd', 38, 38)]), here),
    group('nodeCanTakeSpecial', picture('2d/ui/kit/rays', { width: 86, height: 86 }), { x: 0, y: GIFT }),
    group('nodeSimpleBg', picture('2d/ui/kit/slot', { width: 56, height: 56 }), { x: 0, y: GIFT }),
    group('nodeSpecialBg', picture('2d/ui/kit/slotOn', { width: 56, height: 56 }), { x: 0, y: GIFT }),
    image('spriteIcon', 38, { x: 0, y: GIFT + 1 }),
    group('nodeLock', icon('locked', 18), { x: 20, y: GIFT + 20 }),
    group('nodeTaked', icon('check-mark-button', 22), { x: 18, y: GIFT - 17 }),
    group('nodePointBack', picture('game/dragonboat/pointOff'), { x: 0, y: RIVER }),
    group('nodePointFront', picture('game/dragonboat/pointOn'), { x: 0, y: RIVER }),
    text('labelDis', 'number', { size: 15, color: color.ink2, x: 0, y: -39 }),
  ]),
);
