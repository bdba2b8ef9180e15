import { randomGotArrayDatas, randomOne, shuffle } from '@/zvframework/tools/random';

/** Where on the track something goes in: the middle of its zone. */
export interface JudgePos {
  itemId: number;
  posX: number;
}
export type Put = 'missed' | 'in' | 'perfect';

const ZONE = 60;
const GAP = 10;
const FIRES = 5;
/** Round the middle of a zone. */
const PERFECT = 11;

/** The heat wanders to and fro; what is next goes in while it stands over its zone. Each turn at an end costs a fire, and so does each miss. */
export class HeatTrack {
  readonly rangeX: readonly [left: number, right: number] = [-220, 220];
  x = this.rangeX[0];
  bLeft = false;
  fireNum = FIRES;
  /** In the order in which they have to go in. */
  itemIds: number[] = [];
  curCheckIdx = 0;
  /** At most two: the next one, and the one after it. */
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

  /** `duration` seconds from one end to the other. Whether it has turned there. */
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

  /** How far the heat stands beside the middle of the next one's zone. */
  private get off(): number {
    const zone = this.getCurJudgeItemInfo();
    return zone ? Math.abs(this.x - zone.posX) : Number.POSITIVE_INFINITY;
  }
  /** Whether this is the moment. */
  get isNow(): boolean {
    return this.off <= ZONE / 2;
  }

  /** Puts in what is next, if this is the moment for it. */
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
