import type { JudgementRow, Select4Row, SelectRow } from '@/game/cars/rows';

const LETTERS = 'ABCD';

/** A statement, whether it is true, and the words of 严教练, the driving coach, after a wrong answer. */
export type Statement = readonly [content: string, bRight: boolean, why: string, picture?: string];
/** A question with its right and its wrong answers, and 严教练's words after a mistake. */
export type Choice = readonly [content: string, right: readonly string[], wrong: readonly string[], why: string, picture?: string];

export const judgements = (first: number, list: readonly Statement[]): JudgementRow[] =>
  list.map(([content, bRight, why, picture], i) => ({ id: first + i, content, bRight, why, ...(picture && { picture: `game/theory/${picture}` }) }));

/** Returns rows with the answers in another order for each question, so that nobody passes by always tapping the same letter. */
export const choices = (first: number, list: readonly Choice[]): Select4Row[] =>
  list.map(([content, right, wrong, why, picture], i) => {
    const answers = [...right, ...wrong].map((says, n) => ({ says, bRight: n < right.length }));
    if (right.length > 1) [answers[1], answers[2]] = [answers[2]!, answers[1]!];
    const turned = answers.map((_, n) => answers[(n + ((i * (i + 3)) >> 1)) % answers.length]!);
    return {
      id: first + i,
      content,
      ...(picture && { picture: `game/theory/${picture}` }),
      select1: turned[0]!.says,
      select2: turned[1]!.says,
      select3: turned[2]!.says,
      select4: turned[3]!.says,
      answer: [...LETTERS].filter((_, n) => turned[n]!.bRight).join(''),
      type: right.length > 1 ? 2 : 1,
      why,
    };
  });
/** Returns rows for questions with exactly one right answer. */
export const singles = (first: number, list: readonly Choice[]): SelectRow[] => choices(first, list).map(({ type: _type, ...row }) => row);
