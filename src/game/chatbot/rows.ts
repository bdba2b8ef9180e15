/** What one can talk about with the machine. */
export interface GPTDirectionRow {
  id: number;
  title: string;
  icon: string;
  /** What the topic is good for, in one line. */
  desc: string;
  /** How the machine opens the talk. */
  originalDesc: string;
}
export interface GPTQuestionRow {
  id: number;
  directionId: number;
  /** 1 is offered by chance, all others follow an answer. */
  level: number;
  /** On the button. */
  questionTitle: string;
  /** What the player writes. */
  questionContent: string;
  answer: string;
  /** When the same was asked before in this talk. */
  repeatAnswer?: string;
  /** Past his first weeks, while some work is open: `%best` is the one that pays best, and what an hour of it brings. */
  skilledAnswer?: string;
  /** Seconds of thought. */
  waitTime: number;
  nextQuestionIds: number[];
}

declare module '@/cfg' {
  interface Tables {
    gpt_question_direction_db: GPTDirectionRow;
    gpt_question_db: GPTQuestionRow;
  }
}
