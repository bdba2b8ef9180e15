/*
 * Offers enrolment in the evening school from day 15, between 13:00 and 18:00, and adds lines that
 * tell early and late visitors when to come.
 */
import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

/**
 * The option's hours, the HOUR limits and texts of the moments, and openEndTime in learn_config_db
 * all state the same times and must change together.
 */
export default wayIn({
  offers: {
    enrol: {
      id: 534_010_010,
      name: '夜校报名',
      Condition: 'DAY>=15',
      hours: { from: 13, to: 18 },
      does: ['MSG_PASS_LEARN_TEST'],
      effects: [{ ...opens('vLearnDialog'), check: { verb: 'school.enrol' } }],
    },
  },
  talk: [[136, '', [], ['enrol']]],
  moments: [
    [136, 'DAY>=15&&HOUR<13', '夜校报名 13:00-18:00。现在来的，都是小朋友。'],
    [136, 'DAY>=15&&HOUR>=18', '夜校报名 13:00-18:00。今天的，已经坐满了。'],
    [136, 'WEEKDAY>0&&WEEKDAY<6&&HOUR>=13&&HOUR<18', '放学铃一响，整条街都年轻了。'],
    [136, 'WEEKDAY==0&&HOUR>=13&&HOUR<18', '礼拜天，铃也歇着。夜校照样报名。'],
    [136, 'DAY>=15&&HOUR<13', '白天的桌子归孩子。大人的课，下午一点起。'],
    [136, 'DAY>=15&&HOUR>=18', '灯还亮着，课已经开讲了。明天早点来。'],
  ],
});
