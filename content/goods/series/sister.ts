/*
 * Builds the opening of the sister's main line: a bed for the night, a talk about work, a first
 * shift, a meal. `series` turns the steps into linked plot rows and the base tasks that count
 * them. The list order sets `nextId`, so the bed comes before the job, and the last step has no
 * successor. `join` passes on only `plot` and `base`, so a `when` set on the inner series would
 * not reach the result.
 */
import { join, MAIN, series } from './series';

/**
 * Item id for the first half of a `rewardItems` pair; the second half is the number, so `[BUN, 4]`
 * gives four.
 */
const BUN = 104001001;
const NOODLES = 104001014;
const GOLD = 2;

/** The sister's main line. */
export const sister = join(
  // The evening of arrival, and the first day for two.
  series(606_201_010, MAIN, [
    {
      id: 30_000_000,
      preTitle: '姐弟：',
      title: '两个人一张床',
      shortDesc: '在好再来宾馆落脚',
      desc: '街灯一盏一盏亮了，小满一盏一盏地数。得在他数完之前，找个能睡觉的地方。',
      tip: '晚上九点，街上的店就关门了。',
      deed: ['MSG_SELECT_HOTEL', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'BuildingHotel',
      rewardItems: [[BUN, 4]],
    },
    {
      id: 30_000_010,
      preTitle: '姐弟：',
      title: '找个姓苗的',
      shortDesc: '去人才市场问苗姐要份活',
      desc: '宋姐说，找活就找人才市场的苗姐，她看人只看一眼。小满问，那我们两个人，是不是看两眼？',
      tip: '点一下这条，脚自己会认路。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_201_010],
      receiveTaskPathPointId: 'BuildingTalentMarket',
      executeTaskNpcTag: 'BuildingTalentMarket',
      executeTitle: '我来找活',
      executeTaskStoryId: 306_201_010,
      rewardItems: [[BUN, 4]],
    },
    {
      id: 30_000_020,
      preTitle: '姐弟：',
      title: '第一班砖',
      shortDesc: '给雷叔搬一班砖 %c/%m',
      desc: '雷叔的条子上写着“只要有力气的”，没写只要男的。小满检查了两遍。',
      tip: '在人才市场看招聘板，或者直接去永兴工地。',
      deed: ['MSG_FINISH_JOB', '2', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'BuildingConstrabutionSite',
      rewardItems: [[GOLD, 10]],
    },
    {
      id: 30_000_030,
      preTitle: '姐弟：',
      title: '先把肚子哄好',
      shortDesc: '吃到饱腹 %c/%m',
      desc: '小满的本子上写着：姐姐今天说“不饿”，一共五次。袁嫂的包子两块一个，破了皮的她送。',
      tip: '买来的吃的在背包里，点开就能吃。',
      deed: ['MSG_PLAYER_STATE', '2', 'GREATOREQUAL', 55],
      receiveTaskPathPointId: 'NPCBaozi',
      rewardItems: [[NOODLES, 1]],
    },
  ]),
);
