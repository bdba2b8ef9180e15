import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { type Tween, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import type { v2024YearWuTai } from '../views/v2024YearWuTai';
import { WINGS } from './boards';
import type { Pao } from './Pao';
import type { Behavior } from './Show';

/** Distance from the feet to the middle of the speech bubble. */
const PAO = { x: 90, y: 290 } as const;
/** Limits of the speech bubble: the curtain at the side, and the beam above. */
const [CURTAIN, ROOF] = [520, 430];
/** Place on the stage. After a walk, performers to the right of it look to the left, and the others to the right. */
const MIDDLE = 25;

/** A performer on the stage. All movements run on the time of the show and pause with it. */
export class year2024Performer extends Node {
  /** Stage units per second. */
  readonly moveSpeed = 100;
  executingBehavior: Behavior | null = null;
  private readonly skeletonNode: Spine | null;
  private readonly pao: Pao;
  private readonly paoHeight: number;
  private paoLeft = 0;
  private afterPao: (() => void) | null = null;
  private way: Tween<Node> | null = null;

  constructor(
    readonly spineId: string,
    readonly performerId: number,
    stage: v2024YearWuTai,
    parent: Node,
    start: Readonly<Point>,
  ) {
    super(`performer${performerId}`);
    this.setContentSize(72, 115).setAnchorPoint(0.5, 0).setPosition(start.x, start.y);
    this.skeletonNode = game.mgrPool.get('spine', spineId) as Spine | null;
    this.skeletonNode?.waitLoadingFinished(() => {
      if (!this.isValid || !parent.isValid) return;
      this.addChild(this.skeletonNode!);
      if (!this.skeletonNode!.getCurAnimation()) this.skeletonNode!.play('idle');
      parent.addChild(this);
    });
    this.paoHeight = cfg.get_year2024_gala_performers_db(performerId)?.paoHeight ?? PAO.y;
    this.pao = this.addChild(stage.getBubble(), 1);
    this.pao.active = false;
  }
  protected override onDestroy(): void {
    if (this.skeletonNode?.isValid) game.mgrPool.put(this.skeletonNode);
  }

  setAnimation(name: string, bLoop = true): void {
    if (this.skeletonNode && this.skeletonNode.getCurAnimation() !== name) this.skeletonNode.play(name, bLoop);
  }
  tryUpate(dt: number): void {
    this.way?.advance(dt);
    this.paoLeft -= dt;
    this.pao.active = this.paoLeft > 0;
    if (this.paoLeft <= 0) this.endPao();
    this.zIndex = Math.round(-this.y);
    if (this.skeletonNode) this.skeletonNode.active = Math.abs(this.x) < WINGS;
  }

  /** Starts a command. Returns whether the performer knows it. */
  startBehavior(behavior: Behavior): boolean {
    const { cmdName, cmdContent } = behavior.behaviorData;
    const [first = '', second = '', third = '', fourth = ''] = cmdContent;
    const done = (): void => {
      behavior.executed = true;
    };
    const deeds: Partial<Record<typeof cmdName, () => void>> = {
      设置位置: () => {
        this.way = null;
        const at = this.stagePos(first);
        if (at) this.setPosition(at.x, at.y);
        done();
      },
      移动位置: () => {
        const at = this.stagePos(first);
        if (at) this.goTo(at.x, at.y, Number.parseInt(fourth, 10), second, third, done);
        else done();
      },
      播放气泡: () => {
        this.playBubble(first, Number.parseInt(second, 10) || undefined);
        done();
      },
      播放动作: () => {
        this.setAnimation(first, second !== 'FALSE');
        done();
      },
      选项回复: () => {
        this.reply(first, second.split(','), Number.parseInt(third, 10) || undefined);
        done();
      },
    };
    const deed = deeds[cmdName];
    if (!deed) return false;
    this.executingBehavior = behavior;
    deed();
    return true;
  }
  private stagePos(name: string): Readonly<Point> | undefined {
    return game.mgrNewYear2024.nodeWuTai?.getPos(name);
  }

  /** Says the reply to the player's answer and gives its reward. Without an answer it says the first reply and gives nothing. */
  private reply(askedId: string, replyIds: readonly string[], seconds?: number): void {
    const { mgrNewYear2024: feast, mgrBag, mgrTip } = game;
    const index = feast.getHudongReplyIdx(askedId);
    const option = cfg.get_year2024_gala_hudong_option_db(Number.parseInt(replyIds[index] ?? '', 10) || replyIds[0]!);
    if (!option) {
      console.error(`there is no reply ${replyIds.join()} to the behaviour ${askedId}`);
      return;
    }
    this.playBubble(option.optionTitle, seconds);
    if (index < 0 || !feast.mayGive(this.executingBehavior!.behaviorData.id)) return;
    for (const [itemId, amount] of option.rewards) mgrBag.addItemAmount(itemId, amount, '');
    // The reward is shown after the words.
    this.afterPao = () => mgrTip.addGotItemsTip(option.rewards.map(([itemId, amount]) => ({ itemId, amount })));
  }

  private endPao(): void {
    const { afterPao } = this;
    this.afterPao = null;
    afterPao?.();
  }
  playBubble(text: string, seconds = 2): void {
    this.endPao();
    this.pao.say(text);
    this.pao.hang(PAO.x, Math.min(this.y + this.paoHeight, ROOF - this.y), CURTAIN - this.x);
    this.paoLeft = seconds;
    this.pao.active = true;
  }

  goTo(x: number, y: number, speed: number, walkAnim: string, endAnim: string, done: () => void): void {
    const { skeletonNode: figure } = this;
    const look = (side: 1 | -1): void => {
      if (figure) figure.scaleX = side;
    };
    look(x > this.x ? -1 : 1);
    this.setAnimation(walkAnim);
    this.way = tween<Node>(this)
      .to(Math.hypot(x - this.x, y - this.y) / (speed || this.moveSpeed), { x, y })
      .call(() => {
        this.way = null;
        look(this.x > MIDDLE ? 1 : -1);
        this.setAnimation(endAnim);
        done();
      });
  }
}
