import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { extractOne } from '@/zvframework/tools/random';
import type { JudgementRow, Select4Row, SelectRow } from '../rows';

/** A question of a test; `chosen`: the player's answers, 1 to 4. */
export interface Question {
  kind: 'judge' | 'single' | 'several';
  row: JudgementRow | SelectRow | Select4Row;
  says: readonly string[];
  /** Letters of the right answers. */
  right: string;
  chosen: number[];
  /** The answer can't be changed any more, and counts. */
  bSelected: boolean;
}

type Bank = 'driving_test_test1_judgement_db' | 'driving_test_test1_select_db' | 'driving_test_test4_judgement_db' | 'driving_test_test4_select_db';

/** Draws ids from a table without repetition. Questions of the last test come only if no others are left. */
function draw(bank: Bank, among: readonly { id: number }[], count: number): number[] {
  const last = game.mgrDrivingTest.lastPaper[bank] ?? [];
  const fresh = among.map(({ id }) => id).filter((id) => !last.includes(id));
  const known = last.filter((id) => among.some((row) => row.id === id));
  return Array.from({ length: count }, () => extractOne(fresh.length ? fresh : known)).filter((id) => id !== undefined);
}

const judged = (row: JudgementRow): Question => ({
  kind: 'judge',
  row,
  says: ['正确', '错误'],
  right: row.bRight ? 'A' : 'B',
  chosen: [],
  bSelected: false,
});
const chosen = (row: SelectRow, kind: Question['kind']): Question => ({
  kind,
  row,
  says: [row.select1, row.select2, row.select3, row.select4],
  right: row.answer,
  chosen: [],
  bSelected: false,
});

const JUDGED = 5;
const SEVERAL = 5;

/** Draws the questions of subject 1: first statements that are right or wrong, then questions with one right answer. */
export function drawSubject1(count: number): Question[] {
  const judgements = draw('driving_test_test1_judgement_db', Object.values(cfg.get_driving_test_test1_judgement_db_map()), JUDGED);
  const selects = draw('driving_test_test1_select_db', Object.values(cfg.get_driving_test_test1_select_db_map()), count - JUDGED);
  game.mgrDrivingTest.lastPaper = { driving_test_test1_judgement_db: judgements, driving_test_test1_select_db: selects };
  return [
    ...judgements.map((id) => judged(cfg.get_driving_test_test1_judgement_db(id)!)),
    ...selects.map((id) => chosen(cfg.get_driving_test_test1_select_db(id)!, 'single')),
  ];
}
/** Draws the questions of subject 4: statements, then questions with several right answers, then those with one. */
export function drawSubject4(count: number): Question[] {
  const rows = Object.values(cfg.get_driving_test_test4_select_db_map());
  const of = (type: Select4Row['type']) => rows.filter((row) => row.type === type);
  const judgements = draw('driving_test_test4_judgement_db', Object.values(cfg.get_driving_test_test4_judgement_db_map()), JUDGED);
  const several = draw('driving_test_test4_select_db', of(2), SEVERAL);
  const singles = draw('driving_test_test4_select_db', of(1), count - JUDGED - SEVERAL);
  game.mgrDrivingTest.lastPaper = { driving_test_test4_judgement_db: judgements, driving_test_test4_select_db: [...several, ...singles] };
  return [
    ...judgements.map((id) => judged(cfg.get_driving_test_test4_judgement_db(id)!)),
    ...several.map((id) => chosen(cfg.get_driving_test_test4_select_db(id)!, 'several')),
    ...singles.map((id) => chosen(cfg.get_driving_test_test4_select_db(id)!, 'single')),
  ];
}

export const rightAnswers = ({ right }: Question): number[] => [...right].map((letter) => 'ABCD'.indexOf(letter) + 1);
/** Whether the player has chosen all right answers and no others. */
export const isRight = (question: Question): boolean => {
  const right = rightAnswers(question);
  return question.chosen.length === right.length && question.chosen.every((answer) => right.includes(answer));
};
