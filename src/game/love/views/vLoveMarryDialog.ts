/*
 * Leads the player through the wedding as a chain of stages. `curMarryStage` decides which sign
 * may appear; its touch runs the station's script inside `stop`, and the script sets the next
 * stage. The counter also sets `bChangeCloth`, which changes the bride's figure and the player's
 * motions. Meanwhile `updateAnimation` lets the bride trail the player, until the stage 'over'
 * leaves both to `embrace`. Keepsakes are shown along the way, but they reach the bag in that last
 * scene.
 */
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { type Beat, playlet, type Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import { beam, brideOf, dressUp, everyday, SUIT } from '../bride';
import type prefab from './vLoveMarryDialog.prefab';

/**
 * The keys are the stages in their order, and `MarryStage` is derived from them, so a new stage
 * needs a text here.
 */
const tasks = {
  formality: '取号办理手续',
  go_wait: '前往等候区了解知识',
  apply_marriage_certificate: '前往柜台办理结婚证',
  take_photo: '去右侧房间拍照片',
  obtain_marriage: '回到柜台领证',
  mark: '移动到婚姻登记处',
  over: '',
} as const;
type MarryStage = keyof typeof tasks;

const HER_SPEED = 100;
/**
 * How far beside the player the bride wants to stand.
 */
const ASIDE = 50;
/**
 * She starts walking beyond this distance. It is larger than `ASIDE`, so small steps of the player
 * don't set her off.
 */
const FAR = 110;
/**
 * The distance between the two in the embrace.
 */
const ARM = 80;

/**
 * The wedding at the registry office: a number, the sofa, the counter, the photograph, the counter again, and the last embrace. The bride follows the
 * player.
 */
export class vLoveMarryDialog extends playlet<typeof prefab, { loverId?: number }>() {
  finalLoverId = 0;
  curMarryStage: MarryStage = 'formality';
  /** Whether bride and groom wear their wedding clothes, as they do from the counter on. */
  bChangeCloth = false;
  /** Whether the bride is walking after the player. */
  bInFollow = false;

  protected override buildUi(): void {
    // `||` and not `??`, so an id of 0 also falls back to the stored lover.
    this.finalLoverId = this.context.loverId || game.mgrLove.getFinalLoverId();
    // Without bride data there is no wedding. The getter `bride` relies on this check.
    if (!brideOf(this.finalLoverId)) {
      this.closeDialog(true);
      return;
    }
    beam(this.castPlayer(this.nodeRole));
    // Loads the groom's suit in advance, on a figure too small to be seen.
    this.castPlayer(this.nodeNumbers, 0.01).trySetSkin(SUIT);
    this.look(this.nodeRole, 'right');
    this.refreshLover();
    this.look(this.nodeLover, 'right');
    this.cast(this.nodeOldHe, 'NPCRecycle').play('sit');
    this.cast(this.nodeOldShe, 'NPCRecycleWife').play('sit');
    this.look(this.nodeOldHe, 'right');
    this.letWalk(this.nodeRole, { left: -890, right: 860, top: -50, bottom: -170 });
    // Ties a sign to its stage. `when` reads the stage at each call, so a sign goes as soon as the
    // script moves on; this also tells the two signs at the counter apart.
    const at = (stage: MarryStage, button: Node, target: Node) => ({ button, target, when: () => this.curMarryStage === stage });
    this.nearButtons = [
      at('formality', this.buttonPao.node, this.nodeNumbers),
      at('go_wait', this.buttonPao2.node, this.nodeShaFa),
      at('apply_marriage_certificate', this.buttonPao3.node, this.nodeCounter),
      at('take_photo', this.buttonPao4.node, this.nodePhotoRoom),
      at('obtain_marriage', this.buttonPao5.node, this.nodeCounter),
      at('mark', this.buttonPao6.node, this.nodeMark),
    ];
    this.act(this.arrive());
  }
  private get bride() {
    return brideOf(this.finalLoverId)!;
  }
  private *arrive(): Script {
    const { nodeRole: he, nodeLover: she } = this;
    yield this.talk([he, '好激动！我就要成为合法夫妻了'], [she, '我也是！终于到这一天了'], [he, '那我们先去取票吧']);
    this.setMarryStage('formality');
    this.setFree(true);
  }
  setMarryStage(stage: MarryStage): void {
    this.curMarryStage = stage;
    this.updateTaskTip();
  }
  private updateTaskTip(): void {
    const task = tasks[this.curMarryStage];
    // A stage without a text leaves the former task on display.
    if (task) this.labelTaskDesc.string = task;
  }
  /**
   * Picks the figure by `bChangeCloth`, so the flag must be set before the call.
   */
  private refreshLover(): void {
    this.cast(this.nodeLover, this.bChangeCloth ? this.bride.dress : everyday(this.finalLoverId)).play('idle');
  }

  protected override motions(): readonly [string, string] {
    return this.bChangeCloth ? ['qiuhun_walk', 'qiuhun_idle01'] : ['ty_walk', 'ty_idle'];
  }
  protected override updateAnimation(dt: number): void {
    // In the stage 'over' the bride is moved by `embrace`, and following the player here would
    // pull her away from that path.
    if (!this.walker || this.curMarryStage === 'over') return;
    super.updateAnimation(dt);
    this.sortIn(this.nodeLover);
    this.tryFollowRole(dt);
  }
  private tryFollowRole(dt: number): void {
    const { nodeRole: he, nodeLover: she } = this;
    // Her goal is 50 units from him, on the side given by the sign of his `scaleX`, so it changes
    // sides when he turns.
    const target = { x: he.x + (he.scaleX > 0 ? ASIDE : -ASIDE), y: he.y };
    const [dx, dy] = [target.x - she.x, target.y - she.y];
    const distance = Math.hypot(dx, dy);
    // Once set, this stays true below 110 too, until she has arrived. With her goal at x 50 and
    // herself at -70, the distance of 120 sets her off.
    this.bInFollow ||= distance > FAR;
    if (!this.bInFollow) return;
    this.look(she, dx > 0 ? 'right' : 'left');
    const step = HER_SPEED * dt;
    // A whole step is taken only if it doesn't pass the goal. At 100 units a second and a frame of
    // 0.1 seconds, she moves 10 units along the line and stops when fewer than 10 are left.
    if (distance >= step) {
      she.setPosition(she.x + (dx * step) / distance, she.y + (dy * step) / distance);
      this.play(she, 'walk');
    } else {
      this.play(she, 'idle');
      this.bInFollow = false;
    }
  }

  // ——— stations of the wedding day

  /** Plays a station. The player can't walk until it is over. */
  private *stop(script: Script): Script {
    this.setFree(false);
    this.onMsgDreamRoleMoveEnd();
    yield* script;
    // `embrace` closes the page, so there may be nobody left to set free.
    if (this.isValid) this.setFree(true);
  }
  onTouchButtonPao(): void {
    this.answer(this.stop(this.drawNumber()));
  }
  onTouchButtonPao2(): void {
    this.answer(this.stop(this.learn()));
  }
  onTouchButtonPao3(): void {
    this.answer(this.stop(this.apply()));
  }
  onTouchButtonPao4(): void {
    this.answer(this.stop(this.haveThePhotoTaken()));
  }
  onTouchButtonPao5(): void {
    this.answer(this.stop(this.receive()));
  }
  onTouchButtonPao6(): void {
    this.answer(this.stop(this.embrace()));
  }

  private *drawNumber(): Script {
    yield this.talk([this.nodeRole, '三十八号。前面还有三十七对。'], [this.nodeLover, this.bride.waits]);
    this.setMarryStage('go_wait');
  }
  private *learn(): Script {
    const { nodeOldHe: he, nodeOldShe: she } = this;
    yield this.talk(
      [she, '结婚啊，就是有人跟你抢被子。'],
      [he, '是有人给你盖被子。'],
      [she, '那是抢完了才盖的！'],
      [this.nodeRole, '记住了。先抢，后盖。'],
    );
    this.setMarryStage('apply_marriage_certificate');
  }
  private *apply(): Script {
    const { nodeRole: he, nodeLover: she } = this;
    yield this.tell(this.bride.counter);
    this.setMarryStage('take_photo');
    // Set before `refreshLover`, which reads it; `motions` switches to the wedding walk from here
    // on.
    this.bChangeCloth = true;
    dressUp(this.skeleton);
    this.refreshLover();
    yield this.talk([he, '要拍登记照了，好紧张！'], [she, '我要先看看我的妆....'], [he, '你最完美了宝贝，我们走吧~']);
    yield this.chooseDress();
    // Waits for the choice above, so the dress type has been stored before the reward is asked
    // for.
    game.mgrGame.receieveWeddingDressReward();
  }
  /** Lets the player choose the clothes for the feast outside. */
  private chooseDress(): Beat {
    const { mgrGame, mgrTip } = game;
    // Both answers are dresses, and either one stores its type, 1 or 2, before the script goes on.
    return (done) => {
      const take = (type: 1 | 2) => () => {
        mgrGame.setWeddingDressType(type);
        done();
      };
      mgrTip.alertPrompt2('门口摆了席', '架子上还有两套，两套都合身。出去的时候穿哪一套？', '嫁衣', '婚纱', take(1), take(2));
    };
  }
  private *haveThePhotoTaken(): Script {
    yield this.open('vLoveMarryTakePhotoDialog', { loverId: this.finalLoverId });
    yield this.showPrint();
    // A notice only. `embrace` adds the photograph to the bag.
    game.mgrTip.addGotItemTip(this.bride.keepsakes[0], 1);
    this.setMarryStage('obtain_marriage');
  }
  private *receive(): Script {
    const { nodeRole: he, nodeLover: she } = this;
    yield this.tell(this.bride.certificate);
    this.setMarryStage('mark');
    yield this.showKeepsake(this.bride.keepsakes[1]);
    yield this.talk(
      [he, '我们终于是合法夫妻了！'],
      [she, '呜呜呜呜我终于和你领证了'],
      [she, '宝宝你看那里是什么？'],
      [he, '感觉好有仪式感！'],
      [she, '我们去看看吧！'],
    );
  }
  private *embrace(): Script {
    const { nodeRole: he, nodeLover: she, nodeXing, rigibody } = this;
    const [photo, certificate, hers] = this.bride.keepsakes;
    // Comes first, because it stops the bride from following while the script moves her.
    this.setMarryStage('over');
    // `updateAnimation` no longer runs the walk, so any speed left over has to be cleared here.
    rigibody!.linearVelocity = { x: 0, y: 0 };
    this.play(he, this.motions()[1]);
    yield this.say(he, '快来宝贝，让我好好抱抱你，看看是不是真实的');
    const to = { x: he.x - ARM, y: he.y };
    this.look(she, she.x > to.x ? 'left' : 'right');
    // The time follows from the way, so she keeps her usual speed: from 50 units right of him to
    // 80 left is 130 units, or 1.3 seconds.
    yield this.go(she, to, Math.abs(she.x - to.x) / HER_SPEED, ['walk', 'idle']);
    this.look(she, 'right');
    this.look(he, 'left');
    yield this.talk([he, 'n(*≧▽≦*)n'], [she, '⁄(⁄ ⁄•⁄ω⁄•⁄ ⁄)⁄']);
    for (const one of [he, she]) this.play(one, 'jiehun_idle');
    this.give(photo);
    this.give(certificate);
    yield this.wait(3);
    // Halfway between the two, and in front of them through the higher `zIndex`.
    nodeXing.setPosition(he.x - ARM / 2, he.y + 50);
    Object.assign(nodeXing, { active: true, scale: 0, zIndex: he.zIndex + 400 });
    tween(nodeXing).to(0.5, { scaleX: 1, scaleY: 1 }, ease.backOut).by(2.5, { angle: 40, y: 60 }).start();
    // As long as the star's tween, 0.5 + 2.5 seconds.
    yield this.wait(3);
    // From here on the two are married, even if the page is closed while the keepsake is shown.
    this.give(hers);
    game.mgrTask.commitData('MSG_FINISH_MARRY_REGISTER', 1);
    yield this.showKeepsake(hers);
    this.closeDialog(true);
  }

  /** Shows the printed photograph. */
  private showPrint(): Beat {
    const { nodePrint, spritePrint, finalLoverId } = this;
    show(spritePrint, `game/wedding/print${finalLoverId}`);
    Object.assign(nodePrint, { active: true, scale: 0.1, angle: -30 });
    // Grows and turns upright in 0.4 seconds, stays for 2.4 and is hidden before the script goes
    // on.
    return (done) =>
      void tween(nodePrint).to(0.4, { scaleX: 1.15, scaleY: 1.15, angle: 0 }, ease.backOut).delay(2.4).set({ active: false }).call(done).start();
  }
  /** Shows a keepsake. The player gets it only at the end. */
  private showKeepsake(itemId: number): Beat {
    // The script continues when the notice is closed, but not if this page has been closed in the
    // meantime.
    return (done) => game.mgrTip.addGotItemTip(itemId, 1, null, { fOnDialogClose: () => this.isValid && done() });
  }
  private give(itemId: number): void {
    // Counts the warehouse too, so playing the scene again doesn't add a second copy.
    if (game.mgrBag.getItemAmountIncludeWarehouse(itemId) === 0) game.mgrBag.addItemAmount(itemId, 1, '');
  }
}
