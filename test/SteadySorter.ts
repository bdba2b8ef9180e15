import { laneOf, laneY } from '@/game/sorting/belt/belt';
import type { DiversionGoods } from '@/game/sorting/belt/DiversionGoods';
import type { vDiversionDialog } from '@/game/sorting/views/vDiversionDialog';
import type { Play } from '@/headless';
import { skipTalk } from './readStory';

/** Seconds between two actions. */
const THINKS = 0.9;
/**
 * Tracks between two lanes. `AHEAD`: distance from a train's first parcel to the beginning of its track. `LEAN`: length of the track along the belt.
 */
const AHEAD = 75;
const LEAN = 120;
/** Distance from the middle of the belt after which a train is stopped if its way isn't free yet. */
const LATE = 150;
const FRAME = 1 / 20;
/** Seconds after which the shift must be over. */
const MAX_SECONDS = 400;
const SETTLED = 4;

/**
 * A steady worker at the parcel belt, who does one thing after the other: draws a track ahead of each train of parcels whose way is free, and stops
 * trains that have to wait.
 */
export class SteadySorter {
  private rest = 0;

  constructor(private readonly belt: vDiversionDialog) {}

  work(dt: number): void {
    this.rest -= dt;
    if (this.rest > 0) return;
    const lost = this.belt.allGoods.filter((goods) => this.isLost(goods)).sort((a, b) => b.Head.x * b.moveDir - a.Head.x * a.moveDir);
    const next = lost.find((goods) => this.isFree(goods));
    const late = lost.find(({ Head, moveDir, bPause }) => Head.x * moveDir > LATE && !bPause);
    if (next) this.draw(next);
    else if (late) late.pause();
    else return;
    this.rest = THINKS;
  }
  private draw(goods: DiversionGoods): void {
    const x = goods.Head.x + AHEAD * goods.moveDir;
    const from = { x, y: laneY(laneOf(goods.curLineIndex)) };
    this.belt.createTrackFromTo(from, { x: x + LEAN * goods.moveDir, y: laneY(laneOf(goods.targetIndex)) }, false);
    if (goods.bPause) goods.pause();
  }

  /** Whether a train of parcels is on the wrong lane without a track ahead of it. */
  private isLost({ isRuning, headTrack, curLineIndex, targetIndex, Head, moveDir }: DiversionGoods): boolean {
    if (!isRuning || headTrack || laneOf(curLineIndex) === laneOf(targetIndex) || Head.x * moveDir > 250) return false;
    return ![...this.belt.createdTracks].some(({ bTaken, fromIndex, p2 }) => !bTaken && fromIndex === curLineIndex && (p2.x - Head.x) * moveDir > 0);
  }
  /** Whether no other train will be where the track crosses or joins a lane. */
  private isFree(goods: DiversionGoods): boolean {
    const { moveDir, moveSpeed, Head } = goods;
    const own = laneOf(goods.curLineIndex);
    const goal = laneOf(goods.targetIndex);
    const length = goods.amount * goods.unitDistance;
    return this.belt.allGoods.every((other) => {
      if (other === goods) return true;
      const lane = laneOf(other.headTrack ? other.headTrack.toIndex : other.curLineIndex || other.exitIndex);
      const between = (lane - own) * (goal - lane) >= 0 && lane !== own;
      if (!between) return true;
      // Moments at which this train is on that lane: from its first parcel to its last, or until it has joined the lane.
      const way = AHEAD + Math.hypot(Math.abs(lane - own) * 124, (LEAN * Math.abs(lane - own)) / Math.abs(goal - own));
      const x = Head.x + moveDir * (AHEAD + (LEAN * Math.abs(lane - own)) / Math.abs(goal - own));
      const moments = lane === goal ? [way - 60, way, way + 60] : [way - 60, way, way + length, way + length / 2];
      return moments.every((gone) => {
        const head = other.Head.x + (other.bPause ? 0 : (other.moveDir * other.moveSpeed * gone) / moveSpeed);
        const tail = head - other.moveDir * (other.amount - 1) * other.unitDistance;
        const [low, high] = [Math.min(head, tail) - 75, Math.max(head, tail) + 75];
        if (lane !== goal) return x < low || x > high;
        // On the lane where this train wants to go, no other train may be beside it or come towards it.
        const back = x - moveDir * length;
        const clear = Math.max(x, back) < low || Math.min(x, back) > high;
        return clear && (other.moveDir === moveDir || (other.Head.x - x) * moveDir < 0);
      });
    });
  }
}

/** Plays a shift, and returns its pay in 元. */
export async function sortParcels(play: Play): Promise<number> {
  await play.open('vDiversionDialog');
  const belt = play.view('vDiversionDialog');
  const sorter = new SteadySorter(belt);
  for (let time = 0; belt.FSM.getCurState() !== SETTLED; time += FRAME) {
    if (time > MAX_SECONDS) throw new Error('the shift does not end');
    sorter.work(FRAME);
    await play.live({ seconds: FRAME });
    await skipTalk(play);
  }
  const { totalReward } = belt;
  play.closeAll();
  return totalReward;
}
