import { rows } from '@/cfg';

export default rows('producer_base_config_db', 'common', [
  {
    id: 1,
    openEndTime: 18,
    testNeedSkill: 6,
    profitToBudget: 0.25,
    pointScoreWeights: [30, 30, 40],
    fireFailCount: 3,
    personalIncomeRatio: 0.03,
    eventTrigTime: [8, 12],
    speedEffect: [60, 0.01],
    recruitMaxNum: 8,
  },
]);
