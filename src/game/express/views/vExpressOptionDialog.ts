/*
 * Runs short talks at the counter on one pattern: a line is typed out, then the buttons appear,
 * and a press hides them and leads to another line, another dialog or the end. For a person,
 * `talk` picks the pair of opening and answer handler by `typeId`; for the chief, the words and
 * the branches come from the config row of the level. `countOperate` holds the step in both cases,
 * but it moves on before the chief's handler and after the handler of the others. The result goes
 * back through the callbacks in the context.
 */
import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { TypedLine } from '@/kit/TypedLine';
import { icon } from '@/kit/words';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import { sign } from '../floor/parts';
import { ExpressNpcType } from '../kinds';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import type { ExpressNpcRow, ExpressTitleRow } from '../rows';
import type prefab from './vExpressOptionDialog.prefab';

/** Seconds that the player gets to read a line before the next thing happens. */
const READ_TIME = 0.5;
/**
 * Size of the figure; `show` uses it negated for the width, which mirrors the figure.
 */
const PORTRAIT = 1.1;
const CHIEF = 25;

interface OptionContext {
  /**
   * Needed for every talk except the chief's; without it the dialog falls back to the chief.
   */
  npc?: ExpressNpcBase;
  fOnClickRight?: () => void;
  fOnClickWrong?: () => void;
  /** The offer for the waste paper: 元 for a jin, number of jin, and the sum. */
  price?: number;
  count?: number;
  all?: string;
  /** `bJobLose`: the employee is bored, and not badly paid. `fOnFire`: called if they leave. */
  bJobLose?: boolean;
  fOnFire?: () => void;
  /** A talk with 冯站长, on reaching the level `lv`. */
  bBoss?: boolean;
  lv?: number;
}
type Answer = 1 | 2;

/** A short talk at the counter: a line, and at most two answers to it. */
export class vExpressOptionDialog extends dialog<typeof prefab, OptionContext>() {
  /**
   * Step of the talk, from 1. It picks the numbered config fields of the chief and tells the two
   * questions about a missing parcel apart.
   */
  countOperate = 1;
  /**
   * Index of the chief's next line within the current step; it goes back to 0 when a new step
   * starts.
   */
  bossLabelIdx = 0;
  npcData!: ExpressNpcRow;
  private line: TypedLine | null = null;
  private spine!: Spine;

  constructor(context: ConstructorParameters<ReturnType<typeof dialog>>[0] = {}) {
    // Writes the flag into the caller's own object and overrides a value given there.
    super(Object.assign(context, { bImmediately: true }));
  }
  override getShadowOpacity(): number {
    return 100;
  }

  override onResourceLoaded(): void {
    const { npc, bBoss } = this.context;
    // The buttons stay hidden until the first line calls back, so nothing can be answered too
    // early.
    this.hideBtns();
    if (bBoss || !npc) {
      this.show(SPINE_DB_ID.knpc_42, 'idle', cfg.get_plot_npc_db(CHIEF)?.name ?? '');
      this.doBossLabels();
      return;
    }
    this.npcData = cfg.get_express_npc_db(npc.npcId)!;
    this.show(this.npcData.spineId, this.npcData.idleAnim, this.npcData.name);
    this.showOption();
  }
  private show(spineId: string, animation: string, name: string): void {
    // The figure is borrowed from the pool and handed back in `onDestroy`.
    this.spine = this.nodeSpine.addChild(game.mgrPool.get('spine', spineId)!);
    this.spine.scaleX = -PORTRAIT;
    this.spine.scaleY = PORTRAIT;
    this.spine.play(animation);
    this.labelName.string = name;
  }

  // ——— lines and answers

  showLabels(text: string, callback: () => void, delay = 0): void {
    // One `TypedLine` serves the whole talk and is made with the first line.
    this.line ??= new TypedLine(this.labelDesc);
    // With a delay, the callback waits that long after the line has called back; with 0 it runs at
    // once.
    this.line.say(text, () => (delay > 0 ? Timer.callLater(delay, callback, this) : callback()));
  }
  showBtns(caption1: string, caption2 = ''): void {
    this.button1.node.active = true;
    this.label1.string = caption1;
    // An empty second caption means a single answer.
    this.button2.node.active = caption2 !== '';
    this.label2.string = caption2;
  }
  hideBtns(): void {
    this.button1.node.active = false;
    this.button2.node.active = false;
  }
  private ask(text: string, caption1: string, caption2?: string): void {
    this.showLabels(text, () => this.showBtns(caption1, caption2));
  }
  /** Shows a last line, then closes the dialog and calls `then`. */
  private end(text: string, then?: () => void): void {
    // The dialog closes before `then` runs, so a callback that opens something else finds this
    // talk closed already.
    const close = () => {
      this.closeDialog(true);
      then?.();
    };
    this.showLabels(text, close, READ_TIME);
  }
  addAnger(): void {
    const anger: Node = this.nodeSpine.addChild(sign(icon('anger-symbol', 60)), 4);
    // The sign sits higher for taller people: a `height` of 120 gives y = (120 - 20) * 2 = 200.
    anger.setPosition(-15, (this.npcData.height - 20) * 2);
    anger.active = true;
    anger.scale = 0;
    // Runs after the sign has popped up, and swings it between 0.8 and 1 without end.
    const pulse = () => tween(anger).to(0.2, { scale: 0.8 }).to(0.2, { scale: 1 }).repeat().start();
    tween(anger).to(0.2, { scale: 1 }, ease.backOut).call(pulse).start();
  }

  onTouchButton1(): void {
    this.doClickBtn(1);
  }
  onTouchButton2(): void {
    this.doClickBtn(2);
  }
  private doClickBtn(answer: Answer): void {
    // Hidden buttons mean that an answer was taken already, so a second press in the same step
    // does nothing.
    if (!this.button1.node.active) return;
    this.hideBtns();
    if (this.context.bBoss) {
      // Counts first, because `doClickBoss` looks at the next step and reaches the answered one
      // with `countOperate - 1`.
      this.countOperate++;
      this.doClickBoss(answer);
      return;
    }
    // Answers before counting, so `clickMissing` still sees 1 for the first press.
    this.talk.answer(answer);
    this.countOperate++;
  }

  // ——— the speaker

  private get talk(): { begin: () => void; answer: (answer: Answer) => void } {
    // Types without a branch of their own get the talk about a missing parcel, which covers
    // `beTakedWrong` too.
    const { typeId } = this.context.npc!;
    if (typeId === ExpressNpcType.takeAndDamage) return { begin: () => this.complain(), answer: (answer) => this.clickDamage(answer) };
    if (typeId === ExpressNpcType.recycle) return { begin: () => this.offer(), answer: (answer) => this.clickRecycle(answer) };
    if (typeId === ExpressNpcType.staff) return { begin: () => this.grumble(), answer: (answer) => this.clickStaff(answer) };
    return { begin: () => this.miss(), answer: (answer) => this.clickMissing(answer) };
  }
  showOption(): void {
    this.talk.begin();
  }

  /** The customer asks for a missing parcel. */
  private miss(): void {
    this.ask(this.npcData.npc46Op1Desc.replace('%n', this.context.npc!.getGoodsNeedsStr()), '查看扫码枪');
  }
  private clickMissing(answer: Answer): void {
    // The first press only opens the scanner; the second question follows when the scanner closes.
    if (this.countOperate === 1) {
      // This dialog may be gone by the time the scanner closes, hence the check of `isValid`.
      const goOn = () => void (this.isValid && this.ask(this.npcData.npc46Op2Desc, '被别人拿走了', '你自己已经取了'));
      game.mgrDirector.openDialog('vExpressScannerDialog', { npc: this.context.npc, bHighLight: true, fOnDialogClose: goOn });
      return;
    }
    const { npc4BtnTakedByOther, npc4BtnTakedBySelf, npc6BtnTakedByOther, npc6BtnTakedBySelf } = this.npcData;
    const { fOnClickRight: right, fOnClickWrong: wrong } = this.context;
    // Decides which answer is right. For `beTakedWrong`, answer 1 (someone else took it) calls
    // `fOnClickRight` and answer 2 `fOnClickWrong`; for other types it is the other way round.
    const taken = this.context.npc!.typeId === ExpressNpcType.beTakedWrong;
    if (answer === 1) this.end(taken ? npc4BtnTakedByOther : npc6BtnTakedByOther, taken ? right : wrong);
    else this.end(taken ? npc4BtnTakedBySelf : npc6BtnTakedBySelf, taken ? wrong : right);
  }

  private complain(): void {
    this.ask(this.npcData.npc5Op1Desc, '据理力争', '耐心解释');
  }
  private clickDamage(answer: Answer): void {
    const { optionRight, npc5BtnExplain, npc5BtnOffhand } = this.npcData;
    this.end(answer === optionRight ? npc5BtnExplain : npc5BtnOffhand, answer === 1 ? this.context.fOnClickWrong : this.context.fOnClickRight);
  }

  private offer(): void {
    const { price, count, all } = this.context;
    this.ask(`废纸${price}元一斤,${count}斤总价${all}元`, '算了', '回收');
  }
  private clickRecycle(answer: Answer): void {
    const { fOnClickRight, fOnClickWrong } = this.context;
    if (answer === 1) this.end('没有回收的，我下次再来', fOnClickWrong);
    else {
      // A sale closes at once without a last line, unlike the refusal above.
      this.closeDialog(true);
      fOnClickRight?.();
    }
  }

  private grumble(): void {
    if (this.context.bJobLose) this.ask('没意思得很，这个工作也太无聊了', '辞退', '更换工作');
    else this.ask('给这点钱打发乞丐呢', '辞退', '涨薪');
  }
  private clickStaff(answer: Answer): void {
    const { bJobLose, fOnFire, npc } = this.context;
    // Both ways to lose the employee, dismissal and a broken promise, end here with the anger sign
    // and `fOnFire`.
    const leave = (text: string) => {
      this.addAnger();
      this.end(text, fOnFire);
    };
    if (answer === 1) {
      leave(bJobLose ? '就这样吧' : '再见');
      return;
    }
    // The buttons stay hidden while the second dialog is open; the talk goes on only when one of
    // the two callbacks comes.
    game.mgrDirector.openDialog(bJobLose ? 'vExpressStaffChangeJobDialog' : 'vExpressStaffChangeWagesDialog', {
      staffId: npc!.npcId,
      fOnChanged: () => this.end(bJobLose ? '换个工作，我准备大展身手！' : '谢谢领导！我一定好好干！'),
      fOnNoChanged: () => leave(bJobLose ? '刚刚说的全白费了是吧，假惺惺' : '虚晃一枪？别欺人太甚！'),
    });
  }

  // ——— 冯站长

  private step<K extends 'bossWords' | 'bossBtns' | 'bossBtnsParam'>(name: K): (K extends 'bossBtnsParam' ? number[] : string[]) | undefined {
    // Builds the field name from the step: with `countOperate` 2, `bossWords` reads `bossWords2`.
    // The result is undefined if the row has no such field.
    return Reflect.get(cfg.get_express_title_db(this.context.lv!) as ExpressTitleRow, `${name}${this.countOperate}`);
  }
  private doBossLabels(): void {
    // Calls itself through `showLabels` line by line; an index past the last line gives undefined,
    // and then the buttons appear. A step without words goes straight to them.
    const line = this.step('bossWords')?.[this.bossLabelIdx];
    const [first = '好的', second] = this.step('bossBtns') ?? [];
    if (line === undefined) this.showBtns(first, second);
    else
      this.showLabels(
        line,
        () => {
          this.bossLabelIdx++;
          this.doBossLabels();
        },
        READ_TIME,
      );
  }
  /** `countOperate` already counts the next step, but the row of the level may lead to another one. */
  private doClickBoss(answer: Answer): void {
    // The talk ends when the next step has no buttons. This is checked before any jump is read.
    if (!this.step('bossBtns')) {
      this.closeDialog();
      return;
    }
    this.bossLabelIdx = 0;
    const row = cfg.get_express_title_db(this.context.lv!) as ExpressTitleRow;
    const ways = Reflect.get(row, `bossBtnsParam${this.countOperate - 1}`) as number[] | undefined;
    // For answer 2 in step 1 this reads `bossBtnsParam1[1]`: -1 closes the dialog, 0 or a missing
    // entry goes on with step 2, and 4 jumps to step 4.
    const way = ways?.[answer - 1] ?? 0;
    if (way === -1) this.closeDialog();
    else {
      if (way > 0) this.countOperate = way;
      this.doBossLabels();
    }
  }

  protected override onDestroy(): void {
    // The dialog can be destroyed before `show` has set the figure, so the field may still be
    // empty here.
    if (this.spine) game.mgrPool.put(this.spine);
    super.onDestroy();
  }
}
