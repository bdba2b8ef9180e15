import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { playlet, type Script } from '@/world/playlet/Playlet';
import type { PlayerState } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { drawTentRow } from '../tent';
import type prefab from './vLightEventAfterCataclysmDialog.prefab';

const [TO_THE_DOOR, LOOKS_BACK, SKIPS_AFTER] = [7, 3, 3];

/** A night in the camp: the player walks to the tent, then a line tells about the night and what it did to them. */
export class vLightEventAfterCataclysmDialog extends playlet<typeof prefab, { fOnFinished?: () => void }>() {
  private bSettled = false;

  protected override buildUi(): void {
    this.castPlayer(this.nodeRole);
    this.look(this.nodeRole, 'right');
    this.act(this.goToBed());
    this.act(this.offerToSkip());
  }
  private *goToBed(): Script {
    this.act(this.think());
    const { runAnimation, idleAnimation } = game.mgrPlayerState.getStateAnimationData();
    yield this.go(this.nodeRole, this.nodeDoor.position, TO_THE_DOOR, [runAnimation, idleAnimation]);
    this.settle();
  }
  private *think(): Script {
    yield this.wait(1);
    const thought = drawTentRow(0);
    if (thought) yield (done) => this.showDialogue(this.nodeRole, thought.value, 4.3, 0, 112, done);
  }
  private *offerToSkip(): Script {
    yield this.wait(SKIPS_AFTER);
    if (this.bSettled) return;
    const { node } = this.buttonSkip;
    Object.assign(node, { active: true, opacity: 0 });
    tween(node).to(0.5, { opacity: 255 }).start();
  }
  onTouchButtonSkip(): void {
    this.settle();
  }

  /** Ends the night once, whether the player walked to the tent or skipped the way. */
  private settle(): void {
    if (this.bSettled) return;
    this.bSettled = true;
    game.mgrPlayerState.sleep();
    this.buttonSkip.node.active = false;
    const { nodeSplash, labelSplashTip } = this;
    const night = drawTentRow(1);
    for (const [i, change] of game.mgrGameVip.rested(night?.stateChange ?? []).entries())
      game.mgrPlayerState.addStateByType((i + 1) as PlayerState, change);
    labelSplashTip.string = night?.value ?? '';
    Object.assign(nodeSplash, { active: true, opacity: 0 });
    tween(nodeSplash).to(0.5, { opacity: 255 }, ease.sineOut).start();
    this.act(this.sleep());
  }
  private *sleep(): Script {
    yield this.wait(LOOKS_BACK);
    this.context.fOnFinished?.();
    this.closeDialog(true);
  }
}
