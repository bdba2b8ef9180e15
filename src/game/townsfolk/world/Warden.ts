/*
 * Walks a hired neighbour round the corners of the fields and otherwise keeps them at their
 * resting place or home. `createAITree` builds the behaviour tree once, and its conditions read
 * the farm and clock managers anew when tested. Each walk first writes `target` into the actor's
 * database, then lets path finding follow it. The round's progress is kept in that same database.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Resident } from '@/world/actors/Resident';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { FadeInAction } from '@/world/behaviour/actions/FadeInAction';
import { FadeOutAction } from '@/world/behaviour/actions/FadeOutAction';
import { ListenAction } from '@/world/behaviour/actions/ListenAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { PauseAction } from '@/world/behaviour/actions/PauseAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';

const NIGHT = 21;
/** Key under which a warden notes the index of the last corner of the round. */
const CORNER = 'farmWardenPathPointIndex';
/** Seconds at each corner of the round. */
const LOOKS_ROUND: [number, number] = [2, 4];

/** A neighbour who can be hired to watch the fields: on rounds by day, at home at night. */
export class Warden extends Resident {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
  }
  private get npcId(): number {
    return game.mgrGame.getNpcFeedbackConfig(this.interactiveName)?.id ?? 0;
  }
  protected override isHired(): boolean {
    // Both ids can be 0: nobody is hired, or a neighbour has no feedback config. Without the first
    // test, those two would match.
    return game.mgrFarmWorker.curWardenId !== 0 && game.mgrFarmWorker.curWardenId === this.npcId;
  }

  override createAITree(): void {
    // Takes a function, so the place is worked out when the walk starts and not when the tree is
    // built. `nextCorner` depends on this, as every call moves the round on.
    const goTo = (place: () => Point | undefined) => [
      new CallbackAction(() => this.database!.setData('target', place())),
      new PathFindingAction(this),
      new CallbackAction(() => this.playIdleAnim()),
    ];
    const rest = () => game.mgrGame.getPathPointData(this.name) ?? this.home;
    this.root = new BTPrioritySelector();
    // Order matters: the hired branch comes before scenes, and work before the night. The sequence
    // without a precondition is the fallback for a hired warden by day who isn't working.
    this.root.setTree([
      new BTPrioritySelector(new BTPreconditionFun(() => this.isHired())),
      [
        new ListenAction(this),
        new BTSequence(new BTPreconditionFun(() => game.mgrFarmWorker.isWardenWorking())),
        [new FadeInAction(this), ...goTo(() => this.nextCorner()), new CallbackAction(() => this.remark()), new DelayAction(...LOOKS_ROUND)],
        new BTSequence(new BTPreconditionFun(() => game.mgrGameTimer.getHour() >= NIGHT)),
        [...goTo(rest), new FadeOutAction(this), new PauseAction(this)],
        new BTSequence(),
        [new FadeInAction(this), ...goTo(rest), new PauseAction(this)],
      ],
      ...this.scene.branch,
      // Skipped during a scene elsewhere: when the page opens in the middle of one, the person is there before their picture has loaded.
      new BTSequence(new BTPreconditionFun(() => !this.scene.isOn)),
      [...goTo(() => this.home), new PauseAction(this)],
    ]);
  }
  /**
   * The stored index only grows, and the remainder wraps it. With 4 corners, a first call stores
   * 0, and a stored 3 becomes 4, which leads to corner 0 again.
   */
  private nextCorner(): Point | undefined {
    const { protoPathPoints } = cfg.get_farm_warden_db(this.npcId)!;
    const corner = (this.database!.getData<number>(CORNER) ?? -1) + 1;
    this.database!.setData(CORNER, corner);
    return game.mgrGame.getPathPointData(protoPathPoints[corner % protoPathPoints.length]!);
  }
  private remark(): void {
    const line = randomOne(cfg.get_farm_warden_db(this.npcId)!.protoDialogues);
    if (line) this.playBubble(line, 'normal');
  }

  override get moveSpeed(): number {
    // With `||`, a speed of 0 also gives 100.
    return this.acting?.moveSpeed || 100;
  }
  override updateLazy(): void {
    game.mgrGame.setNpcState(this.name, this.id, this.x, this.y, 0);
    if (this.isHired() && !game.mgrPerform.isPerforming()) this.showGenerallInteractiveTitle();
    else super.updateLazy();
  }
}
