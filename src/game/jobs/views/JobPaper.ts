import { letterOf } from '@/kit/questions';
import { TestPaper } from '@/kit/testPaper';
import { game } from '@/zvframework/game';

/** The entrance test of a job. It never shows the right answers: each try costs money. */
export abstract class JobPaper extends TestPaper {
  override readonly keptBy = 'mgrJob';
  protected sheet(): string {
    return `答卷：${this.selectAnswerIds.map((answer) => letterOf(answer!)).join(' ')}`;
  }
  protected override onScored(): void {
    game.mgrShift.close('mgrJob');
  }
  protected onUnfinished(): void {
    game.mgrTip.showMsgTip('请完成答卷再提交！');
  }
}
