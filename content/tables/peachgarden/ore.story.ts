/*
 * Teaches mining in three steps: hear 柴叔 out about a stone that is too heavy, dig once in the
 * valley, then purify once at the workshop. `wayIn` gathers the steps, the ways to begin, the talk
 * and the thanks that follow the last step.
 */
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

/**
 * The series starts with this step and `oreBegins` asks for it, so both use the one id.
 */
const FIRST = 226_005_010;
const VALLEY = 'BuildingPeachGarden';
/**
 * Joins the first step to its talk: `talkAt` stores the id, and `story` files the lines under it.
 */
const HEAVY = 326_005_010;
/**
 * The hoe is the reward of the first step, so the player has one before the second sends them
 * digging.
 */
const [GOLD, HOE] = [2, 9301];

/** How the player begins to mine: 柴叔 has stones that weigh more than they should. */
const ore: Told = series(626_005_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '矿石：',
    title: '太重的石头',
    shortDesc: '去老柴废品站找柴叔',
    desc: '柴叔的秤坏了。不是秤坏了，是有块石头说自己三斤，秤说它十一斤，两边都不肯让。',
    ...talkAt('BuildingRecycle', '谁跟谁吵架呢？', HEAVY),
    rewardItems: [[HOE, 1]],
  },
  {
    id: 226_005_020,
    preTitle: '矿石：',
    title: '洞后面有桃花',
    shortDesc: '进桃源挖一趟矿',
    desc: '东山有个洞，窄得要侧着身子走。走着走着，有一瓣桃花落在肩膀上。冬天。',
    tip: '桃源早上七点到下午六点能进，一趟两个钟头。灯亮得越多，离矿越近，这时候按“探测”。',
    deed: ['MSG_FINISH_PEACH_GARDEN_DIG', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: VALLEY,
    rewardItems: [[GOLD, 20]],
  },
  {
    id: 226_005_030,
    preTitle: '矿石：',
    title: '石头得洗个澡',
    shortDesc: '到矿石坊碎矿提纯',
    desc: '石头身上全是泥，脾气也不好。柴婶说先别卖，洗干净了，它自己会报价。',
    tip: '肥皂滑到绿色里点一下，洗得又净又不掉渣。见好就收。',
    deed: ['MSG_FINISH_PEACH_GARDEN_PURIFY', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: 'BuildingOreWorkshop',
    rewardItems: [[GOLD, 40]],
  },
]);
/**
 * Binds the step and the range 7 to 17; he and she then get the same 24.
 */
const oreBegins = asks(FIRST, [7, 17]);

const oreMeetings: StoryRow[] = story(HEAVY, [
  ['chai/angry', '它说三斤！你掂掂！'],
  ['role/wow', '……它里头是不是藏了个人？'],
  ['chai/talk', '藏了矿。我年轻时候在东山，一锄头下去，亮了。我以为我见着神仙，其实是见着铁。'],
  ['chaishen/smile', '他见着神仙也得先上秤。'],
  [
    'role/smile',
    '那山里还有吗？',
    [
      asked('您带我去？', '（他看了看自己的腰。）你先去。我在这儿，给你看着秤。', 'chai'),
      asked('怎么找得着？', '走。灯亮就走直，灯暗就拐弯。跟找媳妇一样。', 'chai'),
    ],
  ],
  ['chai/smile', '锄头拿着，柄是新的，脾气是旧的。碰上鼹鼠，先道歉。'],
]);

export default wayIn({
  asksHim: [oreBegins(24)],
  asksHer: [oreBegins(24)],
  series: [ore],
  stories: oreMeetings,
  thanks: [[226_005_030, 'chai/smile', '洗干净了，它说自己四斤，秤也说四斤。两边都让了。']],
});
