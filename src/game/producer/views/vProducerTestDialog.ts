import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { randomGotArrayDatas } from '@/zvframework/tools/random';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import type { ProducerQuestionRow } from '../rows';
import type prefab from './vProducerTestDialog.prefab';

const OPTIONS = [1, 2, 3, 4] as const;
const QUESTIONS = 5;
const POINTS = 20;
/** Seconds for which the score is shown. */
const READ = 2;
const remarks = ['嗯。写下来了？', '这个我也想过。', '快，别想太久，想久了就不想做了。', '我先不说对不对。'];

interface Question extends ProducerQuestionRow {
  /** Number of the marked option, from 1; 0 for none yet. */
  optionId: number;
}

/** The entry test of the studio, with five questions. */
export class vProducerTestDialog extends dialog<typeof prefab>() {
  private questionList: Question[] = [];
  private curIndex = 0;
  private bCommitted = false;

  override onResourceLoaded(): void {
    this.questionList = randomGotArrayDatas(Object.values(cfg.get_producer_question_db_map()), QUESTIONS).map((row) => ({ ...row, optionId: 0 }));
    this.nodeGood.active = false;
    for (const option of OPTIONS) this[`buttonOption${option}`].registerOnTouchCallback(() => this.answer(option));
    this.teacher.say('做游戏的人很多，做完的人很少。你是哪种？', 'talk');
    this.show();
  }
  private show(): void {
    const { content, optionsInfo, optionId } = this.questionList[this.curIndex]!;
    this.labelTitle.string = `${this.curIndex + 1}.${content}`;
    for (const option of OPTIONS) {
      this[`labelOption${option}`].string = `${'ABCD'[option - 1]}.${optionsInfo[option - 1]?.select ?? ''}`;
      this[`nodeSelect${option}`].active = option === optionId;
    }
    this.buttonPre.node.opacity = this.curIndex > 0 ? 255 : 110;
    this.buttonNext.node.opacity = this.curIndex < this.questionList.length - 1 ? 255 : 110;
    const answered = this.questionList.filter((question) => question.optionId > 0).length;
    lookLike(this.buttonCommit, answered < this.questionList.length ? 'off' : 'main');
    if (!this.bCommitted) this.labelCurScore.string = `${answered}/${this.questionList.length}`;
  }
  private answer(option: number): void {
    if (this.bCommitted) return;
    const question = this.questionList[this.curIndex]!;
    const bFirst = question.optionId === 0;
    question.optionId = option;
    if (bFirst) this.teacher.say(remarks[this.curIndex % remarks.length]!, 'smile');
    this.show();
    if (bFirst && this.curIndex < this.questionList.length - 1) Timer.callLater(0.4, () => this.goOn(), this);
  }
  private goOn(): void {
    this.turn(1);
    // The player hasn't read the next question yet, so a quick second tap doesn't answer it.
    catchSecondTap(this);
  }
  private turn(by: number): void {
    const next = this.curIndex + by;
    if (!this.questionList[next]) return;
    this.curIndex = next;
    this.show();
  }
  onTouchButtonPre(): void {
    this.turn(-1);
  }
  onTouchButtonNext(): void {
    this.turn(1);
  }

  onTouchButtonCommit(): void {
    if (this.bCommitted) return;
    if (this.questionList.some(({ optionId }) => optionId === 0)) {
      game.mgrTip.showMsgTip('请完成答卷再提交！');
      return;
    }
    this.bCommitted = true;
    this.buttonCommit.node.active = false;
    const score = this.questionList.filter(({ optionId, right }) => optionId === right).length * POINTS;
    this.labelCurScore.string = `${score}分`;
    const bHired = game.mgrProducer.hire(score);
    this.teacher.say(bHired ? '就是你！明天……不，现在就上班！' : '想法很多，就是都不对。换一批题，再来！', bHired ? 'happy' : 'sad');
    if (bHired) this.stamp();
    Timer.callLater(
      READ,
      () => {
        if (bHired) game.mgrDirector.openDialog('vProducerSuccessDialog');
        this.closeDialog();
      },
      this,
    );
  }
  private stamp(): void {
    const { nodeGood } = this;
    stopTweens(nodeGood);
    Object.assign(nodeGood, { active: true, opacity: 255, scale: 0, angle: 0 });
    tween(nodeGood)
      .to(0.3, { scale: 1 }, ease.backOut)
      .by(0.15, { angle: 5 })
      .by(0.3, { angle: -10 })
      .by(0.15, { angle: 5 })
      .by(0.15, { angle: 5 })
      .by(0.15, { angle: -5 })
      .set({ opacity: 0 })
      .start();
  }
}
