import { cfg } from '@/cfg';
import { Timer } from '@/zvframework/Timer';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCataclysm2RebuildingAskDialog.prefab';

/** Seconds for a character. */
const RHYTHM = 0.05;
const places = [1, 2, 3, 4, 5, 6] as const;

/** The director has half a cup of tea's time. */
export class vCataclysm2RebuildingAskDialog extends dialog<typeof prefab, { type?: number }>() {
  questionIds: number[] = [];
  selectQuestionId = 0;
  private typing: Timer | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const rows = Object.values(cfg.get_rebuilding_question_db_map()).filter(({ type }) => type === (this.context.type ?? 1));
    this.questionIds = rows.map(({ id }) => id);
    for (const [i, n] of places.entries()) {
      const { node } = this[`buttonQuestion${n}`];
      node.active = rows[i] !== undefined;
      this[`question${n}`].string = rows[i]?.question ?? '';
      registerTouchHandler(node, (touch) => touch.isClick() && this.ask(i));
    }
    this.showWard('有什么问题想要咨询我吗？');
  }
  private ask(place: number): void {
    this.selectQuestionId = this.questionIds[place] ?? 0;
    for (const [i, n] of places.entries()) this[`active${n}`].active = i === place;
    this.showWard(cfg.get_rebuilding_question_db(this.selectQuestionId)?.answer ?? '');
  }
  private showWard(text: string): void {
    this.typing?.stop();
    this.labelAnswer.string = '';
    let shown = 0;
    this.typing = Timer.callLoop(
      RHYTHM,
      () => {
        this.labelAnswer.string = text.slice(0, ++shown);
        if (shown >= text.length) this.typing?.stop();
      },
      this,
    );
  }
}
