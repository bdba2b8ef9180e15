import type { StoryRow } from '@/game/story/rows';
import { asks, BRANCH, series, talkAt } from '../series/series';
import { asked, story } from '../talk';

const [FIRST, GOSSIP] = [214_041_010, 314_041_010];

/** Leads the player to the first meal with a heroine, after many talks with her in the street. */
export const sitDown = series(614_041_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '翟姨：',
    title: '关于你的消息',
    shortDesc: '去一元公厕找翟姨',
    desc: '翟姨托人带话：有条消息是说你的，已经卖了三回，想请你本人也来听听，不收钱。',
    ...talkAt('BuildingToilet', '说我什么了', GOSSIP),
  },
  {
    id: 214_041_020,
    preTitle: '两个人：',
    title: '坐下来说',
    shortDesc: '请她好好吃一顿饭',
    desc: '站着说话，话是轻的。坐下来，中间放一盘热的，话就有地方放了。',
    tip: '跟熟的人说“请你吃饭”，她就跟着你走，还会说想去哪儿吃。想换一家，到了门口问她一声。',
    receiveTaskPathPointId: 'mealFriend',
    deed: ['MSG_TREAT_SOMEBODY', '*', 'ACCUMULATE', 1, 'early'],
    rewardItems: [[2, 80]],
  },
]);
/** The player knows one of the heroines well enough to invite her to a meal. */
const someone = [4, 11, 18].map((npc) => `LOVE(${npc})>=13`).join('||');
export const sitDownBegins = asks(FIRST, [9, 18], `[${someone}]&&TREATING==0`);

export const sitDownStories: readonly StoryRow[] = story(GOSSIP, [
  ['zhai/happy', '来了！都说你跟她站在街边说话，一站一个钟头，就是不坐下。'],
  ['role/shy', '……也没说什么。'],
  [
    'zhai/wow',
    '没说什么说了一个钟头？那要是说点什么，不得到天亮！',
    [
      asked('坐哪儿好？', '你说请她吃饭，她就跟着走。路过哪家，问一声。她眼睛比嘴快。'),
      asked('这也能卖钱？', '一块一条！你请了她，我就得改口，这条就不值钱了。我认了。'),
    ],
  ],
  ['zhai/smile', '刀叉西餐有蜡烛，一锅永兴有热气。都行。就是别再站着了，我看着腰疼。'],
]);
