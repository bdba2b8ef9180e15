/** The launch of the new cars: its four stages. */
export interface PublicizeActivityRow {
  /** The stage. */
  id: number;
  /** Hours of the real clock. */
  duration: number;
}
export interface GuessQuestionRow {
  id: number;
  title: string;
  /** Two of them. */
  answers: string[];
  rightAnswer: string;
}
type Hour = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15 | 16 | 17 | 18 | 19 | 20 | 21 | 22 | 23 | 24;
/** What the town thinks of a question, hour by hour: percent for its first answer. */
export type VoteRow = { id: number; carId: number; optionIndex: 0 | 1 } & Record<`hour${Hour}`, number>;
/** A shout through the hall. Rows of one stage and index are heard in the same hours; the first of them says how many. */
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
