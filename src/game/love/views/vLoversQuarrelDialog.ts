import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import type { ProgressBar } from '@/engine/progressBar';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { piece } from '@/kit/piece';
import { speech } from '@/kit/speech';
import { text } from '@/kit/words';
import { Condition } from '@/world/condition/Condition';
import { addPlayer } from '@/world/role/addPlayer';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { randomOne, shuffle } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { asFamily } from '../bride';
import type { LoveQuarrelBaseConfigRow, LoveQuarrelOptionRow } from '../rows';
import type prefab from './vLoversQuarrelDialog.prefab';

const ROOMS = ['2d/ui/loversQuarrel/bg1', '2d/ui/loversQuarrel/bg2', '2d/ui/loversQuarrel/bg3', '2d/ui/loversQuarrel/bg4'] as const;
const [GOOD, BAD] = [1, 2];
/** Number of good answers, or of bad ones, that ends the quarrel. */
const ANSWERS_TO_END = 3;
const LETTER = 0.1;
const EFFECT = 1.7;
/** Places of the player and the girlfriend: `from` is outside the screen, `feet` the height of the figures below their place. */
const STAND = { x: 280, y: -118, from: 700, feet: -183, scale: 1.16 } as const;
/** Place and size of the speech bubbles. They begin beside the heads, because a cloud hangs above the girlfriend. */
const WORDS = { above: 180, inwards: 176, size: 18, line: 24, widest: 13 } as const;
/** The girlfriend's face, by the number of good answers. */
const ANGER = ['angry', 'angry', 'shy'] as const;

/** A quarrel with the girlfriend. Three good answers make her smile, three bad ones end it. */
export class vLoversQuarrelDialog extends dialog<typeof prefab, { stageId?: number }>() {
  readonly ST_INIT = 1;
  readonly ST_ACTION = 2;
  readonly ST_GIRLFRIEND_SAY = 3;
  readonly ST_SELECT = 4;
  readonly ST_SELECT_OVER = 5;
  readonly ST_SETTLE = 6;
  readonly FSM = new SFSM();
  npcId = 0;
  baseConfig!: LoveQuarrelBaseConfigRow;
  /** Whether the countdown is running. */
  bStart = false;
  restTime = 0;
  questionIds: readonly number[] = [];
  curQuestionIdx = 0;
  curOptionIds: number[] = [];
  selectIndex = 0;
  /** `myHurtCount`: number of bad answers. `herHPHurtCount`: number of good ones. */
  myHurtCount = 0;
  herHPHurtCount = 0;
  spineGirlFriend!: Spine;
  mySkelete!: Spine;
  private readonly nodeHer = new Node('her');
  private dialog: Node | null = null;
  private dialogTimer: Timer | null = null;
  private bSettling = false;

  override _isFullscreenDialog(): boolean {
    return true;
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return [{ path: ROOMS[0], assetType: ASSET.spriteFrame }];
  }
  override onResourceLoaded(): void {
    registerTouchHandler(this.nodeBlock, () => {});
    this.buildUi();
  }
  private buildUi(): void {
    const { FSM } = this;
    const states = [this.inInit, this.inAction, this.inGirlFriend, this.inSelect, this.inSelectOver, this.inSettle];
    for (const [i, enter] of states.entries()) FSM.rgState(i + 1, enter, null, null, this);
    this.next(this.ST_INIT);
  }
  /** Changes the state. `ST_SETTLE` is the last one. */
  private next(state: number): void {
    if (this.bSettling) return;
    this.bSettling = state === this.ST_SETTLE;
    this.FSM.setNextState(state);
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    this.FSM.update(dt);
    if (!this.bStart || this.bSettling) return;
    this.restTime -= dt;
    this.showRestTime();
    if (this.restTime <= 0) this.next(this.ST_SETTLE);
  }
  private showRestTime(): void {
    this.labelCountDown.string = String(Math.max(0, Math.floor(this.restTime)));
  }
  /** Calls `what` later, unless the quarrel is over by then. */
  private later(seconds: number, what: () => void): Timer {
    return Timer.callLater(seconds, () => this.bSettling || what(), this);
  }

  // ——— the entrance

  private inInit(): void {
    const quarrel = cfg.get_love_quarrel_db(this.context.stageId ?? 1) ?? cfg.get_love_quarrel_db(1)!;
    this.baseConfig = cfg.get_love_quarrel_base_config_db(1)!;
    this.npcId = quarrel.npcId;
    this.questionIds = quarrel.questionIds.filter((id) =>
      Condition.holds(cfg.get_love_quarrel_question_db(id)?.condition, `love_quarrel_question_db ${id}`),
    );
    show(this.spriteBg, randomOne(ROOMS)!);
    show(this.spriteHeadMe, game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kvCookDialog_header) ?? 'portrait/role/face');
    this.spriteHeadHer.loadSpriteFrameAdaptDouble(quarrel.headIcon);
    show(this.spriteNameHer, quarrel.nameIcon);
    show(this.spriteCloud, `game/quarrel/cloud${quarrel.npcId}`);
    this.restTime = this.baseConfig.countDownDuration;
    this.showRestTime();
    this.progressBarMy.progress = 0;
    this.progressBarHer.progress = 0;
    this.comeIn();
  }
  private comeIn(): void {
    const { nodeRole, nodeHer, nodeMyInfo, nodeHerInfo, nodeTime } = this;
    const homes = { mine: nodeMyInfo.x, hers: nodeHerInfo.x, time: nodeTime.y };
    nodeMyInfo.x = -850;
    nodeHerInfo.x = 850;
    nodeTime.y = 430;

    this.mySkelete = addPlayer(nodeRole, STAND.scale);
    this.mySkelete.scaleX *= -1;
    this.mySkelete.y = STAND.feet;
    this.nodeRoot.addChild(nodeHer).setPosition(STAND.from, STAND.y);
    this.spineGirlFriend = nodeHer.addChild(new Spine(cfg.get_plot_npc_db(this.npcId)?.spineId ?? 'NPCGuDaVuz'));
    this.spineGirlFriend.scale = STAND.scale;
    this.spineGirlFriend.y = STAND.feet;
    this.mySkelete.play('ty_walk');
    this.mySkelete.trySetAttachment('face', 'sad');
    this.she('walk');
    for (const spine of [this.mySkelete, this.spineGirlFriend]) spine.setTimeScale(2);

    tween(nodeRole)
      .to(2.1, { x: -STAND.x })
      .call(() => this.mySkelete.play('ty_idle'))
      .start();
    tween(nodeHer)
      .to(2.1, { x: STAND.x })
      .call(() => {
        for (const spine of [this.mySkelete, this.spineGirlFriend]) spine.setTimeScale(1);
        this.she('idle');
        this.nodeCloud.active = true;
        tween(nodeMyInfo).to(0.4, { x: homes.mine }, ease.backOut).start();
        tween(nodeHerInfo)
          .to(0.4, { x: homes.hers }, ease.backOut)
          .call(() =>
            tween(nodeTime)
              .to(0.4, { y: homes.time }, ease.backOut)
              .call(() => this.begin())
              .start(),
          )
          .start();
      })
      .start();
  }
  private begin(): void {
    this.moveBar(this.progressBarMy, 1, () => {});
    this.moveBar(this.progressBarHer, 1, () => {
      this.bStart = true;
      this.next(this.ST_ACTION);
    });
  }
  private moveBar(bar: ProgressBar, progress: number, done: () => void): void {
    const from = bar.progress;
    tween(bar.node)
      .over(0.6, (part) => {
        if (!this.bSettling) bar.progress = from + (progress - from) * part;
      })
      .call(done)
      .start();
  }

  /** Plays a motion of the girlfriend. Her face follows the number of good answers, except when the motion has its own. */
  private she(motion: 'walk' | 'idle' | 'happy' | 'sad'): void {
    const { spineGirlFriend: her, herHPHurtCount } = this;
    her.play(motion);
    if (motion === 'happy' || motion === 'sad') her.skeleton.restoreSlot('face');
    else her.trySetAttachment('face', ANGER[herHPHurtCount] ?? 'happy');
  }

  // ——— rounds of the quarrel

  private inAction(): void {
    const banner = [this.nodeRound1, this.nodeRound2, this.nodeRound3, this.nodeRound4, this.nodeRound5][this.curQuestionIdx];
    const bOver = this.myHurtCount >= ANSWERS_TO_END || this.herHPHurtCount >= ANSWERS_TO_END;
    if (!banner || bOver || !cfg.get_love_quarrel_question_db(this.questionIds[this.curQuestionIdx] ?? 0)) {
      this.next(this.ST_SETTLE);
      return;
    }
    banner.active = true;
    tween(banner)
      .to(0.3, { x: 0 })
      .to(0.15, { angle: 10 })
      .to(0.3, { angle: -10 })
      .to(0.15, { angle: 0 })
      .to(0.3, { x: 800 })
      .call(() => {
        banner.active = false;
        this.next(this.ST_GIRLFRIEND_SAY);
      })
      .start();
  }
  private get question() {
    return cfg.get_love_quarrel_question_db(this.questionIds[this.curQuestionIdx]!)!;
  }
  private inGirlFriend(): void {
    const questionDesc = asFamily(this.question.questionDesc);
    this.showDialogue(questionDesc, this.nodeHer, () => {}, true);
    this.later(LETTER * [...questionDesc].length + 1, () => this.next(this.ST_SELECT));
  }
  private inSelect(): void {
    this.curOptionIds = [...this.question.optionIds];
    shuffle(this.curOptionIds);
    this.nodeBtns.active = true;
    const buttons = [
      { node: this.buttonOption1.node, label: this.labelOption1 },
      { node: this.buttonOption2.node, label: this.labelOption2 },
      { node: this.buttonOption3.node, label: this.labelOption3 },
    ];
    for (const [i, { node, label }] of buttons.entries()) {
      const option = cfg.get_love_quarrel_option_db(this.curOptionIds[i] ?? 0);
      node.active = option !== undefined;
      if (option) label.string = option.optionTitle;
    }
  }
  onTouchButtonOption1(): void {
    this.doSelect(0);
  }
  onTouchButtonOption2(): void {
    this.doSelect(1);
  }
  onTouchButtonOption3(): void {
    this.doSelect(2);
  }
  private doSelect(index: number): void {
    if (this.FSM.getNextState() !== this.ST_SELECT) return;
    this.selectIndex = index;
    this.next(this.ST_SELECT_OVER);
  }

  private inSelectOver(): void {
    const option = cfg.get_love_quarrel_option_db(this.curOptionIds[this.selectIndex]!)!;
    this.hideMarks();
    this.nodeBtns.active = false;
    this.showDialogue(option.optionSay, this.nodeRole, () => {
      this.showMark(option.type);
      if (option.type === GOOD) this.she('happy');
      if (option.type === BAD) this.she('sad');
      this.showDialogue(option.optionGirlSay, this.nodeHer, () => {
        this.she('idle');
        this.takeEffect(option.type);
      });
    });
  }
  private get marks(): Node[] {
    return [this.nodeState1, this.nodeState2, this.nodeState3];
  }
  private hideMarks(): void {
    for (const mark of this.marks) {
      stopTweens(mark);
      mark.active = false;
    }
  }
  private showMark(type: number): void {
    const mark = this.marks[type - 1] ?? this.nodeState1;
    CustomTween.stamp(mark, () => tween(mark).to(0.5, { scaleX: 1.05, scaleY: 1.05 }).to(0.5, { scaleX: 0.95, scaleY: 0.95 }).repeat().start());
  }
  private takeEffect(type: LoveQuarrelOptionRow['type']): void {
    if (type === GOOD) {
      play(this.nodeAnim2);
      this.later(28 / 30, () => {
        play(this.nodeAnim3);
        this.later(EFFECT, () => this.hurtHer());
      });
    } else if (type === BAD) {
      this.mySkelete.play('ty_tf_idle');
      play(this.nodeAnim1);
      this.later(EFFECT, () => this.hurtMe());
    } else {
      play(this.nodeAnim2);
      this.later(EFFECT, () => this.endRound());
    }
  }
  /** Counts a good answer, and shrinks the cloud by a third. */
  private hurtHer(): void {
    this.herHPHurtCount++;
    const left = 1 - this.herHPHurtCount / ANSWERS_TO_END;
    tween(this.nodeCloud).to(0.6, { scaleX: left, scaleY: left }).start();
    this.moveBar(this.progressBarHer, left, () => this.endRound());
  }
  private hurtMe(): void {
    this.myHurtCount++;
    this.moveBar(this.progressBarMy, 1 - this.myHurtCount / ANSWERS_TO_END, () => {
      if (this.bSettling) return;
      this.mySkelete.play('ty_idle');
      this.endRound();
    });
  }
  private endRound(): void {
    if (this.bSettling) return;
    this.hideMarks();
    this.curQuestionIdx++;
    this.next(this.ST_ACTION);
  }

  // ——— the end

  private inSettle(): void {
    this.nodeBlock.active = true;
    this.nodeBtns.active = false;
    this.hideMarks();
    this.destoryDialogue();
    game.mgrTask.commitData('MSG_FINISH_LOVE_QUARREL', 1);
    CustomTween.stamp(this.settle(), () => Timer.callLater(2, () => this.closeDialog(), this));
  }
  private settle(): Node {
    if (this.restTime <= 0) return this.nodeResult2;
    if (this.myHurtCount >= ANSWERS_TO_END) {
      this.mySkelete.play('ty_bk_idle');
      this.she('sad');
      return this.nodeResult2;
    }
    if (this.herHPHurtCount >= ANSWERS_TO_END) {
      this.she('happy');
      game.mgrTask.commitData('MSG_COAXED_GOOD_OPPOSITE', 1, '');
      game.mgrLove.makeUp(this.npcId);
      return this.nodeResult1;
    }
    return this.nodeResult3;
  }

  // ——— speech bubbles

  /** Shows a speech bubble, one at a time. With `bKeep` it stays until the next one. */
  private showDialogue(says: string, who: Node, callback: () => void, bKeep = false): void {
    this.destoryDialogue();
    const words = says || '没有找到对话!';
    const letters = [...words].length;
    const bubble = speech(
      piece(() => {
        const lines = Math.ceil(letters / WORDS.widest);
        const width = Math.ceil(letters / lines + (lines > 1 ? 1 : 0)) * WORDS.size + 4;
        return text('label', 'title', { width, height: lines * WORDS.line, overflow: 'clamp' }).build();
      }),
    );
    this.dialog = this.nodeRoot.addChild(bubble, 10).setPosition(who.x - Math.sign(who.x) * WORDS.inwards, who.y + WORDS.above);
    bubble.scale = 0;
    tween(bubble).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
    this.showWord(bubble, words, () => {
      if (bKeep) return;
      this.dialogTimer = this.later(1, () => {
        this.destoryDialogue();
        callback();
      });
    });
  }
  private showWord(bubble: Node, words: string, done: () => void): void {
    const label = bubble.getComponentInChildren(Label)!;
    const letters = [...words];
    label.valign = 'top';
    Timer.callLoop(
      LETTER,
      (timer) => {
        if (!label.node.isValid) timer.stop();
        else {
          label.string = letters.slice(0, timer.count).join('');
          if (timer.count < letters.length) return;
          timer.stop();
          done();
        }
      },
      this,
    );
  }
  private destoryDialogue(): void {
    this.dialogTimer?.stop();
    this.dialogTimer = null;
    this.dialog?.destroy();
    this.dialog = null;
  }
}

/** Plays an effect once. */
function play(node: Node): void {
  stopTweens(node);
  Object.assign(node, { active: true, scale: 0.3, opacity: 255 });
  tween(node)
    .to(0.3, { scaleX: 1.15, scaleY: 1.15 }, ease.backOut)
    .to(0.8, { scaleX: 1, scaleY: 1 })
    .to(0.4, { opacity: 0 })
    .set({ active: false })
    .start();
}
