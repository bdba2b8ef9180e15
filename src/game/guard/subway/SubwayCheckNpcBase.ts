import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { at } from '@/world/stage/place';
import { Speaking } from '@/world/stage/Speaking';
import { TapMarker } from '@/world/stage/TapMarker';
import { game } from '@/zvframework/game';
import { SCALE } from '../GuardShift';
import { Passer } from '../Passer';
import type { vSubwayCheckDialog } from '../views/vSubwayCheckDialog';

/** The second answer: the guard searches the passenger. */
const CHECK = 2;

/** A person in the hall of the underground. */
export abstract class SubwayCheckNpcBase extends Passer<vSubwayCheckDialog> {
  bWithBag = false;
  bWarning = false;
  bBadGuy = false;
  bShowBad = false;
  bCanChat = false;
  /** Whether the person is talking, and can't be questioned again. */
  private bTalking = false;
  chatCount = 0;
  /** Whether the metal detector checks this person. */
  bCheckDoor = true;
  bChecked = false;
  /** Their speech bubble, in a layer in front of the metal detector and the scanner. */
  protected readonly speaking: Speaking;
  private title: TapMarker | null = null;

  constructor(
    npcId: string,
    panel: vSubwayCheckDialog,
    layer: Node,
    public spineId = npcId,
  ) {
    super(npcId, panel, layer);
    this.speaking = at(panel.nodeWords, 0, 0).addComponent(Speaking);
    this.wear(spineId, SCALE);
  }

  // ——— walking

  /** Walks along the points, then calls `arrived`. */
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
    if (this.isCanShowTitle()) this.showNpcTitle(() => this.isCanShowTitle() && this.ask());
    else this.hideNpcTitle();
    this.speakOver(this.title?.isShown ?? false);
    this.speaking.node.setPosition(this.x, this.y);
  }

  // ——— speech

  destoryDialogue(): void {
    this.speaking.hush();
  }
  /** Questions the person. `check` is called if the player chooses to search them. */
  protected question(storyId: number | undefined, check: () => void): void {
    this.panel.role.gesture('baoan_zulan', this);
    this.bTalking = true;
    game.GameProxy.playStory(storyId, '', [{ content: '没什么' }, { content: '检查一下' }], (option) => {
      this.bTalking = false;
      if (option === CHECK && this.isValid) check();
    });
  }
  protected tell(storyId: number | undefined, then: () => void): void {
    this.bTalking = true;
    game.GameProxy.playStory(storyId, '', null, () => {
      this.bTalking = false;
      if (this.isValid) then();
    });
  }

  // ——— sign above the head

  protected abstract ask(): void;
  isCanShowTitle(): boolean {
    return this.bCanChat && this.isNear && !this.bTalking;
  }
  showNpcTitle(onTap: () => unknown): void {
    this.title ??= new TapMarker(this.panel.nodeMarks, this.bShowBad ? '制服' : '盘问', onTap, { urgent: this.bShowBad });
    this.title.follow(this, true);
  }
  hideNpcTitle(): void {
    this.title?.follow(this, false);
  }
  /** Removes the sign, because the next one has another text. */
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
