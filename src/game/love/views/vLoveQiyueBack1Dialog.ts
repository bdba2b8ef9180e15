import { playlet, type Script } from '@/world/playlet/Playlet';
import type prefab from './vLoveQiyueBack1Dialog.prefab';

/** The player asks 七月's father where she is. */
export class vLoveQiyueBack1Dialog extends playlet<typeof prefab>() {
  protected override readonly radius = 150;

  protected override buildUi(): void {
    this.castPlayer(this.nodeRole).trySetAttachment('face', 'sad');
    this.look(this.nodeRole, 'right');
    this.cast(this.nodeFa, 'QiyueFather').play('sit');
    this.letWalk(this.nodeRole, { left: -690, right: 690, top: -70, bottom: -190 });
    this.nearButtons = [{ button: this.buttonPao.node }];
    this.act(this.arrive());
  }
  private *arrive(): Script {
    yield this.talk([this.nodeRole, '这就是...七月的爸爸...'], [this.nodeRole, '拜托了....我得知道七月的下落']);
    this.setFree(true);
  }
  onTouchButtonPao(): void {
    this.answer(this.ask());
  }
  private *ask(): Script {
    yield this.tell(19026310);
    yield this.narrate(31);
    this.follow('vLoveQiyueBack2Dialog');
  }
}
