/*
 * Lets the player walk through a dream toward a door and makes the heroine leave once he is close
 * to her. The update of every frame measures the distance; the first time it is short enough, a
 * flag is set that starts her exit script and also switches his motion and speed to running. The
 * button near the door is separate from that script and opens the next view.
 */
import type { Motions, Script } from '@/world/playlet/Playlet';
import { Tools } from '@/zvframework/Tools';
import type { ViewName } from '@/zvframework/view/view';
import { Dream, FLOOR } from './dream';

const [STROLL, HURRY] = [120, 130] as const;
/** Distance at which the heroine begins to leave. */
const LEAVE_DISTANCE = 200;
const RISE = 90;

/** A dream scene in which the heroine leaves through the door as soon as the player comes near. */
export abstract class Following extends Dream {
  protected abstract readonly calls: readonly [sees: string, leaves: string, gone: string];
  protected abstract readonly leads: readonly [blackId: number, view: ViewName];
  bTriggered = false;

  protected override buildUi(): void {
    super.buildUi();
    const { nodeRole: he } = this;
    this.look(he, 'right');
    this.letWalk(he, FLOOR);
    this.nearButtons = [{ button: this.buttonPao.node, target: this.nodeDoor }];
    this.say(he, this.calls[0])(() => {});
  }
  protected override motions(): Motions {
    return [this.bTriggered ? 'ty_run' : 'ty_walk', 'ty_idle'];
  }
  protected override updateAnimation(dt: number): void {
    super.updateAnimation(dt);
    const she = this[this.her];
    this.sortIn(she);
    if (Math.abs(she.x - this.nodeRole.x) < LEAVE_DISTANCE) this.triggerGuyuyanAnim();
  }
  private triggerGuyuyanAnim(): void {
    // The distance stays short for many frames, so without this check a new exit script would
    // start in each of them.
    if (this.bTriggered) return;
    this.bTriggered = true;
    this.moveSpeed = HURRY;
    this.act(this.leave());
  }
  private *leave(): Script {
    const { nodeRole: he, nodeDoor, nodeEff } = this;
    const she = this[this.her];
    this.look(she, 'right');
    this.say(he, this.calls[1])(() => {});
    // Time is distance over speed: 360 units at 120 a second take 3 seconds.
    yield this.go(she, nodeDoor.position, Tools.calcNodeDistance(she, nodeDoor) / STROLL, ['walk', 'idle']);
    this.look(she, 'left');
    this.say(he, this.calls[2])(() => {});
    yield this.wait(0.5);
    nodeEff.active = true;
    // The rise and the fade of the effect aren't yielded, so they run side by side with her own
    // fade.
    this.go(nodeEff, { y: nodeEff.y + RISE }, 2)(() => {});
    this.fade(nodeEff, 0, 2)(() => {});
    yield this.fade(she, 0, 0.3);
  }
  onTouchButtonPao(): void {
    this.clickPao();
  }
  private clickPao(): void {
    const [blackId, view] = this.leads;
    this.enter(blackId, view, { fOnFinished: this.context.fOnFinished });
  }
}
