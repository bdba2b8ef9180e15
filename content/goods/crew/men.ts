import type { WorkerRates, WorkerRow, WorkerStateRow } from '@/game/contractor/rows';
import { afterWork } from './stories';

/**
 * A worker with these rates works well for about half a minute, then tired for half as long. In the third such round he gets bored, unless the player
 * sends him to rest in time.
 */
const steady: WorkerRates = {
  consumeRatio: 3.6,
  resumeRatioBadState: 7.5,
  restResumeRatio: 5.5,
  boredomDuration: 12,
  moveSpeedGoodState: [136, 109, 90],
  moveSpeedBadState: 42,
  brikAmoutsGoodState: [4, 4, 3],
  brickAmountsBadState: [3, 3, 2],
};
const quick: WorkerRates = {
  ...steady,
  consumeRatio: 4.6,
  restResumeRatio: 7,
  boredomDuration: 15,
  moveSpeedGoodState: [160, 126, 97],
  brikAmoutsGoodState: [3, 3, 3],
  brickAmountsBadState: [2, 2, 2],
};
const careful: WorkerRates = {
  ...steady,
  consumeRatio: 3.1,
  boredomDuration: 10,
  moveSpeedGoodState: [142, 112, 88],
  moveSpeedBadState: 46,
  brikAmoutsGoodState: [3, 3, 3],
};
const seasoned: WorkerRates = {
  ...steady,
  consumeRatio: 2.7,
  resumeRatioBadState: 6,
  restResumeRatio: 4.5,
  boredomDuration: 8,
  moveSpeedGoodState: [123, 105, 92],
  moveSpeedBadState: 45,
  brikAmoutsGoodState: [4, 4, 4],
};

const man = (
  id: 1 | 2 | 3 | 4,
  name: string,
  rates: WorkerRates,
  more: Omit<WorkerRow, keyof WorkerRates | 'id' | 'name' | 'headIcon' | 'spineId' | 'animPlayRatioName' | 'brickOffsetX' | 'walkOutChatId'>,
): WorkerRow => ({
  id,
  name,
  headIcon: `portrait/NPCBrickWorker${id}/face`,
  spineId: `NPCBrickWorker${id}`,
  brickOffsetX: 0,
  animPlayRatioName: `worker${id}`,
  walkOutChatId: 408_000_000 + 10_000 * id + 9990,
  ...rates,
  ...more,
});

/**
 * The four workers of the site. `workerChangeStateWord` has one line each for: lively, tired, lively, tired, lively, tired, bored, at rest, too hot,
 * cold.
 */
export const men: readonly WorkerRow[] = [
  man(1, '石大勇', steady, {
    beginWord: '哈哈，开搬！砖先笑的。',
    workerChangeStateWord: [
      '哈哈，浑身是劲！',
      '笑……笑不动了。',
      '再来！这块长得像我。',
      '砖怎么越搬越像砖。',
      '最后一口气，哈哈！',
      '哈……哈……',
      '没人笑，搬着没意思。',
      '我歇会儿，笑话别跑。',
      '哈哈，太阳盯上我了。',
      '阿嚏！哈哈，阿嚏！',
    ],
    happyWord: ['哈哈，这工钱会笑！', '我儿子有新鞋了！', '哈哈，头儿，你笑一个！'],
    slientWord: ['哈……也行吧。', '这个笑话有点短。'],
    coldRatio: 0.15,
    heatstrokeRatio: 0.2,
    coldRecoveryTime: [12, 24],
    heatstrokeRecoveryTime: [12, 20],
    atHome: '睡着了也在笑，上铺的床板有意见。',
    storyIds: [...afterWork[1]],
  }),
  man(2, '柳小顺', quick, {
    beginWord: '她今天会路过工地吗？',
    workerChangeStateWord: [
      '腿轻，心也轻！',
      '她怎么还没回我……',
      '多搬一趟，攒花钱！',
      '胳膊在，魂不在了。',
      '搬完就去找她！',
      '她说我晒黑了……',
      '砖不懂爱情。',
      '歇会儿，看眼手机。',
      '心热，头也热。',
      '阿嚏！是她想我了？',
    ],
    happyWord: ['够请她看场电影了！', '头儿，喜酒你坐头桌！', '两碗面都加蛋！'],
    slientWord: ['请她喝水也行……', '她应该不爱看电影。'],
    coldRatio: 0.3,
    heatstrokeRatio: 0.2,
    coldRecoveryTime: [12, 24],
    heatstrokeRecoveryTime: [12, 24],
    atHome: '枕头底下压着一张电影票，日期是上个月的。',
    storyIds: [],
  }),
  man(3, '高老三', careful, {
    beginWord: '云我数过了，开工吧。',
    workerChangeStateWord: [
      '趁云没看见，快搬。',
      '那是云，还是烟？',
      '早干完，早回家。',
      '腰知道，要下雨了。',
      '最后几趟，别下啊。',
      '湿着回家要挨问的。',
      '心里不踏实，搬不动。',
      '我蹲会儿，看着天。',
      '草帽挡不住这太阳。',
      '完了，回家怎么说……',
    ],
    happyWord: ['回家有热饭吃了！', '这钱，干的，没湿。', '她今天准给我留灯。'],
    slientWord: ['这数，她会问的。', '回家我少说两句。'],
    coldRatio: 0.45,
    heatstrokeRatio: 0.1,
    coldRecoveryTime: [20, 36],
    heatstrokeRecoveryTime: [12, 20],
    atHome: '床头挂着两把伞，窗户关了三遍。',
    storyIds: [...afterWork[3]],
  }),
  man(4, '闵师傅', seasoned, {
    beginWord: '早年开工，先敬砖一杯。',
    workerChangeStateWord: [
      '早年没手套，照样搬。',
      '早年这会儿，该喝茶了。',
      '看好，腰要这么使。',
      '早年的砖，轻一两。',
      '手艺不在快。',
      '早年我走得也快。',
      '没人问我早年的事。',
      '坐。茶凉了才好喝。',
      '早年也有这么毒的日头。',
      '早年着凉，喝碗姜汤。',
    ],
    happyWord: ['早年没这么实在的头儿。', '给茶壶配个新盖。', '你像早年的人。'],
    slientWord: ['早年……算了，喝茶。', '嗯。数我会数。'],
    coldRatio: 0.2,
    heatstrokeRatio: 0.4,
    coldRecoveryTime: [16, 30],
    heatstrokeRecoveryTime: [20, 36],
    atHome: '他的茶壶有自己的枕头。',
    storyIds: [],
  }),
];

/** Effects of loyalty in the long project: a factor on the walking speed, and bricks added to each load. */
const bands: [from: number, to: number, pace: number, load: number][] = [
  [0, 19, 0.8, 0],
  [20, 59, 0.9, 0],
  [60, 149, 1, 0],
  [150, 999, 1.08, 1],
];
/** Factors for the long project, in which a day is longer than a shift: workers walk slower, tire more slowly, and stay bored longer. */
const ALL_DAY = { pace: 0.78, tires: 0.67, bored: 1.6 } as const;
const rounds = (values: readonly number[], change: (value: number) => number) => values.map(change) as [number, number, number];

export const byLoyalty: readonly WorkerStateRow[] = men.flatMap((worker) =>
  bands.map(([from, to, pace, load], i) => {
    const { consumeRatio, resumeRatioBadState, restResumeRatio, boredomDuration } = worker;
    return {
      id: 10 * worker.id + i + 1,
      workerId: worker.id,
      favorabilityRange: [from, to],
      consumeRatio: consumeRatio * ALL_DAY.tires,
      resumeRatioBadState: resumeRatioBadState * ALL_DAY.tires,
      restResumeRatio,
      boredomDuration: boredomDuration * ALL_DAY.bored,
      moveSpeedGoodState: rounds(worker.moveSpeedGoodState, (speed) => Math.round(speed * pace * ALL_DAY.pace)),
      moveSpeedBadState: Math.round(worker.moveSpeedBadState * pace * ALL_DAY.pace),
      brikAmoutsGoodState: rounds(worker.brikAmoutsGoodState, (bricks) => bricks + load),
      brickAmountsBadState: worker.brickAmountsBadState,
    };
  }),
);
