import { cfg } from '@/cfg';
import { letterOf } from '@/kit/questions';
import { TestPaper } from '@/kit/testPaper';
import { game } from '@/zvframework/game';
import { paper } from '../paper';

/** Seven questions for those who look for work, and a score. */
export class vTestPaperDialog extends TestPaper {
  declare readonly context: TestPaper['context'] & { passedOptionId?: number };
  protected readonly paper = paper;

  protected sheet(): string {
    return `答案：${paper.questions.map(({ right }) => letterOf(right)).join(' ')}`;
  }
  /** It is talked about for a while. */
  protected override onScored(score: number): void {
    game.mgrGame.setTestScore(score);
  }
  protected override onPassed(): void {
    const follows = cfg.get_fix_NPC_option_db(this.context.passedOptionId ?? 0);
    if (follows && game.GameProxy.isOffered(follows)) game.GameProxy.useOption(follows);
  }
  protected onUnfinished(): void {
    game.mgrTip.alertLoss('提前交卷', '还没有答完所有的题目,是否提前交卷?', '否', '是', () => this.checkRightAnswer());
  }
}
