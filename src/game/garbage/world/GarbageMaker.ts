import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { ListenAction } from '@/world/behaviour/actions/ListenAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionBool } from '@/world/behaviour/preconditions/BTPreconditionBool';
import { Condition } from '@/world/condition/Condition';
import { populate } from '@/world/control/population';
import { GARBAGE_TYPE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';

/** Map units within which a corner of the round counts as reached. */
const CORNER = 60;
/** Map units beside the carrier at which a thing falls. */
const DROP_DISTANCE = 50;
const FALL_SECONDS = 0.3;
const THROWS = 'bCanThrowGarbage';

interface Thrown extends Point {
  itemId: number;
  amount: number;
}

/** A worker who carries something heavy on a round through the streets and loses some of it. */
class GarbageMaker extends NPCBase {
  private readonly row = cfg.get_pedestrain_db(this.id)!;
  private readonly interval = randomOne(this.row.throwGarbageIntervals) ?? Number.POSITIVE_INFINITY;
  private readonly words = new PassingWords(this, this.row.npcTag);
  private thrown: Thrown | null = null;
  private falling = 0;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.setContentSize(72, 115);
    this.interactiveName = this.row.npcTag;
    this.opacity = 0;
    const saved = game.mgrGame.getPedestrainInfo(this.id);
    const last = saved && { x: saved.posX, y: saved.posY };
    const { x, y } = last && game.mgrGame.isWalkable(last) ? last : this.corner(0);
    this.x = x;
    this.y = y;
  }
  private corner(index: number): Point {
    return game.mgrGame.getPathPointData(this.row.pathPoints[index]!) ?? { x: 0, y: 0 };
  }
  /** Returns the corner after the one where the worker stands; from anywhere else, the first. */
  private nextCorner(): Point {
    const { pathPoints } = this.row;
    const here = pathPoints.findIndex((_, i) => Math.abs(this.corner(i).x - this.x) <= CORNER && Math.abs(this.corner(i).y - this.y) <= CORNER);
    return this.corner((here + 1) % pathPoints.length);
  }
  override createAITree(): void {
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new ListenAction(this),
      new BTSequence(new BTPreconditionBool(THROWS, true)),
      [new CustomBTAction(this.throwSomething, this.fall, null, this)],
      new BTSequence(),
      [
        new CallbackAction(() => this.database!.setData('target', this.nextCorner())),
        new PathFindingAction(this),
        new CallbackAction(() => this.playIdleAnim()),
        // Looking for a way is costly, so a worker who finds none waits before the next try.
        new DelayAction(0.5, 2),
      ],
    ]);
  }

  /** Decides now and then whether to drop something. Not in each frame, because it counts all that lies about. */
  private thinkOfThrowing(): void {
    const { id, type, throwGarbageRatio, maxGarbageCount } = this.row;
    const hours = (game.mgrGameTimer.getCurTime() - game.mgrGame.getPedestrainLastThrowGarbageTime(id)) / 3600;
    const bNow = hours > this.interval && random() <= game.mgrGarbage.getGarbageGenerateRatio(throwGarbageRatio, GARBAGE_TYPE[type], maxGarbageCount);
    if (bNow) this.database?.setData(THROWS, true);
  }
  private throwSomething(): void {
    this.playIdleAnim();
    const item = randomOne(this.row.throwGarbageItems.filter(([, , , when]) => !when || Condition.holds(when, `pedestrain_db ${this.id}`)));
    const place = { x: this.x + (random() < 0.5 ? DROP_DISTANCE : -DROP_DISTANCE), y: this.y };
    this.thrown = item && game.mgrGame.isWalkable(place) ? { ...place, itemId: item[0], amount: random(item[1], item[2]) } : null;
    this.falling = 0;
    if (this.thrown) this.show(this.thrown);
  }
  private show({ x, itemId }: Thrown): void {
    const { icon, scaleForGarbage = 1 } = cfg.get_item_template_db(itemId)!;
    const thing = this.resNode?.addChild(picture(icon, { width: 34, height: 34 }));
    if (!thing) return;
    thing.setPosition(x - this.x, 17).scale = 0;
    tween(thing).to(FALL_SECONDS, { scale: scaleForGarbage }, ease.backOut).removeSelf().start();
  }
  /** Lets the thing fall, then puts it on the ground to be picked up. Returns whether it is still falling. */
  private fall(dt: number): boolean {
    this.falling += dt;
    if (this.thrown && this.falling < FALL_SECONDS) return true;
    this.database!.setData(THROWS, false);
    if (!this.thrown) return false;
    const { x, y, itemId, amount } = this.thrown;
    game.mgrGarbage.addGarbage(x, y, itemId, amount, -1, null, GARBAGE_TYPE[this.row.type]);
    game.mgrGame.setPedestrainLastThrowGarbageTime(this.id);
    return false;
  }

  override updateLazy(): void {
    game.mgrGame.setPedestrainInfo(this.id, this.x, this.y);
    super.updateLazy();
    this.thinkOfThrowing();
    this.words.updateDialogue();
  }
  override get moveSpeed(): number {
    return this.row.moveSpeed;
  }
}

populate('game', (world) => {
  cfg.forDb_pedestrain_db((_id, { id, spineId, type }) => {
    if (type !== 'simple') world.addActor(new GarbageMaker(spineId, id, world.node));
  });
});
