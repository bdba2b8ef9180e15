/*
 * Tells three stories around the security company: standing guard at the gate, patrolling the
 * streets and watching the car park. Each series opens with a talk at the company, whose lines are
 * found by story id, and goes on to steps that wait for a deed. The gate series comes in two
 * versions, for him and for her, while the other two are shared. `wayIn` at the end takes the
 * series, their beginnings, the stories and the closing thanks together.
 */
import { asks, BRANCH, type Step, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
const FIRST = 221_001_010;
const COMPANY = 'BuildingSecurityCompany';
/**
 * `CAT` is his opening talk and `LIST` is hers, in which her little brother writes down the rules.
 */
const [CAT, LIST] = [321_001_010, 321_001_030];

/**
 * The steps after the opening talk, spread into both gate series, so a change here reaches him and
 * her alike. The first asks for one shift, and the next for three.
 */
const afterwards: Step[] = [
  {
    id: 221_001_020,
    preTitle: '门岗：',
    title: '帽子在谁头上',
    shortDesc: '在永兴小区站一班岗',
    desc: '邢队说，门岗最重要的是帽子，其次是帽子底下那双眼睛。帽子他有，眼睛得考。',
    tip: '在放心保安公司点“应聘”，考过了点“去站岗”。以后手机里的好安心也能接活。',
    deed: ['MSG_SECURITY_GUARD_POST_FINISH', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: COMPANY,
    rewardItems: [[GOLD, 30]],
  },
  {
    id: 221_001_030,
    preTitle: '门岗：',
    title: '全小区的脸',
    shortDesc: '站岗 %c/%m 班',
    desc: '第一天认门，第二天认狗，第三天开始认人。陶桂兰说她三天就把保安认全了，一共一个。',
    tip: '证件和人对着看：脸、年纪、备注。越往后，假证做得越像。',
    deed: ['MSG_SECURITY_GUARD_POST_FINISH', '', 'ACCUMULATE', 3],
    receiveTaskPathPointId: COMPANY,
    rewardItems: [[GOLD, 80]],
  },
];
/**
 * Builds the opening step of the gate series around the given story. Only the story differs:
 * `begins(CAT)` and `begins(LIST)` share the id `FIRST`, which lets one `guardBegins` serve both
 * versions.
 */
const begins = (executeTaskStoryId: number): Step => ({
  id: FIRST,
  preTitle: '门岗：',
  title: '一只没有证的猫',
  shortDesc: '去放心保安公司找邢队',
  desc: '永兴小区门口贴了张告示：昨日进出三百一十二人，有证三百一十一。第三百一十二位从栏杆底下走的。',
  ...talkAt(COMPANY, '那位是猫吧？', executeTaskStoryId),
});
const guardForHim: Told = series(621_001_010, BRANCH, [begins(CAT), ...afterwards]);
/**
 * The steps have the same ids as his, but the series needs an id of its own: 621_001_110 beside
 * 621_001_010.
 */
const guardForHer: Told = series(621_001_110, BRANCH, [begins(LIST), ...afterwards]);
/**
 * The gate story needs `GUARD==0`, while the patrol and the car park need `GUARD==1`, so neither
 * of those can begin under the same condition as this one.
 */
const guardBegins = asks(FIRST, [7, 18], 'GUARD==0');

// ——— the theft from 有福杂货

const PATROL = 221_002_010;
const UNSOLD = 321_002_910;
const patrol: Told = series(621_002_010, BRANCH, [
  {
    id: PATROL,
    preTitle: '巡逻：',
    title: '只偷卖不掉的',
    shortDesc: '去放心保安公司找邢队',
    desc: '有福杂货这个月丢了三回东西。第一回是去年的挂历，第二回是前年的挂历。',
    ...talkAt(COMPANY, '挂历还有人偷？', UNSOLD),
  },
  {
    id: 221_002_020,
    preTitle: '巡逻：',
    title: '街上多一双眼睛',
    shortDesc: '当 %c/%m 班保安',
    desc: '邢队说，贼都有个毛病：戴什么都行，改不了口头禅。',
    tip: '手机里打开好安心，点“外出巡逻”。乱停的车开罚单，乱扔的人喊一声，有人喊抓贼就去看看。',
    deed: ['MSG_SECURITY_GUARD', '', 'ACCUMULATE', 2],
    receiveTaskPathPointId: COMPANY,
    rewardItems: [[GOLD, 90]],
  },
]);
/**
 * Called twice below, with 48 for him and 42 for her.
 */
const patrolBegins = asks(PATROL, [7, 18], 'GUARD==1');

// ——— the car park

const CARS = 221_004_010;
const MELONS = 321_007_010;
/** The story after the first shift without a scratch. */
const NO_SCRATCH = 321_007_030;
/**
 * The second step isn't counted in shifts: it waits for the story `NO_SCRATCH` to finish, so the
 * id in the deed and the id of that story must stay the same.
 */
const carPark: Told = series(621_004_010, BRANCH, [
  {
    id: CARS,
    preTitle: '停车场：',
    title: '一根柱子的自述',
    shortDesc: '去放心保安公司找邢队',
    desc: '停车场那根柱子上贴了张纸：“本月被撞九回。我没动过。真的。”',
    ...talkAt(COMPANY, '柱子写的？', MELONS),
  },
  {
    id: 221_004_020,
    preTitle: '停车场：',
    title: '一道印子都没有',
    shortDesc: '停车场值一班，别碰着车',
    desc: '邢队说，停车场的保安分两种：一种有嗓子，一种有手势。有嗓子的那位，现在没嗓子了。',
    tip: '手机里打开好安心，点“停车场保安”。按住车，往哪边拉，它就往哪边拐；早一个车身下令。',
    deed: ['MSG_FINISH_STROY', '', 'EQUAL', NO_SCRATCH, 'early'],
    receiveTaskPathPointId: COMPANY,
    rewardItems: [[GOLD, 40]],
  },
]);
/**
 * The range closes at 16 here, not at 18 as for the gate and the patrol.
 */
const carParkBegins = asks(CARS, [7, 16], 'GUARD==1');

/**
 * Every story id named by a step above needs its lines here. The three stories after the
 * examination have bare ids, since no step in these series refers to them. Where the brother asks
 * the question, as in `LIST`, the answers name `xing` as a third argument, so that the reply comes
 * from him.
 */
const guardStories: StoryRow[] = [
  ...story(MELONS, [
    ['xing/angry', '规矩第一条：柱子不会写字。……字是真不错。'],
    ['role/talk', '谁撞的？'],
    ['xing', '谁都撞。昨天一位老太太，拉了一车瓜，倒车倒了四十分钟。瓜都熟了。'],
    ['role/wow', '后来呢？', [asked('停进去了吗？', '停进去了。停在隔壁停车场。'), asked('瓜甜吗？', '……甜。这是物证，我只尝了两个。')]],
    ['xing', '他们会开，不会停。缺个人在中间比划：左，右，你，就是你，别动。'],
    ['xing/smile', '要是哪天，一班下来一道印子都没有，我给柱子放假。'],
  ]),
  ...story(NO_SCRATCH, [
    ['xing/wow', '一道印子都没有？……你等会儿，我再看一遍。'],
    [null, '他绕着每辆车走了一圈，走到柱子跟前，敬了个礼。'],
    ['xing/smile', '柱子今天休息。你也是。'],
  ]),

  ...story(UNSOLD, [
    ['xing/angry', '有福杂货，三回了。锁没撬，窗没破，狗没叫。'],
    ['role/talk', '丢了什么？'],
    ['xing', '挂历。去年的，前年的。还有一箱没人要的左脚拖鞋。'],
    ['role/wow', '只有左脚？', [asked('小偷是左撇子？', '（他记下来了。）……有可能。'), asked('小贾怎么说？', '他说太可惜了。说的时候，挺高兴。')]],
    ['xing', '我看不出来，你眼睛好。上街转转，两个钟头一趟，走着走着，就有人喊了。'],
  ]),
  ...story(CAT, [
    ['xing/angry', '规矩第一条：先看规矩。第二条：站直了说话。'],
    ['role/talk', '告示上那位，是猫吧？'],
    ['xing', '是猫。灰的，四条腿，没有证。我追了它两条街。'],
    ['role/smile', '追上了吗？', [asked('追上了要罚吗？', '罚。罚它下次走门。'), asked('它住几栋？', '问得好。它住每一栋。')]],
    ['xing/tired', '我一个人，两扇门。追猫的时候，进去个人，自称是陶桂兰。'],
    ['role/wow', '不是她？'],
    ['xing/angry', '陶桂兰在我身后跳舞。……我缺一双眼睛。五十块考试费，考过了，帽子归你。'],
  ]),
  ...story(LIST, [
    ['xing/angry', '规矩第一条：先看规矩。……小朋友，你在写什么？'],
    ['brother/smile', '规矩。你说慢一点。'],
    ['xing/wow', '二十年了，头一个记下来的。'],
    ['role/smile', '告示上那位，是猫吧？'],
    ['xing/tired', '是猫。我追它的时候，进去个人，自称是陶桂兰。陶桂兰在我身后跳舞。'],
    [
      'brother/wow',
      '那进去的是谁？',
      [asked('问得好', '是啊。是谁？他到现在没出来。', 'xing'), asked('也是猫？', '（他认真想了一下。）……不排除。', 'xing')],
    ],
    ['xing/angry', '我缺一双眼睛。五十块考试费，考过了，帽子归你姐。'],
    ['brother/happy', '我也记一条：帽子归我姐。'],
  ]),

  // After the examination
  ...story(321_001_110, [
    ['xing', '……眼睛行，胆子也行。手机拿来。'],
    [null, '他用两根手指，给你装上了“好安心”。一共按错四次。'],
    ['xing/angry', '活都在那上头。早上八点到下午六点，接一班，站一班。'],
    ['xing/smile', '帽子给你。大了垫报纸，小了……小了就是你脑子大。'],
  ]),
  ...story(321_001_130, [
    ['xing>shy', '你这胆子，站岗能把自己吓着。'],
    ['xing/smile', '不丢人。我头一年，听见自己打嗝都立正。过两天再来。'],
  ]),
  ...story(321_001_140, [
    ['xing/angry', '错了。你看的是脸，脸谁都有。'],
    ['xing', '看耳朵，看眉毛，看少了什么。想好了再来考。'],
  ]),
];

/**
 * The numbers given to the beginnings also stand in beginsHim.ts and beginsHer.ts, so change them
 * in both places. `thanks` is keyed by the last step of the gate and patrol series; the car park
 * has no entry, as `NO_SCRATCH` closes it with words of its own.
 */
export default wayIn({
  asksHim: [guardBegins(26), patrolBegins(48), carParkBegins(51)],
  asksHer: [guardBegins(19), patrolBegins(42), carParkBegins(48)],
  series: [patrol, carPark],
  seriesForHim: [guardForHim],
  seriesForHer: [guardForHer],
  stories: guardStories,
  thanks: [
    [221_001_030, 'xing/smile', '帽子没歪，脸没认错。规矩第一条后面，我添了你的名字。'],
    [221_002_020, 'xing/smile', '街上安静了一天。贼托人带话，说这条街换了眼睛。'],
  ],
});
