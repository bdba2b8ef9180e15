import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { type Beat, type Motions, playlet, type Script } from '@/world/playlet/Playlet';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { brideOf, dressUp } from '../bride';
import { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import type prefab from './vLoveMarryTakePhotoDialog.prefab';

/** Scale of the couple, larger than in the hall. */
const LARGE = 1.4;
const STEP = 20;

/** The wedding photograph: the player moves closer to the bride until the photographer is content. */
export class vLoveMarryTakePhotoDialog extends playlet<typeof prefab, { loverId?: number }>() {
  override bFullScreen = false;
  finalLoverId = 0;
  nearCount = 0;

  protected override buildUi(): void {
    this.finalLoverId = this.context.loverId || game.mgrLove.getFinalLoverId();
    const bride = brideOf(this.finalLoverId);
    if (!bride) {
      this.closeDialog(true);
      return;
    }
    show(this.spriteGround, `game/wedding/studio${this.finalLoverId}`);
    // Only 雨烟 has an umbrella for two.
    this.nodeShared.active = this.finalLoverId === LOVER_NPC_ID.GuDaVuz;
    const role = this.castPlayer(this.nodeRole, LARGE);
    dressUp(role);
    role.play('qiuhun_idle01');
    this.cast(this.nodeLover, bride.dress, LARGE).play('idle');
    this.look(this.nodeLover, 'right');
    for (const front of [this.nodeFrame, this.nodeZhuChi, this.nodePaizhao]) front.zIndex = 3000;
    this.act(this.pose());
  }
  private *pose(): Script {
    const { nodeRole: he, nodeLover: she, nodeZhuChi: su } = this;
    yield this.order('好，二位站好啦');
    yield this.talk([he, '我好紧张....宝宝，怎么办'], [she, '别紧张别紧张，我手心也出汗了']);
    yield this.order('哈哈哈，二位可以放松一点？想想好笑的事！');
    yield this.order('来，男生来讲个笑话吧！');
    yield this.talk([he, '呃...有一天孩子问妈妈'], [he, '为什么蜡烛的火苗总是一跳一跳的？'], [he, '妈妈说，因为那是精神小火。']);
    this.say(su, '.........', 0, 0)(() => {});
    yield this.talk([he, '怎么感觉更紧张了'], [she, '没事没事，你很棒了']);
    yield this.order('咳咳，好吧，我要开始拍了');
    yield this.order('来，男生向女生靠近一点');
    this.ask();
  }
  private order(words: string): Beat {
    return this.say(this.nodeZhuChi, words, 0, 0);
  }
  private ask(): void {
    this.buttonNear.node.active = true;
    CustomTween.shake(this.buttonNear.node);
  }

  onTouchButtonNear(): void {
    if (!this.buttonNear.node.active) return;
    this.buttonNear.node.active = false;
    this.act(this.nearCount === 0 ? this.doNear1() : this.doNear2());
  }
  onTouchButtonTakePhoto(): void {}
  private closer(node: Node, by: number, motions: Motions): Beat {
    return this.go(node, { x: node.x + by }, 0.3, motions);
  }
  private *doNear1(): Script {
    this.nearCount = 1;
    yield this.closer(this.nodeRole, -STEP, ['qiuhun_walk', 'qiuhun_idle01']);
    yield this.order('女生也靠近男生一点');
    this.ask();
  }
  private *doNear2(): Script {
    this.nearCount = 2;
    yield this.closer(this.nodeLover, STEP, ['walk', 'idle']);
    for (const words of ['好的，完美的位置，我要开始啦！', '3！', '2！', '1！']) yield this.order(words);
    const { nodePaizhao } = this;
    Object.assign(nodePaizhao, { active: true, scale: 0.2 });
    tween(nodePaizhao).to(0.2, { scaleX: 1.8, scaleY: 1.8 }, ease.quadOut).start();
    this.order('咔嚓——！')(() => {});
    yield this.wait(0.5);
    this.closeDialog(true);
  }
}
