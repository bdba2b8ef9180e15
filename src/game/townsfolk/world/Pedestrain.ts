/*
 * Moves the passers-by of the town along closed rounds of street corners and lets them talk, play
 * chess, drop litter and be warned for it. A behaviour tree chooses what a person does; its lowest
 * branch walks to the next corner, acts on the arrival and rests. Helpers for remarks, chess,
 * evasion and warnings hold their own state and are asked from the tree and the update methods.
 * The position is saved regularly in the game manager, and loading reads it back, so a round
 * continues after the town is opened again.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { PedestrainRow } from '@/game/townsfolk/rows';
import type { Offence } from '@/world/actors/Actor';
import { DailyScene } from '@/world/actors/DailyScene';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { ListenAction, waitForAnswer } from '@/world/behaviour/actions/ListenAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { PauseAction } from '@/world/behaviour/actions/PauseAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { BTPreconditionBool } from '@/world/behaviour/preconditions/BTPreconditionBool';
import { populate } from '@/world/control/population';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { random, randomFloat, randomOne } from '@/zvframework/tools/random';
import { ChessLover } from './ChessLover';
import { LitterWarning } from './LitterWarning';
import { Sidestep } from './Sidestep';

/** Factor for the speed of people in the rain without an umbrella. */
const HURRY = 1.5;
/** Additional pieces of litter that the streets may hold while the player is on patrol. */
const UNSEEN = 6;
/** Half the width of a pavement. */
const SPREAD = 32;

/** A passer-by on a round through the streets. After a restart they go on from where they were. */
export class Pedestrain extends NPCBase {
  /**
   * Must stay the first field: the initialisers below read it, and fields are set in the order in
   * which they are written.
   */
  private readonly roleData: PedestrainRow = cfg.get_pedestrain_db(this.id)!;
  private readonly words = new PassingWords(this, this.roleData.npcTag);
  private readonly chess = new ChessLover(this, this.id);
  private readonly sidestep = new Sidestep(this);
  readonly warning = new LitterWarning(this, this.roleData.secondRaito);
  /** Index of the next corner of the round. */
  private next = 1;
  /** Distance from the middle of the pavement. It differs from person to person, so that they don't walk in one line. */
  private readonly side = { x: randomFloat(-SPREAD, SPREAD), y: randomFloat(-SPREAD, SPREAD) };
  /**
   * A row without intervals gives infinity. The hours passed are then always fewer, and the person
   * never litters.
   */
  private readonly throwGarbageInterval = randomOne(this.roleData.throwGarbageIntervals) ?? Number.POSITIVE_INFINITY;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.interactiveName = this.roleData.npcTag;
    this.setContentSize(72, 115);
    const saved = game.mgrGame.getPedestrainInfo(this.id);
    // A booked stool goes before the saved position. If neither exists, or the place isn't
    // walkable, the person starts beside corner 0.
    const place = this.chess.stool ?? (saved && { x: saved.posX, y: saved.posY });
    const { x, y } = place && game.mgrGame.isWalkable(place) ? place : this.besideCorner(0);
    this.x = x;
    this.y = y;
    // The index of the corner isn't saved, so the round is taken up at the nearest one. A person
    // without a place keeps 1, since they already stand at corner 0.
    if (place) this.next = this.nearestCorner();
  }
  private corner(index: number): Point {
    return game.mgrGame.getPathPointData(this.roleData.pathPoints[index]!) ?? { x: 0, y: 0 };
  }
  /**
   * The personal offset may end in a wall where the pavement is narrow. The corner itself is used
   * then.
   */
  private besideCorner(index: number): Point {
    const { x, y } = this.corner(index);
    const own = { x: x + this.side.x, y: y + this.side.y };
    return game.mgrGame.isWalkable(own) ? own : { x, y };
  }
  private nearestCorner(): number {
    const far = this.roleData.pathPoints.map((_, i) => Math.hypot(this.corner(i).x - this.x, this.corner(i).y - this.y));
    return far.indexOf(Math.min(...far));
  }

  /**
   * The order is the priority: listening to the player, talk about a leaflet, scenes of the day,
   * chess, and last the round, whose sequence has no condition. The target is computed when the
   * walk begins, so it follows `next`. The rest at a corner is cut short when the player stands on
   * the person.
   */
  override createAITree(): void {
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new ListenAction(this, () => !this.sidestep.isOnPlayer),
      new BTSequence(new BTPreconditionBool('bTalkingAboutFlyer', true)),
      [new PauseAction(this)],
      ...new DailyScene(this, null).branch,
      ...this.chess.branches,
      new BTSequence(),
      [
        new CallbackAction(() => this.database!.setData('target', this.besideCorner(this.next))),
        new PathFindingAction(this),
        new CallbackAction(() => this.arrive()),
        new DelayAction(0.5, 6, () => !this.sidestep.isOnPlayer),
      ],
    ]);
  }
  private arrive(): void {
    // Wraps around, so with four corners 3 is followed by 0.
    this.next = (this.next + 1) % this.roleData.pathPoints.length;
    this.playIdleAnim();
    this.tryThrow();
    // Only people with a name can be asked for a game.
    if (this.interactiveName) this.chess.tryBook();
  }

  /** Drops litter in a place where the player can pick it up. */
  private tryThrow(): void {
    const { id, type, throwGarbageRatio, maxGarbageCount, throwGarbageItems } = this.roleData;
    // With a limit of 10 in the table, 16 pieces may lie about while the patrol works.
    const most = maxGarbageCount + (game.mgrSecurityGuard.isWorking() ? UNSEEN : 0);
    const hours = (game.mgrGameTimer.getCurTime() - game.mgrGame.getPedestrainLastThrowGarbageTime(id)) / 3600;
    // The interval is tested first, so chance is asked only once enough hours of game time have
    // passed.
    if (hours < this.throwGarbageInterval || random() > game.mgrGarbage.getGarbageGenerateRatio(throwGarbageRatio, GARBAGE_TYPE[type], most)) return;
    const place = { x: this.x + (random() < 0.5 ? -1 : 1) * randomFloat(30, 90), y: this.y + randomFloat(-18, 18) };
    const item = randomOne(throwGarbageItems);
    if (!item || !game.mgrGame.isWalkable(place)) return;
    // The time is noted only for litter that is really dropped. After an unsuitable place the
    // person may try again at the next corner.
    game.mgrGame.setPedestrainLastThrowGarbageTime(id);
    // Keeps the id that `addGarbage` returns, because the warning recognises its owner by it when
    // the litter is picked up.
    this.warning.threwGarbages.add(game.mgrGarbage.addGarbage(place.x, place.y, item[0], random(item[1], item[2]), -1, null, GARBAGE_TYPE[type]));
  }

  override update(dt: number): void {
    super.update(dt);
    this.warning.update(dt);
    this.sidestep.update(dt);
  }
  override updateLazy(): void {
    game.mgrGame.setPedestrainInfo(this.id, this.x, this.y);
    super.updateLazy();
  }
  override updateInSight(): void {
    // `updateDialogue` comes first in the condition, so people without a name speak too, but only
    // those with one stop for an answer.
    if (this.words.updateDialogue() && this.interactiveName) waitForAnswer(this);
    this.sidestep.lookAhead();
    const bPunished = game.mgrGame.isPunishing(this.interactiveName || this.name);
    if (this.interactiveName && !bPunished) super.updateInSight();
    // People without a name walk by as well.
    else {
      this.opacity = bPunished || game.mgrPerform.isPerforming() ? 0 : 255;
      this.showGenerallInteractiveTitle();
    }
  }
  override showGenerallInteractiveTitle(): void {
    // A warning that is due takes the place of the usual sign. The helper calls this method again
    // after a warning to bring the usual sign back.
    if (!this.warning.showTitle()) super.showGenerallInteractiveTitle();
  }
  override get offence(): Offence | null {
    return this.warning.offence;
  }
  override get moveSpeed(): number {
    // The factors multiply: somebody who ignored a warning and is getting wet walks at 1.3 × 1.5 =
    // 1.95 times their own speed.
    return this.roleData.moveSpeed * this.warning.moveSpeedScale * (this.isGettingWet() ? HURRY : 1);
  }
}

lend(Pedestrain.prototype, ({ warning }) => warning, ['curSecurityState', 'threwGarbages', 'moveSpeedScale']);

populate('game', (world) => {
  // Only rows of the type `simple` become passers-by here; the others are passed over.
  cfg.forDb_pedestrain_db((_id, { id, spineId, type }) => void (type === 'simple' && world.addActor(new Pedestrain(spineId, id, world.node))));
});
