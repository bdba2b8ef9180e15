import { cfg } from '@/cfg';
import { TypedLine } from '@/kit/TypedLine';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCataclysm2RebuildingAskDialog.prefab';

const places = [1, 2, 3, 4, 5, 6] as const;

/** The director answers questions about the rebuilding. */
export class vCataclysm2RebuildingAskDialog extends dialog<typeof prefab, { type?: number }>() {
  questionIds: number[] = [];
  selectQuestionId = 0;
  private answer!: TypedLine;

  override onResourceLoaded(): void {
    this.answer = new TypedLine(this.labelAnswer);
    const { type: phase = 1 } = this.context;
    this.nodePhase1.active = phase === 1;
    this.nodePhase2.active = phase === 2;
    this.figureMason.show('NPCBrickWorker3');
    this.figureFarmer.show('Agronomist');
    const rows = Object.values(cfg.get_rebuilding_question_db_map()).filter(({ type }) => type === phase);
    this.questionIds = rows.map(({ id }) => id);
    for (const [i, n] of places.entries()) {
      const button = this[`buttonQuestion${n}`];
      button.node.active = rows[i] !== undefined;
      this[`question${n}`].string = rows[i]?.question ?? '';
      button.registerOnTouchCallback(() => this.ask(i));
    }
    this.answer.say('有什么问题想要咨询我吗？');
  }
  private ask(place: number): void {
    this.selectQuestionId = this.questionIds[place] ?? 0;
    for (const [i, n] of places.entries()) this[`active${n}`].active = i === place;
    this.answer.say(cfg.get_rebuilding_question_db(this.selectQuestionId)?.answer ?? '');
  }
}
