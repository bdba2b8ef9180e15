/** A stage of the launch of the new cars. */
export interface PublicizeActivityRow {
  /** Number of the stage, 1 to 4. */
  id: number;
  /** Real hours that the stage lasts. */
  duration: number;
}
export interface GuessQuestionRow {
  id: number;
  title: string;
  /** Two answers to choose from. */
  answers: string[];
  rightAnswer: string;
}
type Hour = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15 | 16 | 17 | 18 | 19 | 20 | 21 | 22 | 23 | 24;
/** Votes of the town on a question: percent for the first answer, for each hour of the launch. */
export type VoteRow = { id: number; carId: number; optionIndex: 0 | 1 } & Record<`hour${Hour}`, number>;
/**
 * A comment in the hall. Rows with the same stage and index appear in the same hours; `duration` of the first of these rows is the number of hours.
 */
export interface BulletRow {
  id: number;
  stageId: number;
  index: number;
  duration: number;
  text: string;
}

declare module '@/cfg' {
  interface Tables {
    car_publicize_activity_db: PublicizeActivityRow;
    car_guess_question_db: GuessQuestionRow;
    car_vote_prgress_db: VoteRow;
    car_publicize_bullet_screen_db: BulletRow;
  }
}
