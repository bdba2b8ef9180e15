import { type Beat, playlet, type Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import type prefab from './vLoveQiyueBack3Dialog.prefab';

const LOST = ['看花眼了。……再来。看碗，别看风景。', '铜钉三颗，第二颗是歪的。别的都不算。'] as const;

/** The player looks for 七月 in a strange town, among a photographer's pictures of shop windows. */
export class vLoveQiyueBack3Dialog extends playlet<typeof prefab>() {
  private bFound = false;

  protected override buildUi(): void {
    const { nodeRole: he, nodeQiyue: she, nodeSeller } = this;
    this.castPlayer(he).trySetAttachment('face', 'sad');
    this.look(he, 'right');
    this.cast(nodeSeller, 'Photographer').play('idle');
    this.cast(she, 'NPCqiaoqiyue').play('idle');
    she.active = false;
    this.act(this.search());
  }
  private *search(): Script {
    const { nodeRole: he, nodeSeller } = this;
    yield this.go(he, { x: -220 }, 2.6, ['ty_walk', 'ty_idle']);
    yield this.talk(
      [he, '您见过一个红围巾的姑娘吗？她补碗。'],
      [nodeSeller, '补碗的？我拍过七个橱窗，都有碗。'],
      [nodeSeller, '她在哪一个后面，你自己认。'],
    );
    for (let tries = 0; !this.bFound; tries++) {
      if (tries) yield this.say(he, LOST[Math.min(tries, LOST.length) - 1]!);
      yield this.lookThrough();
    }
    yield* this.meet();
  }
  /** Opens the search in the seven photographs, and notes its result. */
  private lookThrough(): Beat {
    return (done) => {
      const end = (bFound: boolean) => () => {
        if (!this.isValid) return;
        this.bFound = bFound;
        done();
      };
      game.mgrDirector.openDialog('vLoveQiyueBack3PlayDialog', { fOnClick: end(true), fOnLost: end(false) }, true);
    };
  }
  private *meet(): Script {
    const { nodeRole: he, nodeQiyue: she } = this;
    she.opacity = 0;
    yield this.fade(she, 255, 0.6);
    yield this.say(she, '关门了。今天不收旧货。');
    yield this.go(he, { x: 250 }, 3, ['ty_run', 'ty_idle']);
    yield this.talk([he, '这件也不收？'], [she, '……男，二十，鞋底磨穿了。'], [she, '真的。']);
    this.play(she, 'cry');
    yield this.talk([he, '第二颗钉子，是歪的。'], [she, '看得出来的人，全世界，一位。'], [he, '七月，回家。']);
    this.follow('vLoveQiyueBack5Dialog');
  }
}
