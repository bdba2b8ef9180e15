/*
 * Plays a short scene without any choice: the player walks in, reads the signposts, looks both
 * ways and leads on to the forks by himself.
 */
import { playlet, type Script } from '@/world/playlet/Playlet';
import type prefab from './vLoveGuyuyanBack3Dialog.prefab';

/** The player finds the road washed away, and the signposts misleading. */
export class vLoveGuyuyanBack3Dialog extends playlet<typeof prefab>() {
  protected override buildUi(): void {
    this.castPlayer(this.nodeRole).trySetAttachment('face', 'sad');
    this.look(this.nodeRole, 'right');
    this.act(this.lookRound());
  }
  private *lookRound(): Script {
    const { nodeRole: he } = this;
    // From x -560 to -120 in 3.4 seconds, which is a slow walk of about 130 units a second.
    yield this.go(he, { x: -120 }, 3.4, ['ty_walk', 'ty_idle']);
    yield this.talk([he, '路到这儿就断了。'], [he, '牌子上写着：这边。……三块都写着这边。']);
    this.look(he, 'left');
    yield this.wait(0.6);
    this.look(he, 'right');
    yield this.talk([he, '不看牌子。认花。'], [he, '一根茎，三滴雨。雨烟，我来还伞了。']);
    this.leadOn(42, 'vLoveGuyuyanBack4Dialog');
  }
}
