/** Four answers; a star stands before the right one. */
export type Choice = readonly [string, string, string, string];
/** A message that the player can write to the class about a question, with the classmate and the hint that he answers. */
type Chat = readonly [string, string, string];
type Hint = readonly [who: string, says: string];

export interface Asked {
  content: string;
  answers: Choice;
  /** After the right letter, on the board: one thing more, of which the test makes something. */
  explain: string;
  /** 文老师, as she writes it on the board. */
  teacher: string;
  chat: Chat;
  hint: Hint;
}
export const asked = (content: string, answers: Choice, explain: string, teacher: string, chat: Chat, hint: Hint): Asked => ({
  content,
  answers,
  explain,
  teacher,
  chat,
  hint,
});

export interface Course {
  name: string;
  icon: string;
  /** Monday 1 … Sunday 7; none: every day. */
  days: readonly number[];
  /** 元 for a lesson. */
  fee: number;
  /** Skill points that one brings along. */
  needs?: number;
  /** The keepsake at the end. */
  certificate: { name: string; icon: string; desc: string };
  /** `keeps`: the words that 文老师 leaves on the board when she wipes it. */
  lessons: readonly (readonly [name: string, keeps: string, questions: readonly Asked[]])[];
  test: readonly (readonly [content: string, answers: Choice])[];
}
