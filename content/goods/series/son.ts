/*
 * Builds the son's first day as a chain of four steps: ask for work, carry bricks, eat, find a
 * bed. Base task ids come from the position in the list: the third step has i = 2 and gets
 * 606_101_010 + 20 = 606_101_030. The shift and the bed are marked 'early', so a player who takes
 * a bed before the meal has it counted once that step begins.
 */
import { join, MAIN, series } from './series';

const BUN = 104001001;
const NOODLES = 104001014;
/**
 * Stands where an item id stands in a reward pair, so `[GOLD, 10]` goes through `rewardItems` just
 * like `[BUN, 3]`.
 */
const GOLD = 2;

/** The son's main line. */
export const son = join(
  // The day of arrival: work, food, a bed.
  series(606_101_010, MAIN, [
    {
      id: 1051,
      preTitle: '落脚：',
      title: '找个姓苗的',
      shortDesc: '去人才市场问苗姐要份活',
      desc: '妈妈说，人才市场有个姓苗的，给人找活不收钱。姓苗的没说，她看人只看一眼。',
      tip: '点一下这条，脚自己会认路。',
      deed: ['MSG_FINISH_STROY', '', 'EQUAL', 306_101_010],
      receiveTaskPathPointId: 'BuildingTalentMarket',
      executeTaskNpcTag: 'BuildingTalentMarket',
      executeTitle: '我来找活',
      executeTaskStoryId: 306_101_010,
      rewardItems: [[BUN, 3]],
    },
    {
      id: 1052,
      preTitle: '落脚：',
      title: '第一班砖',
      shortDesc: '给雷叔搬一班砖 %c/%m',
      desc: '苗姐的板子上钉着雷叔的条子：两个钟头，头一班保底四十。字写得像吼出来的。',
      tip: '在人才市场看招聘板，或者直接去永兴工地。',
      deed: ['MSG_FINISH_JOB', '2', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'BuildingConstrabutionSite',
      rewardItems: [[GOLD, 10]],
    },
    {
      id: 1053,
      preTitle: '落脚：',
      title: '先把肚子哄好',
      shortDesc: '吃到饱腹 %c/%m',
      desc: '搬完砖，肚子比工头还会吼。袁嫂的包子两块一个，破了皮的她不卖，她送。',
      tip: '买来的吃的在背包里，点开就能吃。',
      deed: ['MSG_PLAYER_STATE', '2', 'GREATOREQUAL', 55],
      receiveTaskPathPointId: 'NPCBaozi',
      rewardItems: [[NOODLES, 1]],
    },
    {
      id: 1054,
      preTitle: '落脚：',
      title: '今晚睡哪儿',
      shortDesc: '去好再来宾馆订一张床',
      desc: '“再”字的灯管坏了，远看是“好来宾馆”。宋姐说新来的头一晚不收钱，住不住都可以坐。',
      tip: '第一天的大通铺不要钱。晚上九点以后就只剩长椅了。',
      deed: ['MSG_SELECT_HOTEL', '', 'ACCUMULATE', 1, 'early'],
      receiveTaskPathPointId: 'BuildingHotel',
      rewardItems: [[GOLD, 10]],
    },
  ]),
);
