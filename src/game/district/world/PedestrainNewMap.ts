/*
 * Brings visitors into the street and moves them about. Each one has a behaviour tree that walks
 * to a corner, rests and takes the next, until the rounds are done and the visitor is removed. A
 * quarrel interrupts this: the fighters go to their places instead and report to `mgrMapEvent`.
 * Visitors come from the saved list when the world is filled, and later by message.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { nextOf, randomFloat } from '@/zvframework/tools/random';
import type { PedestrainNewMapRow } from '../rows';
import { isQuarrelling, placeInFight, sideOf, watchFight } from './streetFight';

/** The most map units between a visitor and the middle of the pavement. */
const SPREAD = 26;
/** Times that a visitor walks the whole way before going home. */
const ROUNDS = 2;

/** A visitor of the new district, who strolls from corner to corner and then goes home. */
export class PedestrainNewMap extends NPCBase {
  /**
   * The row must exist; `add` checks this before it creates a visitor.
   */
  private readonly row: PedestrainNewMapRow = cfg.get_pedestrain_new_map_db(this.id)!;
  private readonly words = new PassingWords(this, this.name, () => nextOf(this.row.says));
  /** Corners that the visitor has passed. */
  private passed = 0;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.setContentSize(72, 115);
    const saved = game.mgrGame.getPedestrainInfo(this.id);
    const place = saved && { x: saved.posX, y: saved.posY };
    // A saved place is used only if one can still walk there; otherwise the visitor starts near
    // the first corner, as `passed` is 0.
    Object.assign(this, place && game.mgrGame.isWalkable(place) ? place : this.corner());
  }
  private corner(): Point {
    const { pathPoints } = this.row;
    // The remainder makes the route a loop: with 3 points and 4 corners passed, the next is index
    // 1. If the point is not on the map, the visitor's own position is used.
    const { x, y } = game.mgrGame.getPathPointData(pathPoints[this.passed % pathPoints.length]!) ?? this;
    const own = { x: x + randomFloat(-SPREAD, SPREAD), y: y + randomFloat(-SPREAD, SPREAD) };
    // The random shift may land on an obstacle; then the exact corner is taken.
    return game.mgrGame.isWalkable(own) ? own : { x, y };
  }

  override createAITree(): void {
    // The quarrel stands first and so has priority over the stroll, which has no condition and is
    // the fallback. Each branch sets its target before the path-finding step that needs it.
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(new BTPreconditionFun(() => isQuarrelling(this.id))),
      [
        new CallbackAction(() => this.database!.setData('target', placeInFight(this.id))),
        new PathFindingAction(this, true),
        new CallbackAction(() => this.quarrel()),
        new DelayAction(2, 4),
      ],
      new BTSequence(),
      [
        new CallbackAction(() => this.database!.setData('target', this.corner())),
        new PathFindingAction(this),
        new CallbackAction(() => this.arrive()),
        new DelayAction(0.5, 5),
      ],
    ]);
  }
  private arrive(): void {
    this.playIdleAnim();
    // Compares before counting: with 4 points the limit is 8, so the ninth arrival, back at the
    // first corner, sends the visitor home. A fighter is kept by `goHome` and tries again at the
    // next arrival.
    if (this.passed++ >= ROUNDS * this.row.pathPoints.length) this.goHome();
  }
  /** Turns to the opponent and waits angrily for the fight. */
  private quarrel(): void {
    // Faces away from the visitor's own side, which is towards the opponent.
    this.forward(-sideOf(this.id));
    this.playAnim('angry', 0, true);
    game.mgrMapEvent.arriveAtFight(this.id);
  }
  /** Removes the visitor, unless they are one of the fighters. */
  private goHome(): void {
    // The fight still needs this actor, so it may not vanish halfway.
    if (game.mgrMapEvent.fightNpcIds.includes(this.id)) return;
    game.mgrMapPedestrain.destroyPerson(this.id);
    GameController.ins?.removeActor(this);
  }

  override updateLazy(): void {
    // Keeps the saved position up to date, from which `loadBaseData` restores the visitor.
    game.mgrGame.setPedestrainInfo(this.id, this.x, this.y);
    super.updateLazy();
    // Only the first fighter does this, so that the fight is watched once and not once per
    // fighter.
    if (this.id === game.mgrMapEvent.fightNpcIds[0]) watchFight();
  }
  override updateInSight(): void {
    this.opacity = game.mgrPerform.isPerforming() ? 0 : 255;
    this.words.updateDialogue();
  }
}

const add = (world: GameController, id: number): void => {
  const row = cfg.get_pedestrain_new_map_db(id);
  // An id without a row is logged and skipped, so one bad entry does not stop the others from
  // being added.
  if (row) world.addActor(new PedestrainNewMap(row.spineId, id, world.node));
  else console.error(`新区行人 异常 id :${id}`);
};
populate('game', (world) => {
  for (const id of game.mgrMapPedestrain.getPersons()) add(world, id);
});
// The message can arrive while another kind of world is shown; visitors belong only to the game
// world.
spawnOn('MSG_NEW_MAP_PEDESTRAIN_ADD', (world, id) => world.bGameMode && add(world, id));
