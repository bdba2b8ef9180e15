/*
 * Brings the bystanders of a theft into the world and lets the player question them. `gather` adds
 * one actor for each entry of `getPeoples`, and each one walks to a place near the scene, waits,
 * and leaves after the thief is known or the patrol has ended. `MSG_EXPOSE_THIEF` sets
 * `bWaitCatchThief`, which both ends the waiting and removes the sign for questions.
 */
import type { Point } from '@/engine/geometry';
import { ACTOR_TYPE } from '@/world/actors/Actor';
import { NPCBase } from '@/world/actors/NPCBase';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { FadeInAction } from '@/world/behaviour/actions/FadeInAction';
import { FadeOutAction } from '@/world/behaviour/actions/FadeOutAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomFloat } from '@/zvframework/tools/random';

/** The distance at which a bystander can be questioned. */
export const NEAR = { interactiveDisX: 100, interactiveDisY: 50, titleOffsetX: 0, titleOffsetY: 100 } as const;
/** Seconds for which bystanders stay after the thief is known. */
const STAYS = 10;

/** A bystander of a theft. The thief stands among them. */
export class NPCStealPeople extends NPCBase {
  protected override get figure(): string {
    return game.mgrSecurityGuard.getPeopleSpineId(this.id);
  }
  override loadBaseData(): void {
    this.type = ACTOR_TYPE.DYNAMIC;
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(50, 100);
    const { x, y } = game.mgrSecurityGuard.getPeopleInfo(this.id) ?? { x: 0, y: 0 };
    this.x = x;
    this.y = y;
    // Starts invisible, because the behaviour tree begins with a fade in.
    this.opacity = 0;
    this.bGlobalUpdate = true;
    MsgHandler.registerListeners(this, { MSG_EXPOSE_THIEF: () => this.database?.setData('bWaitCatchThief', true) });
  }
  override get moveSpeed(): number {
    return 100;
  }
  private get place(): Point {
    const { x, y } = game.mgrSecurityGuard.getTriggerPathPoint();
    // Gives each stop index a slot 100 wide. With the scene at x 1000, index 0 stands between 820
    // and 880 and index 3 between 1120 and 1180, so neighbouring slots stay at least 40 apart.
    return { x: x + 100 * game.mgrSecurityGuard.getStopIndex() - 150 + randomFloat(-30, 30), y: y - randomFloat(20, 80) };
  }
  override createAITree(): void {
    const { mgrSecurityGuard } = game;
    this.root = new BTSequence();
    this.root.setTree([
      new FadeInAction(this),
      new CallbackAction(() => this.database!.setData('target', this.place)),
      new PathFindingAction(this),
      new CustomBTAction(
        () => this.database!.setData('bWaitCatchThief', false),
        () => {
          this.playIdleAnim();
          // The waiting lasts while this is true. The end of the patrol also ends it, so nobody
          // stays behind when the thief is not found.
          return mgrSecurityGuard.isWorking() && this.database!.getData('bWaitCatchThief') !== true;
        },
        null,
        this,
      ),
      new DelayAction(STAYS, STAYS),
      new FadeOutAction(this),
      new CallbackAction(() => this.leave()),
    ]);
  }
  private leave(): void {
    // The sign is removed while the actor is still in the world.
    this.hideInteractiveTitle();
    GameController.ins?.removeActor(this);
  }

  override updateLazy(): void {
    const storyId = game.mgrSecurityGuard.getPeopleStoryId(this.id);
    if (!this.isResLoaded() || !storyId) return;
    // Once the thief is known, bystanders have no sign that could hide his.
    if (this.database?.getData('bWaitCatchThief') === true) {
      this.hideInteractiveTitle();
      return;
    }
    this.showSpecialInteractiveTitle({
      label: '嫌疑人',
      kind: 'task',
      place: NEAR,
      // `takeClue` is handed to the story as a callback, so the click alone does not collect the
      // clue.
      onClick: () => void game.GameProxy.playStory(storyId, '', [], () => game.mgrSecurityGuard.takeClue(this.id), String(this.id)),
    });
  }
}

const gather = (world: GameController): void => {
  // Object keys are strings, while the actor's id is a number. Without a theft the list is empty
  // and nobody is added.
  for (const index of Object.keys(game.mgrSecurityGuard.getPeoples()))
    world.addActor(new NPCStealPeople('NPCStealPeople', Number(index), world.node));
};
// Two ways in: this one covers a world that is built while a theft is going on, the next one a
// theft accepted during play.
populate('game', gather);
spawnOn('MSG_RECEIVE_THEFT_TASK', gather);
