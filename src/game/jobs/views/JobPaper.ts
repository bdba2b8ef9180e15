import { letterOf } from '@/kit/questions';
import { TestPaper } from '@/kit/testPaper';
import { game } from '@/zvframework/game';

/** Opens a job to whoever passes. Nobody is told the right answers: the next try costs money again. */
export abstract class JobPaper extends TestPaper {
  protected sheet(): string {
    return `答卷：${this.selectAnswerIds.map((answer) => letterOf(answer!)).join(' ')}`;
  }
  protected onUnfinished(): void {
    game.mgrTip.showMsgTip('请完成答卷再提交！');
  }
}
