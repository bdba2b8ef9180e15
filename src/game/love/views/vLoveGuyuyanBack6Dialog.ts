/*
 * Plays the reunion as one script without free walking. The strangers speak first, 雨烟 recognises
 * the player and he runs to her; then come the told story, a dark text and the ride home, which
 * opens above this scene.
 */
import { PATH_POINT_DB_ID } from '@/cfgIds';
import { GameController } from '@/world/control/GameController';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import type prefab from './vLoveGuyuyanBack6Dialog.prefab';

/** The player finds 雨烟 in a stranger's house. */
export class vLoveGuyuyanBack6Dialog extends playlet<typeof prefab>() {
  protected override readonly radius = 150;

  protected override buildUi(): void {
    const { nodeRole: he, nodeGuyuyan: she, nodeNpc1, nodeNpc2 } = this;
    this.nodeUmbrella.scale = 0.66;
    this.castPlayer(he).trySetAttachment('face', 'cry');
    this.look(he, 'right');
    this.cast(she, 'NPCGuDaVuz').play('sit');
    this.cast(nodeNpc1, 'Ferrywoman').play('idle');
    this.look(nodeNpc1, 'right');
    this.cast(nodeNpc2, 'YuyanSister').play('idle');
    this.act(this.meet());
  }
  onTouchButtonPao(): void {}
  private *meet(): Script {
    const { nodeRole: he, nodeGuyuyan: she, nodeNpc1, nodeNpc2 } = this;
    yield this.say(he, '雨烟！我来了！我找到你了！');
    this.look(nodeNpc1, 'left');
    yield this.talk([nodeNpc1, '你是...?'], [nodeNpc2, '难道是姐姐的男朋友？']);
    this.play(she, 'sit_wow');
    yield this.talk([she, '！！！\n我是在做梦吗？怎么可能会.....'], [he, '是我啊雨烟！我来接你回家了...']);
    // A run of 508 units to the right in 2 seconds. It is awaited, so her sad pose starts when he
    // has arrived.
    yield this.go(he, this.nodeTarget.position, 2, ['ty_run', 'ty_idle']);
    this.play(she, 'sit_sad');
    yield this.tell(19026130);
    yield this.narrate(29);
    // This scene stays below the next one, to hide the town.
    game.mgrDirector.openDialog('vLoveGuyuyanBack7Dialog', { fOnDialogClose: () => this.closeDialog(true) }, true);
    // Comes after the ride home has opened, so that the change in the town happens behind both
    // scenes. Without a `GameController` it is skipped.
    GameController.ins?.transmitToFunc(PATH_POINT_DB_ID.kNPCGuDaVuz);
  }
}
