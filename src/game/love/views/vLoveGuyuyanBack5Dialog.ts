/*
 * Lets the player hear a voice and walk to the door. `listen` speaks for him first and then for
 * the house; the sign near the door leads on to the room inside.
 */
import { playlet, type Script } from '@/world/playlet/Playlet';
import type prefab from './vLoveGuyuyanBack5Dialog.prefab';

const FRONT_Z = 3000;

/** The player finds a house with a light, and hears a voice. */
export class vLoveGuyuyanBack5Dialog extends playlet<typeof prefab>() {
  protected override readonly radius = 150;

  protected override buildUi(): void {
    this.castPlayer(this.nodeRole).trySetAttachment('face', 'sad');
    this.look(this.nodeRole, 'right');
    // Keeps the voice's speech bubble in front of the figures.
    this.nodeHouse.zIndex = FRONT_Z;
    this.letWalk(this.nodeRole, { left: -690, right: 690, top: -88, bottom: -180 });
    this.nearButtons = [{ button: this.buttonPao2.node, target: this.nodeDoor }];
    this.act(this.listen());
  }
  private *listen(): Script {
    yield this.say(this.nodeRole, '雨烟！会是你吗？我能感觉的到....');
    // Comes before the voice, so the player can already walk to the door while it speaks.
    this.setFree(true);
    yield this.say(this.nodeHouse, '姐姐你好点了吗？你先喝点水....');
  }
  onTouchButtonPao2(): void {
    this.leadOn(28, 'vLoveGuyuyanBack6Dialog');
  }
}
