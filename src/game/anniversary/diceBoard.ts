/*
 * Builds the squares of the dice board as one node. Each entry of `ring` becomes a child whose
 * picture follows from its kind, whose label tells its steps, and whose ComGrid carries the
 * entry's own fields. The position of the child comes from its id alone, through `gridPlace`.
 */
import { Node } from '@/engine/node';
import { name } from '@/kit/build';
import { partsOf } from '@/kit/partsOf';
import { type Piece, piece } from '@/kit/piece';
import { area, color, image, text } from '@/kit/words';
import { type DiceGrid, gridPlace, millionaire_grid_type, ring } from './board';
import { ComGrid } from './ComGrid';

/** Distance between the middles of two squares. */
const [DX, DY] = [73.4, 68];
const { move, start, transmit } = millionaire_grid_type;

/**
 * For a `move` square the sign of `moveStep` decides: 2 gives broomOn, while -2, 0 or a missing
 * value gives broomBack.
 */
function looksOf({ gridType, moveStep = 0 }: DiceGrid): string {
  if (gridType === start) return 'game/anniversary/start';
  if (gridType === transmit) return 'game/anniversary/door';
  if (gridType === move) return `game/anniversary/${moveStep > 0 ? 'broomOn' : 'broomBack'}`;
  return '2d/ui/anniversaryActivity/millionaire/art4';
}

function gridNode(look: DiceGrid, id: number): Node {
  const steps = look.moveStep ?? 0;
  const parts = partsOf(
    area({ width: 66, height: 73 }, [
      image('grid', { width: 66, height: 73 }, { x: 0, y: -3, path: looksOf(look) }),
      image('icon', 40, { x: 0, y: 6, hidden: true }),
      text('amount', 'number', { size: 15, x: 15, y: -18, outline: { color: color.white, width: 3 } }),
    ]),
  );
  parts.node.name = `grid${id}`;
  if (steps) parts.amount.string = `${steps > 0 ? '+' : '−'}${Math.abs(steps)}`;
  // The entry's fields are copied onto the component first, so that they are already set when
  // `use` receives the parts.
  const control = parts.node.addComponent(ComGrid);
  Object.assign(control, look);
  control.use(parts);
  const { x, y } = gridPlace(id, DX, DY);
  parts.node.setPosition(x, y);
  // Squares that lie lower on the screen are drawn in front.
  parts.node.zIndex = Math.round(-y);
  return parts.node;
}

/** The ring of squares on the board. */
export const diceRing = (place: { x: number; y: number }): Piece<{ nodeGrids: Node }> =>
  piece(() => {
    const node = new Node().setPosition(place.x, place.y);
    // Ids count from 1, so entry 0 becomes `grid1`.
    for (const [i, look] of ring.entries()) node.addChild(gridNode(look, i + 1));
    return name(node, 'nodeGrids', node);
  });
