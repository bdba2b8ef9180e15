import type { Asked, Choice } from './course';
import { courses } from './courses';

// Courses, lessons and questions are counted from 0 here.
export const lessonOf = (course: number, lesson: number): number => (course + 1) * 10 + lesson + 1;
export const questionOf = (course: number, lesson: number, question: number): number => 10_000 + lessonOf(course, lesson) * 10 + question + 1;
export const testQuestionOf = (course: number, question: number): number => (course + 1) * 100 + question + 1;
export const certificateOf = (course: number): number => 134_010_001 + course;

/** Returns the rows that `make` builds for the questions of all lessons. */
export const questions = <T>(make: (question: Asked, course: number, lesson: number, i: number) => readonly T[]): T[] =>
  courses.flatMap(({ lessons }, course) =>
    lessons.flatMap(([, , asked], lesson) => asked.flatMap((question, i) => make(question, course, lesson, i))),
  );

/** Returns the columns for the answers. `place`: where the right one goes, from 0, so that it isn't always in the middle. */
export function answerOf(answers: Choice, place?: number) {
  const right = answers.findIndex((says) => says.startsWith('*'));
  const says = answers.map((one) => one.replace('*', ''));
  const at = place ?? right;
  [says[at], says[right]] = [says[right]!, says[at]!];
  const [select1, select2, select3, select4] = says as [string, string, string, string];
  return { select1, select2, select3, select4, answerId: (at + 1) as 1 | 2 | 3 | 4 };
}
