/*
 * Lists the lessons of each course and ties them to it: course 0 becomes lessonId 1. All lessons
 * of a course cost the same fee.
 */
import { courses } from '#content/goods/school/courses';
import { lessonOf } from '#content/goods/school/numbers';
import { rows } from '@/cfg';

export default rows(
  'learn_lesson_db',
  'common',
  courses.flatMap(({ fee, lessons }, course) =>
    lessons.map(([name, keeps], i) => ({ id: lessonOf(course, i), lessonId: course + 1, name, keeps, costCount: fee })),
  ),
);
