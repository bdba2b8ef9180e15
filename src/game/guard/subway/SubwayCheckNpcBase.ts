import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { at } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { StageWalker } from '@/world/stage/StageWalker';
import { TapMarker } from '@/world/stage/TapMarker';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import type { vSubwayCheckDialog } from '../views/vSubwayCheckDialog';

/** Of the figure as it is drawn. */
export const HALL_SCALE = 0.44;
/** So near the guard has to be. */
const REACH = 100;
/** Where his words begin, without a sign over him and with one. */
const [HEAD, SIGN] = [118, 170] as const;
export const ST_MOVE = 11;
/** The second answer: he is searched. */
const CHECK = 2;

/** Somebody in the hall of the underground. */
export abstract class SubwayCheckNpcBase extends StageWalker {
  override moveSpeed = 50;
  bWithBag = false;
  bWarning = false;
  bBadGuy = false;
  bShowBad = false;
  bCanChat = false;
  chatCount = 0;
  /** The door takes notice of him. */
  bCheckDoor = true;
  bChecked = false;
  protected readonly FSM = new SFSM();
  /** His words hang before the door and the machine. */
  private readonly speaking: Speaking;
  private title: TapMarker | null = null;

  constructor(
    readonly npcId: string,
    protected readonly panel: vSubwayCheckDialog,
    layer: Node,
    public spineId = npcId,
  ) {
    super(npcId);
    this.setContentSize(72, 115).setAnchorPoint(0.5, 0);
    layer.addChild(this);
    this.speaking = at(panel.nodeWords, 0, 0).addComponent(Speaking);
    this.wear(spineId, HALL_SCALE);
  }

  // ——— his way

  /** What he looks like while he walks. */
  protected abstract moveAnim(): string;
  protected rgWalking(): void {
    this.FSM.rgState(
      ST_MOVE,
      () => {
        this.look(this.targetPos.x > this.x ? 1 : -1);
        this.play(this.moveAnim());
      },
      (dt) => this.goOn(dt),
      null,
    );
  }
  protected rgLeg(state: number, begin: () => void): void {
    this.FSM.rgState(state, begin, null, null);
  }
  protected goTo(target: Point, arrived: () => void): void {
    this.targetPos = target;
    this.targetFunc = arrived;
    if (this.FSM.curState === ST_MOVE) this.look(target.x > this.x ? 1 : -1);
    this.FSM.setNextState(ST_MOVE);
  }
  /** One point after the other, and what comes at the last. */
  protected goAlong([next, ...others]: readonly Point[], arrived: () => void): void {
    this.goTo(next!, others.length > 0 ? () => this.goAlong(others, arrived) : arrived);
  }
  protected leaveBy(bBag: boolean): readonly Point[] {
    return [this.panel.getLeavePos(bBag), this.panel.getLeavePosB(bBag)];
  }

  tryUpate(dt: number): void {
    this.FSM.update(dt);
    if (!this.isValid) return;
    this.sortIn();
    if (this.isCanShowTitle()) this.showNpcTitle(() => this.ask());
    else this.hideNpcTitle();
    // His words give way to the sign.
    this.speaking.head = this.title?.isShown ? SIGN : HEAD;
    this.speaking.node.setPosition(this.x, this.y);
  }

  // ——— words

  /** For so many seconds; with 0 until he says something else. */
  showDialogue(words: string, seconds = 0): void {
    this.speaking.say(words || '没有找到对话!', seconds);
  }
  destoryDialogue(): void {
    this.speaking.hush();
  }
  /** A question, and whether his things are looked at as well. */
  protected question(storyId: number | undefined, check: () => void): void {
    this.panel.role.gesture('baoan_zulan', this);
    game.GameProxy.playStory(storyId, '', [{ content: '没什么' }, { content: '检查一下' }], (option) => {
      if (option === CHECK && this.isValid) check();
    });
  }
  protected tell(storyId: number | undefined, then: () => void): void {
    game.GameProxy.playStory(storyId, '', null, () => this.isValid && then());
  }

  // ——— the sign over him

  protected abstract ask(): void;
  isCanShowTitle(): boolean {
    return this.bCanChat && this.getDistance() <= REACH;
  }
  getDistance(): number {
    const { x, y } = this.panel.getRole();
    return Math.hypot(x - this.x, y - this.y);
  }
  showNpcTitle(onTap: () => void): void {
    this.title ??= new TapMarker(this.panel.nodeMarks, this.bShowBad ? '制服' : '盘问', onTap, { urgent: this.bShowBad });
    this.title.follow(this, true);
  }
  hideNpcTitle(): void {
    this.title?.follow(this, false);
  }
  /** Says another thing from now on. */
  protected changeTitle(): void {
    this.title?.remove();
    this.title = null;
  }

  override destroy(): void {
    if (!this.isValid) return;
    this.changeTitle();
    this.speaking.node.destroy();
    this.panel.removeNpc(this.npcId);
    super.destroy();
  }
}
