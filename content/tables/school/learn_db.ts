/*
 * Makes one row for each course, numbered by its position. Lessons and test questions point to id
 * i + 1 as their lessonId, and the reward is the certificate made for the same position, so moving
 * a course in the list changes all of these.
 */
import { courses } from '#content/goods/school/courses';
import { certificateOf } from '#content/goods/school/numbers';
import { rows } from '@/cfg';

/**
 * A course without needs gets condition type 0; needs of 2 gives type 1 with 2 as its parameter.
 */
export default rows(
  'learn_db',
  'common',
  courses.map(({ name, icon, days, needs = 0 }, i) => ({
    id: i + 1,
    name,
    icon: `icon/${icon}`,
    titleSp: `icon/${icon}`,
    pptSp: `icon/${icon}`,
    teacherSpine: 'NPCTeacher',
    condition: '',
    openDays: days,
    lessonUseTime: 2,
    testUseTime: 1,
    testCost: 30,
    testQuestionNum: 10,
    testConditionType: needs ? 1 : 0,
    testConditionParam: needs,
    skill: 1,
    rewardId: certificateOf(i),
    rewardCount: 1,
  })),
);
