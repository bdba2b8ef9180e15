/*
 * Moves one visitor along the road, from appearing to being removed. The figure comes from a pool,
 * and once it has loaded, the visitor joins the street and a small state machine starts the walk.
 * While walking, the visitor says one random line; on arrival the next state asks the panel to
 * delete them. The panel has to call the update method regularly, as state changes and the line
 * depend on it.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { spoken } from '@/kit/speech';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import type { WorkingRoadNpcWordsRow } from '../rows';

const SIZE = { width: 72, height: 115 } as const;
const FIGURE = 0.52;
const SAYS = 3;
const POP = 0.3;
const NOT_FOUND = '没有找到对话!';

/** The part of the road's dialog that a visitor needs. */
export interface Road {
  deleteNpc(npcId: number): void;
}

/** A visitor who walks along the road, says something and leaves. */
export class WorkingRoadNpc extends Node {
  static readonly ST_ENTER = 1;
  static readonly ST_OUT = 2;
  readonly npcData: WorkingRoadNpcWordsRow;
  moveSpeed = 100;
  spine: Spine | null = null;
  /** Whether the visitor still has to say their line. */
  bCanPao = true;
  private readonly fsm = new SFSM();
  private bubble: Node | null = null;
  private bubbleTimer: Timer | null = null;

  /**
   * `npcId` must have a row in the words table. The visitor isn't added to `parent` here but when
   * the figure has loaded; without a figure an error is logged and they never appear.
   */
  constructor(
    readonly npcId: number,
    readonly panel: Road,
    parent: Node,
    start: Point,
    readonly targetPos: Point,
  ) {
    super(`npc${npcId}`);
    this.npcData = cfg.get_working_road_npc_words_db(npcId)!;
    this.setContentSize(SIZE.width, SIZE.height);
    this.setAnchorPoint(0.5, 0);
    this.fsm.rgState(WorkingRoadNpc.ST_ENTER, this.inEnter, this.exeEnter, null, this);
    this.fsm.rgState(WorkingRoadNpc.ST_OUT, () => panel.deleteNpc(npcId), null, null);
    const come = (): void => {
      // Loading may end after the visitor was destroyed, when the figure has already gone back to
      // the pool.
      if (!this.isValid || !this.spine) return;
      this.addChild(this.spine);
      this.spine.scale = FIGURE;
      parent.addChild(this).setPosition(start.x, start.y);
      this.fsm.setNextState(WorkingRoadNpc.ST_ENTER);
    };
    this.spine = game.mgrPool.get('spine', this.npcData.spineId);
    if (this.spine) this.spine.waitLoadingFinished(come);
    else console.error('不存在spineid', this.npcData.spineId, npcId);
  }
  override onDestroy(): void {
    if (this.spine) game.mgrPool.put(this.spine);
    this.spine = null;
  }

  tryUpate(dt: number): void {
    this.fsm.update(dt);
    // A visitor lower on the picture is drawn in front: y = −20 gives 20, y = 40 gives −40.
    this.zIndex = Math.round(-this.y);
  }
  private inEnter(): void {
    this.goTo(this.targetPos.x, this.targetPos.y, () => this.fsm.setNextState(WorkingRoadNpc.ST_OUT));
  }
  private exeEnter(): void {
    // The line waits until the visitor is left of the middle. One who starts there speaks at the
    // first update of this state.
    if (!this.bCanPao || this.x >= 0) return;
    this.bCanPao = false;
    this.showDialogue(randomOne(this.npcData.words) ?? '', SAYS);
  }

  /**
   * Walks at constant speed: 300 units at the default speed of 100 take 3 seconds. A new call
   * stops the walk under way, whose `arrived` is then not called.
   */
  goTo(x: number, y: number, arrived?: () => void, bIdle = true, bWalk = true): void {
    stopTweens(this);
    // The figure faces left by itself, so it is mirrored for a walk to the right.
    if (this.spine) this.spine.scaleX = x > this.x ? -FIGURE : FIGURE;
    if (bWalk) this.spine?.play('walk');
    tween(this as Node)
      .to(Math.hypot(x - this.x, y - this.y) / this.moveSpeed, { x, y })
      .call(() => {
        if (bIdle) this.spine?.play('idle');
        arrived?.();
      })
      .start();
  }

  /** `seconds`: 0 keeps the bubble until the next line. */
  showDialogue(text: string, seconds = 0): void {
    // Also stops the old bubble's timer, which would otherwise remove the new bubble too early.
    this.destoryDialogue();
    this.bubble = this.addChild(spoken(text || NOT_FOUND), 1).setPosition(0, SIZE.height + 24);
    this.bubble.scale = 0;
    tween(this.bubble).to(POP, { scale: 1 }, ease.backOut).start();
    if (seconds > 0) this.bubbleTimer = Timer.callLater(seconds, () => this.destoryDialogue(), this);
  }
  destoryDialogue(): void {
    this.bubbleTimer?.stop();
    this.bubbleTimer = null;
    this.bubble?.destroy();
    this.bubble = null;
  }
}
