import { rows } from '@/cfg';

export default rows('mussel_base_config_db', 'common', [
  {
    id: 1,
    maxRefreshCount: 6,
    refreshCd: 20,
    bestNeedCount: 12,
    moonlightRecoveryDayNum: 7,
    npcWords: [
      '别摇它，它晕。',
      '空的才响，有货的都不吭声。',
      '这只像我二舅，嘴严，心软。',
      '开出什么都别怪它，它也是头一回。',
      '贵的不一定好，好的一定贵。……也不一定。',
      '老师傅今天心情不错，你看它闭得多圆。',
      '我敲了四十年，它们见我都立正。',
      '想买？先跟它对个眼神。',
    ],
  },
]);
