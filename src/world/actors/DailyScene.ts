import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import type { FixNpcBehaviorRow } from '@/game/townsfolk/rows';
import type { TreeList } from '@/world/behaviour/BTNode';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { MapData } from '@/world/MapData';
import { wanderers } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { nextOf } from '@/zvframework/tools/random';
import type { Actor } from './Actor';
import { playAnimation } from './NPCBase';

/** Seconds between two lines of a scene. */
const LINE_EVERY = 3;

/**
 * Lets a person leave their place for some hours, such as to fish or to queue for buns. `fix_NPC_behavior_db` says when and where. The person's class
 * creates a `DailyScene` in `loadBaseData`, and puts its `branch` first into the behaviour tree.
 * @piece street
 */
export class DailyScene {
  roleBehaviorData: FixNpcBehaviorRow | null = null;
  private bubbleTime = 0;

  /** `home`: the person's place; null: they go on from where the scene was. `isFree`: false for a person with other work, who stays with it. */
  constructor(
    private readonly actor: Actor,
    private readonly home: Readonly<Point> | null,
    private readonly isFree = (): boolean => true,
  ) {
    MsgHandler.registerListeners(actor, {
      MSG_CHANGE_NPC_BEHAVIOR: ({ id }) => this.onChangeNpcBehavior(id),
      MSG_RESET_NPC_BEHAVIOR: ({ id }) => this.onResetNpcBehavior(id),
    });
  }

  get branch(): TreeList {
    const isOn = new BTPreconditionFun(() => this.isOn && this.actor.isResLoaded());
    return [new BTSequence(isOn), [new CustomBTAction(null, this.play, this.leave, this)]];
  }
  get isOn(): boolean {
    return this.actor.database?.getData('haveBehavior') === true;
  }

  private onChangeNpcBehavior(id: number): void {
    const row = this.rowOf(id);
    if (!row || !this.isFree()) return;
    this.actor.database?.setData('haveBehavior', true);
    const place = { x: row.poss[0], y: row.poss[1] };
    this.appearAt(place);
    wanderers[this.actor.interactiveName] = { where: () => (this.isOn ? MapData.before(place) : undefined) };
  }
  private onResetNpcBehavior(id: number): void {
    if (!this.rowOf(id) || !this.isOn) return;
    this.actor.database?.setData('haveBehavior', false);
    delete wanderers[this.actor.interactiveName];
    if (this.home) this.appearAt(this.home);
  }
  private rowOf(id: number): FixNpcBehaviorRow | null {
    const row = cfg.get_fix_NPC_behavior_db(id);
    if (row?.npcName !== this.actor.interactiveName) return null;
    this.roleBehaviorData = row;
    return row;
  }
  /** Puts the person at a place and fades them in, in case the player is looking. */
  private appearAt({ x, y }: Readonly<Point>): void {
    this.actor.setPosition(x, y);
    const figure = this.actor.resNode?.spine;
    if (figure) tween(figure).set({ opacity: 0 }).to(0.5, { opacity: 255 }, ease.quadOut).start();
  }

  private play(dt: number): boolean {
    const { action, bubbleDescs } = this.roleBehaviorData!;
    const figure = this.actor.resNode?.spine;
    if (figure && figure.getCurAnimation() !== action) playAnimation(figure, action, true);
    this.bubbleTime += dt;
    if (this.bubbleTime >= LINE_EVERY) {
      this.bubbleTime = 0;
      const line = nextOf(bubbleDescs);
      if (line) this.actor.playBubble(line);
    }
    return true;
  }
  private leave(): void {
    this.actor.playIdleAnim();
  }
}
