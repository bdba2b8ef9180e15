/*
 * Introduces the antiques in a series of two tasks: a meeting with 白先生, which brings 40 gold, and
 * then one finished identification, which brings 60. The call, the talk and the closing thanks are
 * tied to these tasks by their ids.
 */
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
const UNDER_HIS_ROOF = 327_020_010;
/**
 * Id of the first task, shared with the call that begins the series.
 */
const FIRST = 227_020_010;

/** 白先生 introduces the player to his antiques. */
const antiques: Told = series(627_020_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '古玩：',
    title: '屋檐底下',
    shortDesc: '去古玩店找白先生',
    desc: '白先生站在门口看天。他说，你要是没带伞，就……后半句跟云一起飘走了。',
    ...talkAt('NPCantiquerian', '白先生，您找我？', UNDER_HIS_ROOF),
    rewardItems: [[GOLD, 40]],
  },
  {
    id: 227_020_020,
    preTitle: '古玩：',
    title: '问五句',
    shortDesc: '问来一件老物件，拿去鉴定',
    desc: '白先生从不骗人，只是话说一半。后半句，鉴宝阁的七月会替他说。',
    tip: '古玩店点“看古董”，付了鉴宝的钱，东西就归你。先翻过来，专挑毛病问，越问越便宜。再拿到鉴宝阁给七月看。',
    deed: ['MSG_FINISH_TREASURE_IDENTIFY', '', 'ACCUMULATE', 1],
    receiveTaskPathPointId: 'appraisal',
    rewardItems: [[GOLD, 60]],
  },
]);
/**
 * Yields a function, because the same call is needed twice below with a different number.
 */
const antiquesBegin = asks(FIRST, [8, 18]);

/**
 * Told under the id that the first task names in talkAt. The two questions near the end each bring
 * their own answer before the talk goes on.
 */
const antiqueMeetings: StoryRow[] = story(UNDER_HIS_ROOF, [
  ['bai/smile', '进来躲躲。这场雨，看着不大，其实……'],
  ['role/talk', '白先生，这底下没有雨。'],
  ['bai/smile', '哦。那就，等……'],
  [null, '屋檐上落下来一滴水。就一滴，落在你鼻子上。'],
  ['bai/happy', '你看。'],
  ['role/wow', '这句您说完了！'],
  ['bai/shy', '……坐。桌上这只瓶子，你翻过来，底下写着……'],
  ['role/talk', '“可用微波炉”。'],
  ['bai/shy', '那是后人……'],
  [
    'role/smile',
    '它值多少钱？',
    [
      asked('八十？', '（他点了点头，又摇了摇头。）八十，是问五句话的价。它值多少，得看你问……'),
      asked('一百万？', '（他把茶放下了。）开口这么大，是没翻过来看。看过的人，都……'),
    ],
  ],
  ['bai/smile', '头一回，鉴宝的钱算我的。记着：好处问了要加钱，毛病问了才……'],
  ['role/happy', '才便宜。我替您说了。'],
]);

/**
 * The thanks belong to the second task, so their id must stay equal to the one in the series.
 */
export default wayIn({
  asksHim: [antiquesBegin(74)],
  asksHer: [antiquesBegin(73)],
  series: [antiques],
  stories: antiqueMeetings,
  thanks: [[227_020_020, 'bai/smile', '后半句她替我说了？那我就说前半句：拿着，往后要是下雨……']],
});
