/** Four answers. A star marks the right one. */
export type Choice = readonly [string, string, string, string];
/** `Chat`: messages that the player can write to the class about a question. `Hint`: the classmate who answers, and the hint. */
type Chat = readonly [string, string, string];
type Hint = readonly [who: string, says: string];

export interface Asked {
  content: string;
  answers: Choice;
  /** Written on the board after the right letter: one more fact, for which the test can ask. */
  explain: string;
  /** Remark of 文老师, the teacher, while she writes the answer on the board. */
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
  /** Days of the week: 1 for Monday to 7 for Sunday. Empty for every day. */
  days: readonly number[];
  /** 元 for a lesson. */
  fee: number;
  /** Skill points that the player must have. */
  needs?: number;
  /** The item that the player gets at the end. */
  certificate: { name: string; icon: string; desc: string };
  /** `keeps`: the words that 文老师 leaves on the board when she wipes it. */
  lessons: readonly (readonly [name: string, keeps: string, questions: readonly Asked[]])[];
  test: readonly (readonly [content: string, answers: Choice])[];
}
