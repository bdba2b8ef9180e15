import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { RoundTableProbability, randomGotArrayDatas } from '@/zvframework/tools/random';
import type { GPTQuestionRow } from './rows';

/** The questions for the chatbot on the phone, and how often each was answered in this talk. Nothing is saved. */
export class mgrGPT extends GameManager {
  static override readonly RECORD_KEY = 'mgrGPT';
  /** Topic → level → question. */
  static GPTQuestionConfigs = new Map<number, Map<number, Map<number, GPTQuestionRow>>>();
  /** Question → how often it was answered. */
  private static readonly showedQuestionInfo = new Map<number, number>();

  static override onLoad(): void {
    mgrGPT.clearShowedQuestionInfo();
    const topics = new Map<number, Map<number, Map<number, GPTQuestionRow>>>();
    for (const row of Object.values(cfg.get_gpt_question_db_map())) {
      const levels = topics.get(row.directionId) ?? new Map<number, Map<number, GPTQuestionRow>>();
      topics.set(row.directionId, levels);
      levels.set(row.level, (levels.get(row.level) ?? new Map<number, GPTQuestionRow>()).set(row.id, row));
    }
    mgrGPT.GPTQuestionConfigs = topics;
  }

  static getDiretionQuestionIds(directionId: number, level: number): number[] | undefined {
    const questions = mgrGPT.GPTQuestionConfigs.get(directionId)?.get(level);
    return questions && [...questions.keys()].sort((a, b) => a - b);
  }
  /** Draws two different questions. Each answer to a question halves the question's chance. */
  static getRandomeTwoQuestions(directionId: number, level = 1): number[] {
    const ids = mgrGPT.getDiretionQuestionIds(directionId, level) ?? [];
    if (ids.length <= 2) return ids;
    const questions = ids.map((id) => ({ id, weight: 100 / 2 ** mgrGPT.getShowQuestionCount(id) }));
    return [0, 1].map(() => {
      const drawn = RoundTableProbability(questions, 'weight')!;
      drawn.weight = 0;
      return drawn.id;
    });
  }
  static getNextQuestionIds(questionId: number): number[] | undefined {
    const question = cfg.get_gpt_question_db(questionId);
    if (question) return randomGotArrayDatas(question.nextQuestionIds, 2);
    console.error('curQuestionId不存在', questionId);
    return undefined;
  }

  static showQuestion(questionId: number): void {
    mgrGPT.showedQuestionInfo.set(questionId, mgrGPT.getShowQuestionCount(questionId) + 1);
  }
  static getShowQuestionCount(questionId: number): number {
    return mgrGPT.showedQuestionInfo.get(questionId) ?? 0;
  }
  static clearShowedQuestionInfo(): void {
    mgrGPT.showedQuestionInfo.clear();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrGPT: typeof mgrGPT;
  }
}
