import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { ChessManSelfMade } from './ChessManSelfMade';
import { copyGrid, fullBoxes, type Grid } from './grid';

/** Design units: between two lines, most between a finger and its crossing, and the size of the board. */
const STEP = 54;
const REACH = 20;
const BOARD = { width: 486, height: 540 };
/** Design units: the boxes stand beside the board; `step`: between two kinds of pieces in a box. */
const BOX = { x: 289, top: 184, step: 67 };
const HELD_Z = 10_000;
/**
 * `SWAY`, `MOST_SWAY`: degrees by which a dragged piece tilts for each unit of movement, and at most. `NEAR`: scale of the piece, larger over a
 * square where it can't stand.
 */
const SWAY = 2.5;
const MOST_SWAY = 18;
const NEAR = { calm: 1.15, refusing: 1.45 } as const;

interface Square {
  row: number;
  col: number;
}
const pointOf = ({ row, col }: Square): Point => ({ x: (col - 4) * STEP, y: (4.5 - row) * STEP });
function squareAt({ x, y }: Point): Square | null {
  const [row, col] = [Math.round(4.5 - y / STEP), Math.round(x / STEP + 4)];
  const at = pointOf({ row, col });
  const bThere = row >= 0 && row < 10 && col >= 0 && col < 9 && Math.abs(x - at.x) <= REACH && Math.abs(y - at.y) <= REACH;
  return bThere ? { row, col } : null;
}

/** Lets the player build a chess position: drags pieces from two boxes onto the board, moves them, and throws them back. */
export class BoardEditor {
  readonly map: Grid;
  /** Called when the position has changed. */
  fOnChange: () => void = () => {};
  private readonly putManArr: ChessManSelfMade[] = [];
  private readonly boxes: ChessManSelfMade[] = [];
  private readonly marks: { right: Node; wrong: Node };
  private held: ChessManSelfMade | null = null;
  /** The square where the dragged piece would stand: the last crossing that the finger was near. */
  private posNode: Square | null = null;

  /** `node` holds board and boxes, its middle is that of the board. */
  constructor(
    private readonly node: Node,
    initMap: Grid,
  ) {
    this.map = copyGrid(initMap);
    const { myManPool, enemyManPool } = fullBoxes();
    for (const [row, squares] of initMap.entries()) {
      for (const [col, key] of squares.entries()) {
        if (!key) continue;
        const pater = key[0]!;
        const pool = pater in myManPool ? myManPool : enemyManPool;
        pool[pater] = pool[pater]!.filter((one) => one !== key);
        this.stand(this.create(pater, pool), key, { row, col });
      }
    }
    for (const [side, pool] of [
      [-1, enemyManPool],
      [1, myManPool],
    ] as const) {
      for (const [i, pater] of Object.keys(pool).entries()) {
        const man = this.create(pater, pool);
        man.setPosition(side * BOX.x, BOX.top - i * BOX.step);
        man.updateRestNum();
        this.boxes.push(man);
      }
    }
    const mark = (name: string): Node => {
      const one = node.addChild(picture(`game/chessClub/${name}`));
      one.active = false;
      return one;
    };
    this.marks = { right: mark('right'), wrong: mark('wrong') };
    registerTouchHandler(node, (touch) => this.onTouch(touch));
  }
  private create(pater: string, pool: ChessManSelfMade['manPool']): ChessManSelfMade {
    const man = new ChessManSelfMade(pater, pool);
    this.node.addChild(man, 1);
    return man;
  }

  private onTouch(touch: Touch): void {
    const at = this.node.toLocal(touch.getLocation());
    if (touch.bBegin) this.take(touch, at);
    else if (!this.held) return;
    else if (touch.bMove) this.carry(at);
    else this.drop(at);
  }

  private take(touch: Touch, at: Point): void {
    if (this.held) return;
    const under = (man: ChessManSelfMade): boolean => man.hitTest(touch.getLocation());
    const box = this.boxes.find((man) => under(man) && man.rest.length > 0);
    const put = box ? undefined : this.putManArr.find(under);
    this.posNode = put ? { row: put.row, col: put.col } : null;
    this.held = box ? this.create(box.pater, box.manPool) : (put ?? null);
    if (!this.held) return;
    this.held.zIndex = HELD_Z;
    this.held.position = at;
    this.held.scale = NEAR.calm;
  }
  private carry(at: Point): void {
    const man = this.held!;
    this.posNode = squareAt(at) ?? this.posNode;
    const bRight = this.posNode !== null && this.mayStand(man, this.posNode);
    man.angle = bRight ? 0 : Math.max(-MOST_SWAY, Math.min(MOST_SWAY, (at.x - man.x) * SWAY));
    man.position = at;
    const bRefuses = this.posNode !== null && !man.canInitPos(this.posNode.row, this.posNode.col);
    man.refuse(bRefuses);
    man.scale = bRefuses ? NEAR.refusing : NEAR.calm;
    for (const [name, mark] of Object.entries(this.marks)) {
      mark.active = this.posNode !== null && (name === 'right') === bRight;
      if (this.posNode) mark.position = pointOf(this.posNode);
    }
  }
  private keyAt({ row, col }: Square): string {
    return this.map[row]![col]!;
  }
  /** Whether a piece may stand on this square, its own included. */
  private mayStand(man: ChessManSelfMade, to: Square): boolean {
    const there = this.keyAt(to);
    return there ? there === man.key : man.canInitPos(to.row, to.col);
  }

  private drop(at: Point): void {
    const man = this.held!;
    const to = this.posNode;
    this.held = null;
    this.posNode = null;
    for (const mark of Object.values(this.marks)) mark.active = false;
    Object.assign(man, { angle: 0, scale: 1 });
    man.refuse(false);
    const bOnBoard = Math.abs(at.x) <= BOARD.width / 2 && Math.abs(at.y) <= BOARD.height / 2;
    if (!bOnBoard || !to) this.putBack(man, bOnBoard);
    else if (this.refuses(man, to) || this.keyAt(to)) this.leave(man);
    else {
      const key = man.key || man.rest.shift()!;
      if (man.bPut) this.map[man.row]![man.col] = '';
      this.stand(man, key, to);
      this.changed(man);
    }
  }
  private refuses(man: ChessManSelfMade, to: Square): boolean {
    const bTaken = this.keyAt(to) !== '' && this.keyAt(to) !== man.key;
    const bForeign = !man.canInitPos(to.row, to.col);
    if (bTaken) game.mgrTip.showMsgTip('这里已经放过棋子了');
    if (bForeign) game.mgrTip.showMsgTip('这颗棋子不能放在这里哦！');
    return bTaken || bForeign;
  }
  private stand(man: ChessManSelfMade, key: string, { row, col }: Square): void {
    if (!man.bPut) this.putManArr.push(man);
    Object.assign(man, { key, row, col, zIndex: 1 });
    man.position = pointOf({ row, col });
    this.map[row]![col] = key;
  }
  /** Puts a piece back on its square; one that was dragged from a box just disappears. */
  private leave(man: ChessManSelfMade): void {
    if (man.bPut) this.stand(man, man.key, man);
    else man.destroy();
  }
  private putBack(man: ChessManSelfMade, bOnBoard: boolean): void {
    if (bOnBoard || !man.bPut) {
      this.leave(man);
      return;
    }
    this.map[man.row]![man.col] = '';
    man.rest.push(man.key);
    this.putManArr.splice(this.putManArr.indexOf(man), 1);
    game.mgrTip.showMsgTip('已撤回一颗棋子');
    this.changed(man);
    man.destroy();
  }
  private changed({ pater }: ChessManSelfMade): void {
    this.boxes.find((box) => box.pater === pater)!.updateRestNum();
    this.fOnChange();
  }
}
