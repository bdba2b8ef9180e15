import { LICENCE } from '#content/goods/driving/coach';
import { asks, BRANCH, type Step, series } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';

const [FIRST, FETCHES] = [218_001_010, 218_001_070];
const MEETING = 318_002_010;
const SCHOOL = 'NPCDrivingCoach';

/** Returns the step for a subject of the driving test: the player practises, books the test, waits four days and passes. */
const subject = (id: number, n: 2 | 3 | 4, title: string, desc: string, tip: string, more: Partial<Step> = {}): Step => ({
  id,
  preTitle: '学车：',
  title,
  shortDesc: `通过科目${'二三四'[n - 2]}，%exam`,
  desc,
  tip,
  deed: [`MSG_FINISH_DRIVING_TEST${n}`, '', 'ACCUMULATE', 1, 'early'],
  receiveTaskPathPointId: SCHOOL,
  ...more,
});

/** The player has stopped the car of 严教练, the driving coach, which rolled down the hill, and learns to drive. */
const driving = series(618_001_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '学车：',
    title: '车自己来了',
    shortDesc: '去永兴驾校找严教练',
    desc: '一辆白车慢慢从坡上溜下来，车里没有人，仪表台上有一杯茶。你用手扶了它一把，它就停了。坡顶上有人喊：“别动！……它挑中你了。”',
    tip: '严教练上午十点到下午五点都在永兴驾校门口。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', MEETING],
    receiveTaskPathPointId: SCHOOL,
    executeTaskNpcTag: SCHOOL,
    executeTitle: '您的车……',
    executeTaskStoryId: MEETING,
  },
  {
    id: 218_001_020,
    preTitle: '学车：',
    title: '先做卷子',
    shortDesc: '模拟考试考到90分',
    desc: '报名五百，每门考试七十五，四门加起来正好八百。先做模拟卷，错了严教练当场告诉你。',
    tip: '跟严教练说话，点“报名学车”，再点“模拟考试”。二十道题，最多错两道。',
    deed: ['MSG_SIMULATION_DRIVING_TEST1', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: SCHOOL,
  },
  {
    id: 218_001_030,
    preTitle: '学车：',
    title: '四天以后',
    shortDesc: '考过科目一，%exam',
    desc: '预约了考试，要等四天。车要歇，人也要练。日子到了，严教练会发消息。',
    tip: '跟严教练说话，点“预约考试”。等的这几天，活照干，饭照吃。',
    deed: ['MSG_FINISH_DRIVING_TEST1', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: SCHOOL,
    rewardItems: [[2, 30]],
  },
  subject(
    218_001_040,
    2,
    '停车是一杯茶',
    '严教练把自己的杯子放上仪表台：“端得稳，就停得进。”场地边上那只猫，已经挑好了看戏的位置。',
    '先练，再约，再等四天。系安全带，挂D挡，轻轻给油。',
    { rewardItems: [[2, 40]] },
  ),
  subject(
    218_001_050,
    3,
    '全城最慢的人',
    '出了驾校的门，就是永兴。人、鸭子、汤、赶着上学的，全在路上。谁都不让谁考驾照，只有你得让着他们。',
    '起步先打左转灯，斑马线前先点一下刹车。',
    { rewardItems: [[2, 50]] },
  ),
  subject(218_001_060, 4, '最后一张纸', '前三门考手脚，这一门考人。有的题不止一个答案，跟路上一样。', '多选题选完，翻到别的题才算答完。', {
    rewardItems: [[2, 60]],
    brachStartIds: [FETCHES],
    brachCondition: ['DRIVING==4'],
  }),
]);
/** The step for a player who didn't collect the licence right after the last test. */
const licence = series(618_001_110, BRANCH, [
  {
    id: FETCHES,
    preTitle: '学车：',
    title: '就差一张照片',
    shortDesc: '找严教练领驾照',
    desc: '四门都过了。证压在严教练的茶杯底下，他说不急，车说急。',
    tip: '跟严教练说话，点“领驾照”。有了驾照，才能买车、开出租。',
    deed: ['MSG_USE_OFFER', String(LICENCE), 'ACCUMULATE', 1],
    receiveTaskPathPointId: SCHOOL,
  },
]);
/** 严教练 invites the player by day, while he is at the driving school. A player who has already enrolled isn't invited. */
const drivingBegins = asks(FIRST, [10, 16], 'DRIVING==0');

const drivingMeeting = story(MEETING, [
  ['yan', '手刹我拉了。它自己松的。二十年了，它就松过三回。'],
  ['role/wow', '前两回呢？'],
  ['yan/smile', '一个现在开公交，一个娶了我妹妹。'],
  [
    'yan',
    '好车。……我说车。你，会开吗？',
    [asked('不会', '（严教练点点头。）好。会的人我还得先教他忘掉。'), asked('坐过', '（严教练点点头。）坐过也算。菜也是先吃过，才会做的。')],
  ],
  ['role/shy', '学车……贵吗？'],
  ['yan', '报名五百，考一门七十五。教到会为止。你学得慢，我亏；你学得快，车亏。'],
  ['yan/smile', '先说好，我只夸车。哪天我夸了你，你就可以走了。'],
]);

export default wayIn({
  asksHim: [drivingBegins(11)],
  asksHer: [drivingBegins(8)],
  series: [driving, licence],
  stories: drivingMeeting,
  thanks: [
    [218_001_060, 'yan/happy', '……这车，开得真好。（他看了你一眼）我说的是车。'],
    [FETCHES, 'yan/smile', '收好。慢一点开，路又不会跑。'],
  ],
});
