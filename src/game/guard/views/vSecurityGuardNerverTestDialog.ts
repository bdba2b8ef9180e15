import { cfg } from '@/cfg';
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSecurityGuardNerverTestDialog.prefab';

const QUESTIONS = 10;
const LETTERS = ['A', 'B'] as const;

/** The second test of 邢队's exam: ten questions that test the nerves. */
export class vSecurityGuardNerverTestDialog extends dialog<typeof prefab>() {
  override readonly keptBy = 'mgrSecurityGuard';
  /** Question → 1 for A, 2 for B. */
  private readonly answers = new Map<number, 1 | 2>();
  private score = 0;

  override onResourceLoaded(): void {
    for (let n = 1; n <= QUESTIONS; n++) {
      this[`labelQuestion${n}`]!.string = `${n}、${cfg.get_nerve_test_question_db(n)?.content ?? ''}`;
      for (const [i, letter] of LETTERS.entries())
        this[`buttonQuestion${n}_answer${letter}`]!.registerOnTouchCallback(() => {
          if (this.bClosing) return;
          this.answers.set(n, i === 0 ? 1 : 2);
          this.refresh();
        });
    }
    game.mgrSecurityGuard.sitExam(2);
    this.refresh();
  }

  private refresh(): void {
    this.score = 0;
    for (let n = 1; n <= QUESTIONS; n++) {
      const answer = this.answers.get(n);
      this[`nodeQuestion${n}_answerASelect`]!.active = answer === 1;
      this[`nodeQuestion${n}_answerBSelect`]!.active = answer === 2;
      const question = cfg.get_nerve_test_question_db(n);
      if (question && answer) this.score += answer === 1 ? question.score1 : question.score2;
    }
    const bAll = this.answers.size === QUESTIONS;
    this.buttonSure.node.active = bAll;
    for (const { node } of [this.labelResultTip, this.labelResult]) {
      stopTweens(node);
      node.opacity = 0;
      if (bAll) tween(node).to(0.5, { opacity: 255 }).start();
    }
    if (!bAll) return;
    // A score outside all ranges gets the last text.
    const bands = Object.values(cfg.get_nerve_test_score_db_map());
    this.labelResult.string =
      (bands.find(({ minScore, maxScore }) => minScore <= this.score && this.score <= maxScore) ?? bands.at(-1))?.content ?? '';
  }

  onTouchButtonSure(): void {
    if (this.bClosing || this.answers.size < QUESTIONS) return;
    this.closeDialog();
    game.mgrSecurityGuard.submitCourageTestScore(this.score);
  }
}
