import { randomGotArrayDatas, randomOne, shuffle } from '@/zvframework/tools/random';

/** The place of an ingredient on the track: the middle of its zone. */
export interface JudgePos {
  itemId: number;
  posX: number;
}
export type Put = 'missed' | 'in' | 'perfect';

const ZONE = 60;
const GAP = 10;
const FIRES = 5;
/** Distance from the middle of a zone that still counts as perfect. */
const PERFECT = 11;

/**
 * The track of the cooking game. A marker for the heat runs to and fro, and the next ingredient goes in while the marker is inside its zone. Each
 * turn at an end and each miss costs one of the fires.
 */
export class HeatTrack {
  readonly rangeX: readonly [left: number, right: number] = [-220, 220];
  x = this.rangeX[0];
  bLeft = false;
  fireNum = FIRES;
  /** Ingredients in the order in which they have to go in. */
  itemIds: number[] = [];
  curCheckIdx = 0;
  /** Zones on the track: that of the next ingredient, and that of the one after it. */
  judgePoses: JudgePos[] = [];
  private readonly posXPool: number[] = [];

  constructor() {
    const [left, right] = this.rangeX;
    const step = ZONE + GAP;
    for (let x = left + step / 2; x <= right; x += step) this.posXPool.push(x);
  }

  begin(itemIds: readonly number[]): void {
    this.reset();
    this.itemIds = [...itemIds];
    shuffle(this.itemIds);
    const places = randomGotArrayDatas(this.posXPool, 2);
    this.judgePoses = this.itemIds.slice(0, 2).map((itemId, i) => ({ itemId, posX: places[i]! }));
  }
  reset(): void {
    Object.assign(this, { x: this.rangeX[0], bLeft: false, fireNum: FIRES, itemIds: [], curCheckIdx: 0, judgePoses: [] });
  }

  get isFull(): boolean {
    return this.itemIds.length > 0 && this.curCheckIdx >= this.itemIds.length;
  }
  getCurJudgeItemInfo(): JudgePos | undefined {
    return this.judgePoses.find(({ itemId }) => itemId === this.itemIds[this.curCheckIdx]);
  }

  /** Moves the heat, which takes `duration` seconds from one end to the other. Returns whether it turned and so cost a fire. */
  move(dt: number, duration: number): boolean {
    const [left, right] = this.rangeX;
    const way = ((right - left) / duration) * dt;
    this.x += this.bLeft ? -way : way;
    const bTurns = this.bLeft ? this.x < left : this.x > right;
    if (!bTurns) return false;
    this.bLeft = !this.bLeft;
    this.subFireNum();
    return true;
  }
  subFireNum(): void {
    this.fireNum = Math.max(0, this.fireNum - 1);
  }

  /** Distance from the heat to the middle of the next ingredient's zone. */
  private get off(): number {
    const zone = this.getCurJudgeItemInfo();
    return zone ? Math.abs(this.x - zone.posX) : Number.POSITIVE_INFINITY;
  }
  /** Whether the next ingredient can go in now. */
  get isNow(): boolean {
    return this.off <= ZONE / 2;
  }

  /** Puts in the next ingredient if the heat is in its zone. Otherwise the miss costs a fire. */
  put(): Put {
    const zone = this.getCurJudgeItemInfo();
    const { off } = this;
    if (!zone || !this.isNow) {
      this.subFireNum();
      return 'missed';
    }
    this.curCheckIdx++;
    const after = this.itemIds[this.curCheckIdx + 1];
    if (after === undefined) this.judgePoses = this.judgePoses.filter((one) => one !== zone);
    else Object.assign(zone, { itemId: after, posX: randomOne(this.posXPool.filter((x) => this.judgePoses.every(({ posX }) => posX !== x)))! });
    return off <= PERFECT ? 'perfect' : 'in';
  }
}
