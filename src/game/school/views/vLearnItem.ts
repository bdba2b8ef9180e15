import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr, weekDays } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import type prefab from './vLearnItem.prefab';

/** Opacity of a button that can't be used now, and only tells why. */
const PALE = 120;
interface Context {
  lessonId: number;
  fOnClickMaterial?(lessonId: number): void;
  fOnClickClass?(lessonId: number): void;
  fOnClickTest?(lessonId: number): void;
  fOnClickTakeReward?(lessonId: number): void;
}

/** A course in the list. */
export class vLearnItem extends view<typeof prefab, Context>() {
  fillData(lessonId: number): void {
    this.context.lessonId = lessonId;
    this.name = `course${lessonId}`;
    this.waitLoadingFinished(() => this.fill(lessonId));
  }
  private fill(lessonId: number): void {
    const { mgrLearn, mgrPlayerAttribute } = game;
    const { name, icon, rewardId, skill, lessonUseTime, testUseTime, openDays } = cfg.get_learn_db(lessonId)!;
    this.labelName.string = `课程：${name}`;
    this.spriteIcon.loadSpriteFrame(icon);
    const item = rewardId > 0 ? cfg.get_item_template_db(rewardId)?.name : '';
    const points = skill > 0 ? ` ${mgrPlayerAttribute.getAttriData(mgrPlayerAttribute.PLAYER_ATTRI.skill)?.name}+${skill}` : '';
    this.labelReward.string = `奖励：${item}${points}`;
    this.labelTimeCost.string = `时长：${mgrLearn.getMinutes(lessonUseTime)}分钟`;
    this.labelTimeOpen.string = `开课时间：${openDays.length ? `每周${openDays.map((day) => weekDays[day % 7]!.slice(2)).join('、')}` : '无限制'}`;
    const [learned, all] = [mgrLearn.getLearnedCount(lessonId), mgrLearn.getClassIds(lessonId).length];
    this.labelProgress.string = `课程进度：（${learned}/${all}）`;
    this.progressBarLesson.progress = all > 0 ? learned / all : 0;
    const { bPassedTest, bTakedReward } = mgrLearn.getInfo(lessonId);
    const bAll = mgrLearn.isLearnedAllClass(lessonId);
    this.nodeFinished.active = bPassedTest;
    this.buttonMaterial.node.active = !bPassedTest;
    this.labelMaterial.string = `资料${mgrLearn.READING}分钟`;
    this.progressBarLesson.node.active = !bPassedTest;
    this.buttonClass.node.active = !bPassedTest && !bAll;
    this.buttonTest.node.active = bAll && !bPassedTest;
    this.buttonTakeReward.node.active = !bTakedReward;
    this.nodeTaked.active = bTakedReward;
    const testFee = mgrLearn.getTestFee(lessonId);
    this.labelTest.string = testFee > 0 ? `考试[${formatNumToStr(testFee)}]` : '接着考';
    const lesson = mgrLearn.getNextClassId(lessonId);
    const fee = mgrLearn.isPaid(lessonId) ? '交过了' : `${formatNumToStr(mgrLearn.getFee(lessonId, lesson))}元`;
    const exam = bAll && !bPassedTest && testFee > 0 ? `考试要${mgrLearn.getMinutes(testUseTime)}分钟` : '';
    this.labelFee.string = lesson ? `学费：${fee}` : exam;
    const refusal = mgrLearn.isPaid(lessonId)
      ? ''
      : !mgrLearn.checkNotLearnToday(lessonId)
        ? '今天上过了'
        : !mgrLearn.checkOpenClass(lessonId)
          ? '今天没课'
          : '';
    this.labelToday.string = lesson ? refusal : '';
    this.buttonClass.node.opacity = refusal ? PALE : 255;
    this.buttonTakeReward.node.opacity = bPassedTest ? 255 : PALE;
  }
  onTouchButtonMaterial(): void {
    this.context.fOnClickMaterial?.(this.context.lessonId);
  }
  onTouchButtonClass(): void {
    this.context.fOnClickClass?.(this.context.lessonId);
  }
  onTouchButtonTest(): void {
    this.context.fOnClickTest?.(this.context.lessonId);
  }
  onTouchButtonTakeReward(): void {
    this.context.fOnClickTakeReward?.(this.context.lessonId);
  }
}
