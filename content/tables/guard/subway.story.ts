/*
 * Tells how the player becomes a checker at the subway station: a talk with the station master, a
 * deposit and a medical examination, a first shift, and then thirty passengers. It also holds the
 * lines of three special passengers, whose story ids it exports for the table of special types. As
 * in the other story files, `wayIn` gathers the series, its beginnings, the stories and the
 * thanks.
 */
import { asks, BRANCH, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
const FIRST = 221_003_010;
const STATION = 'BuildingSubway2';
const MEETING = 321_005_010;
/** The medical examination. */
export const CHECKUP = 321_005_030;
/** First story of each special passenger with stories of their own. */
export const SUBWAY_STORY = { examinee: 321_005_100, fishmonger: 321_005_200, beggar: 321_005_300 } as const;

/**
 * The texts quote 300 元 and a wait of three days, which are `deposit` and `waitDay` in
 * subway_check_base_config_db, so they must change together. The second step ends when the story
 * `CHECKUP` does, not when the deposit is paid.
 */
const subway: Told = series(621_003_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '安检：',
    title: '会叫的行李',
    shortDesc: '去地铁永兴口找安站长',
    desc: '地铁口的喇叭今天多播了一句：“请不要把鹅放进行李架。鹅，请你也听一下。”',
    ...talkAt(STATION, '鹅的事是真的？', MEETING),
  },
  {
    id: 221_003_020,
    preTitle: '安检：',
    title: '听得见才能上岗',
    shortDesc: '%deposit，%short300',
    desc: '安站长说，安检靠耳朵：门响一声，心里要响两声。耳朵好不好，得医院说了算。',
    tip: '先在地铁永兴口交三百块报名费，再去永兴医院点“入职体检”。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', CHECKUP, 'early'],
    // Leads to the station until the deposit is paid, and then to the doctor.
    receiveTaskPathPointId: 'subwayJoining',
  },
  {
    id: 221_003_030,
    preTitle: '安检：',
    title: '第一班',
    shortDesc: '在地铁站查一班岗',
    desc: '登记本要等三天。安站长说本子不急，急的是本子上那只鹅，它的案子还没结。',
    tip: '体检后第三天，在地铁永兴口点“领上岗证”，再点“去安检”。门响了就跑过去问，屏幕上不对劲的包也问一句。',
    deed: ['MSG_FINISH_SUBWAY_CHECK', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: STATION,
    rewardItems: [[GOLD, 60]],
  },
  {
    id: 221_003_040,
    preTitle: '安检：',
    title: '包里乾坤',
    shortDesc: '检查 %c/%m 位乘客',
    desc: '登记本写满了一页：剪刀四把，蛇一条（自称皮带），鹅一只（自称枕头）。',
    deed: ['MSG_SUBWAY_CHECK_PEOPLE', '', 'ACCUMULATE', 30, 'early'],
    receiveTaskPathPointId: STATION,
    rewardItems: [[GOLD, 120]],
  },
]);
/**
 * No condition is given here, unlike the three beginnings in guard.story.ts.
 */
const subwayBegins = asks(FIRST, [7, 18]);

const { examinee, fishmonger, beggar } = SUBWAY_STORY;
/**
 * A special passenger's later stories follow the first in steps of 10: the fishmonger has
 * 321_005_200, 321_005_210 and 321_005_220. The table of special types works out the same ids, so
 * a story added or moved here must be matched there.
 */
const subwayStories: StoryRow[] = [
  ...story(MEETING, [
    ['an', '小心脚下的缝。……哦，你不坐车。那也小心。'],
    ['role/talk', '广播里说的鹅，是真的？'],
    ['an/tired', '真的。它刷了卡，坐了四站，还给一位老人让了座。'],
    [
      'role/wow',
      '谁放它进来的？',
      [asked('没人查包？', '查包的那位，辞职了。他说，他跟它对视过，下不去手。'), asked('它坐到哪儿了？', '终点站。下车的时候，回头看了我们一眼。')],
    ],
    ['an', '我缺一个人：腿要快，耳朵要灵，见了鹅，心要硬。'],
    ['an/smile', '三百块报名费，一次体检，等三天，领本子。规矩是慢了点，缝就是这么避开的。'],
  ]),
  ...story(CHECKUP, [
    ['tong/tired', '地铁的？……呼。等等，我先……呼。好，你跳两下。'],
    ['role/happy', '（跳了两下。）'],
    ['tong/wow', '你不喘？……你真的不喘。教教我。'],
    ['tong/smile', '耳朵呢？我说个悄悄话，你重复一遍。'],
    ['role/talk', '“晚上想吃面。”'],
    ['tong/happy', '合格！单子三天后到地铁站。我得跑了，楼上还有一……呼。'],
  ]),
  // A student on the way to an examination
  ...story(examinee, [['exam', '九点开考！现在八点五十八！我妈已经替我坐在考场里了！']]),
  ...story(examinee + 10, [['exam', '准考证，铅笔，橡皮，我妈的照片。……好了吗？好了吗好了吗？']]),
  // A fishmonger who jumps the queue
  ...story(fishmonger, [['lubo/happy', '让让！鱼等不了，我先！八斤的鱼！……五斤。三斤半，不能再少了。']]),
  ...story(fishmonger + 10, [['lubo/shy', '查吧查吧。鱼是死的，刀在船上，故事是真的。']]),
  ...story(fishmonger + 20, [['lubo/angry', '排队？你去跟它说排队！……你看，你把它说得翻白眼了。']]),
  // A beggar who doesn't take the train
  ...story(beggar, [['laoqi', '我不坐车。我就是来听听，硬币过安检门，响不响。']]),
  ...story(beggar + 10, [['laoqi/smile', '没响。说明我没钱，安全。……年轻人，给你句值钱的：响的不一定是钱，不响的，一定不是。']]),
];

/**
 * One series serves both him and her; only the number given to `subwayBegins` differs, and
 * beginsHim.ts and beginsHer.ts repeat it.
 */
export default wayIn({
  asksHim: [subwayBegins(31)],
  asksHer: [subwayBegins(43)],
  series: [subway],
  stories: subwayStories,
  thanks: [[221_003_040, 'an/smile', '三十位，都当心了脚下。那只鹅今天自己买了票。']],
});
