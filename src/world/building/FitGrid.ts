import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';

const colours = ['green', 'red'] as const;

/** The cells under the thing in the hand: green where it fits, red where it does not. */
export class FitGrid {
  readonly node = new Node('grid');
  private readonly green = this.node.addChild(new Node('green'));
  private readonly red = this.node.addChild(new Node('red'));
  /** They are taken up again with the next thing. */
  private readonly spare: Record<(typeof colours)[number], Node[]> = { green: [], red: [] };

  /** `side`: of a cell. */
  constructor(private readonly side: number) {}

  show({ colLen, rowLen }: { colLen: number; rowLen: number }): void {
    this.clear();
    for (let col = 0; col < colLen; col++)
      for (let row = 0; row < rowLen; row++)
        for (const colour of colours) {
          const cell = this.spare[colour].pop() ?? picture(`game/building/${colour}`, { width: this.side, height: this.side });
          this[colour].addChild(cell).setPosition((col + 0.5) * this.side, (row + 0.5) * this.side);
        }
  }
  /** Whether it lies elsewhere than before. */
  moveTo({ x, y }: Point, bFits: boolean): boolean {
    const bMoved = x !== this.node.x || y !== this.node.y;
    this.node.setPosition(x, y);
    this.green.active = bFits;
    this.red.active = !bFits;
    return bMoved;
  }
  clear(): void {
    for (const colour of colours)
      for (const cell of [...this[colour].children]) {
        cell.removeFromParent();
        this.spare[colour].push(cell);
      }
  }
  destroy(): void {
    for (const cell of [...this.spare.green, ...this.spare.red]) cell.destroy();
  }
}
