/*
 * Holds the settings of the producer game in a single row.
 */
import { rows } from '@/cfg';

/**
 * The three score weights add up to 100. testNeedSkill matches SKILL>=6 in the job's condition, so
 * the two should change together.
 */
export default rows('producer_base_config_db', 'common', [
  {
    id: 1,
    openEndTime: 18,
    testNeedSkill: 6,
    profitToBudget: 0.25,
    pointScoreWeights: [30, 30, 40],
    fireFailCount: 3,
    personalIncomeRatio: 0.022,
    eventTrigTime: [7, 10],
    speedEffect: [60, 0.01],
    recruitMaxNum: 8,
    visions: [
      '我有一个愿景！……忘了。',
      '能不能再大气一点？',
      '加个排行榜！给椅子也加！',
      '我昨晚没睡，你们也可以。',
      '这个按钮，能不能笑？',
      '我不懂，但我有感觉。',
      '大家随便改，我都想改回来。',
      '谁动了我的愿景？',
    ],
  },
]);
