/*
 * Makes the heroine the one who walks, and opens the way out only after a story. The door starts
 * out inactive; the story told at `nodeRole` removes that figure and activates the door, whose
 * button then enters the next view.
 */
import type { Motions, Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import { Dream, FLOOR } from './dream';

/** A dream scene in which the player leads the heroine, and meets their own figure. */
export abstract class OtherSide extends Dream {
  protected abstract readonly storyId: number;
  protected abstract readonly leads: readonly [blackId: number, view: ViewName];
  protected abstract readonly event: 'MSG_FINISH_GUYUYAN_MEMORY' | 'MSG_FINISH_QIYUE_MEMORY';

  protected override buildUi(): void {
    super.buildUi();
    const { nodeDoor, nodeRole } = this;
    const she = this[this.her];
    nodeDoor.active = false;
    this.look(she, 'right');
    this.letWalk(she, FLOOR);
    this.nearButtons = [
      { button: this.buttonPao.node, target: nodeDoor, when: () => nodeDoor.active },
      { button: this.buttonPaoRole.node, target: nodeRole, when: () => nodeRole.active },
    ];
    this.say(she, '......')(() => {});
  }
  protected override motions(): Motions {
    return ['walk', 'idle'];
  }
  onTouchButtonPaoRole(): void {
    this.answer(this.clickPaoRole());
  }
  private *clickPaoRole(): Script {
    yield this.tell(this.storyId);
    this.nodeRole.active = false;
    this.nodeDoor.active = true;
  }
  onTouchButtonPao(): void {
    this.clickPao();
  }
  private clickPao(): void {
    const { fOnFinished } = this.context;
    const [blackId, view] = this.leads;
    this.enter(blackId, view, {
      fOnDialogClose: () => {
        // The scene's own callback is optional, but the task progress is reported in either case,
        // and not before the dialog closes.
        fOnFinished?.();
        game.mgrTask.commitData(this.event, 1);
      },
    });
  }
}
