import { cfg } from '@/cfg';

export type Question = 0 | 1;
export type Answer = 0 | 1;

/** Models that stand under a cloth at first, so that players can guess. */
export const GUESSED = [10000851, 10000852, 10000853] as const;

/** The player's guess about one car; −1: not answered yet. */
export const freshGuess = () => ({ answer0: -1, answer1: -1, bSure: false, bSettlemented: false });

/** Whether both answers are right. */
export const isRight = (questions: readonly number[], guess: ReturnType<typeof freshGuess>): boolean =>
  ([0, 1] as const).every((question) => {
    const row = cfg.get_car_guess_question_db(questions[question] ?? 0);
    return row !== undefined && row.answers[guess[`answer${question}`]] === row.rightAnswer;
  });
