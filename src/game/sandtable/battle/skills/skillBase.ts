import { random } from '@/zvframework/tools/random';
import type { GameControllerZint } from '../GameControllerZint';
import type { SoldierA } from '../SoldierA';
import type { SubjectGrid } from '../SubjectGrid';

/** Tolerance in seconds, because frames add up to a little less than they should. */
const EPSILON = 1e-6;

/** Changes the numbers of a battle for one camp while `update` is called. What it has changed stays so afterwards. */
export class skillBase {
  static UUID_index = 0;
  /** Key under which a field keeps the effect of this skill, so that two equal skills both count. */
  readonly UUID = skillBase.UUID_index++;
  _ratio = 1;
  /** Factor that a fight against a boss adds to the player's skills. */
  _ratioRatio = 1;
  gameController!: GameControllerZint;
  updateInterval = 0.1;
  lastUpdateTime = Number.NEGATIVE_INFINITY;
  /** Second of the battle at which the current period began. */
  triggerTime: number | null = null;

  get Ratio(): number {
    return this._ratio * this._ratioRatio;
  }
  start?(): void;
  update(..._args: unknown[]): void {}

  protected get now(): number {
    return this.gameController.time;
  }
  /** Whether the skill may act now: at most ten times a second. */
  protected isTurn(): boolean {
    if (this.now - this.lastUpdateTime < this.updateInterval - EPSILON) return false;
    this.lastUpdateTime = this.now;
    return true;
  }
  /** Whether this many seconds have passed since the skill last acted. The first call only starts the clock. */
  protected isPeriodOver(seconds: number): boolean {
    this.triggerTime ??= this.now;
    if (this.now - this.triggerTime < seconds - EPSILON) return false;
    this.triggerTime = this.now;
    return true;
  }
  protected ownPoints(camp: number): SubjectGrid[] {
    return this.gameController.strongPointList.filter((point) => point.camp === camp);
  }
  protected isNewborn({ bornTime }: SoldierA): boolean {
    return this.now - bornTime <= this.updateInterval + EPSILON;
  }
  /** Gives this much blood to soldiers who have just set out and pass `test`. */
  protected strengthen(camp: number, blood: number, test: (soldier: SoldierA) => boolean): void {
    const { gameController } = this;
    for (const info of [...gameController.campedSoldierInfos[camp]!.values()]) {
      const { soldier } = info;
      if (!this.isNewborn(soldier) || !test(soldier) || soldier._row_ === null) continue;
      gameController.replaceSoldier(soldier, gameController.getSoldierByIndex(camp, blood, soldier, soldier.emotionId), info);
    }
  }
  protected isLucky(): boolean {
    return random() < this.Ratio;
  }
}
