/** A topic for a talk with the chatbot. */
export interface GPTDirectionRow {
  id: number;
  title: string;
  icon: string;
  /** Use of the topic, in one line. */
  desc: string;
  /** First message of the chatbot. */
  originalDesc: string;
}
export interface GPTQuestionRow {
  id: number;
  directionId: number;
  /** 1: offered at random. All others follow an answer. */
  level: number;
  /** Text on the button. */
  questionTitle: string;
  /** Message that the player writes. */
  questionContent: string;
  answer: string;
  /** Answer if the player has asked the same question before in this talk. */
  repeatAnswer?: string;
  /** Answer after the player's first weeks, while a job is open. `%best`: the job that pays best, and what an hour of it brings. */
  skilledAnswer?: string;
  /** Seconds that the chatbot thinks before it answers. */
  waitTime: number;
  nextQuestionIds: number[];
}

declare module '@/cfg' {
  interface Tables {
    gpt_question_direction_db: GPTDirectionRow;
    gpt_question_db: GPTQuestionRow;
  }
}
