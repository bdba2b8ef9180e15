/*
 * Tells the museum story in seven tasks, from a talk at the school to a second visit. The first
 * two and the last are talks, each with a story id for which `museumMeetings` holds the lines. The
 * four between them wait for game messages, in the order in which a find travels: get under the
 * floor, dig, identify, donate. Rewards prepare later steps, so the hoe and two detectors arrive
 * before the player is sent to dig.
 */
import { asks, BRANCH, inClass, SCHOOL_DAY, series, type Told, talkAt } from '#content/goods/series/series';
import { asked, story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import { ItemConst as Item } from '@/zvframework/ItemConst';

const FIRST = 227_003_010;
/** The step after which the floor of the hall gives way. */
const HOLLOW = 19_014_100;
/**
 * Each id is used twice: once in a task, through `inClass` or `talkAt`, and once in `story`. The
 * shared constant keeps a task and its conversation together.
 */
const [ROPE, CLASS_TRIP, ON_SHOW] = [327_003_010, 327_003_030, 327_003_060];
/**
 * `HOLE` is the goal of the two tasks under the floor, `MUSEUM` that of the talks and of the
 * visits to the desk.
 */
const [MUSEUM, HOLE] = ['BuildingMuseum', 'MuseumHole'];
const [GOLD, HOE] = [2, 9301];
/**
 * The points come from the donation task, 12 of them. Detectors are given twice, two before the
 * digging and two at the end of the story.
 */
const [DETECTOR, POINTS] = [Item.ITEM_ID_CULTURAL_RELIC_DETECTOR, Item.ITEM_ID_MUSEUM_INTEGRAL];

/** The player holds the rope that keeps a school class together on its way to the museum, and falls through the floor there. */
const museum: Told = series(627_003_010, BRANCH, [
  {
    id: FIRST,
    preTitle: '博物馆：',
    title: '缺一个牵绳的',
    shortDesc: '去永兴学校找文老师',
    desc: '文老师的班要去博物馆。三十一个孩子，一根绳，绳子有两头，她只有一头。',
    ...inClass('文老师，绳子呢？', ROPE),
    rewardItems: [[GOLD, 20]],
  },
  {
    id: HOLLOW,
    preTitle: '博物馆：',
    title: '地砖会说话',
    shortDesc: '牵着绳子去永兴博物馆',
    desc: '绳子那头有人在数树，有人在数自己。走到博物馆门口，一个没少，多了一只狗。',
    ...talkAt(MUSEUM, '三十一个，都在', CLASS_TRIP),
    rewardItems: [
      [HOE, 1],
      [DETECTOR, 2],
    ],
  },
  {
    id: 227_003_030,
    preTitle: '博物馆：',
    title: '咚咚响的那块',
    shortDesc: '去博物馆展厅中间踩一踩',
    desc: '伍大爷说，展厅中间有块砖，踩上去咚咚响。响了三十年，他一直当它是在打招呼。',
    tip: '在永兴博物馆点“进展厅”，往右走，到前排正中间踩一脚。',
    deed: ['MSG_MUSEUM_ENTER_UNDERFLOOR', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: HOLE,
  },
  {
    id: 227_003_040,
    preTitle: '博物馆：',
    title: '来都来了',
    shortDesc: '在博物馆地下挖出一样东西',
    desc: '上面一圈脑袋，下面一个你。文老师喊：没事吧？你说没事。你说，这底下，好像还有别人。',
    tip: '按“探测”，跟着指针走。走到写着“已靠近”，就开挖，挖到坑里亮到头。梯子在光的旁边。',
    deed: ['MSG_MUSEUM_DIG_RELIC', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: HOLE,
  },
  {
    id: 227_003_050,
    preTitle: '博物馆：',
    title: '它是谁',
    shortDesc: '请博物馆伍大爷看看泥块',
    desc: '泥块在包里一路没吭声。快到前台的时候，它好像把背直了直。',
    tip: '在永兴博物馆点“鉴定”。',
    deed: ['MSG_MUSEUM_IDENTIFY_RELIC', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: MUSEUM,
  },
  {
    id: 227_003_060,
    preTitle: '博物馆：',
    title: '给它找个地方站',
    shortDesc: '捐一件文物给永兴博物馆',
    desc: '展厅里有二十四个台子，都擦得很亮，都空着。伍大爷每天擦，说空着也是在等。',
    tip: '在永兴博物馆点“捐赠”。捐出来的东西，自己会站到展厅里去。',
    deed: ['MSG_MUSEUM_DONATE_RELIC', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: MUSEUM,
    rewardItems: [[POINTS, 12]],
  },
  {
    id: 227_003_070,
    preTitle: '博物馆：',
    title: '第二次参观',
    shortDesc: '回永兴博物馆看看它',
    desc: '文老师又带着三十一个孩子来了。这回绳子没用上，他们自己排好了队。',
    ...talkAt(MUSEUM, '它站得还习惯吗？', ON_SHOW),
    rewardItems: [
      [DETECTOR, 2],
      [GOLD, 40],
    ],
  },
]);
/**
 * Called with 65 for `asksHim` and 64 for `asksHer`, and both triggers start the same task. That
 * task is set in a class, and the trigger takes `SCHOOL_DAY` accordingly.
 */
const museumBegins = asks(FIRST, [7, 16], SCHOOL_DAY);

/**
 * Each `story` gives a list, spread here into one flat array. The lines contain numbers that must
 * agree with the hall: twenty-four stands, of which twenty-three are left after the one donation
 * that the story asks for. The moments in this folder's `wayIn.ts` count to 24 as well.
 */
const museumMeetings = [
  ...story(ROPE, [
    ['teacher/smile', '来得正好。你会牵绳吗？'],
    ['role/talk', '牛的，还是船的？'],
    [
      'teacher/smile',
      '三年级的。今天去博物馆，他们每人抓一个结。前头是我，后头得有个力气大的。',
      [asked('他们会跑吗？', '不会。他们会一起跑。'), asked('为什么是我？', '你搬过砖，知道什么叫一块也不能少。')],
    ],
    ['xiaodou/happy', '报告！我是倒数第一个结！'],
    ['teacher', '倒数第一个是她。你抓住她就行。'],
  ]),
  ...story(CLASS_TRIP, [
    ['wu/smile', '（收音机关小了一格。）三十一位。好，台子也等了三十年了，今天有人看它们。'],
    ['xiaobao/wow', '爷爷，展品呢？'],
    ['wu', '都还没来上班。'],
    [null, '孩子们排着队，看二十四个空台子。看得很认真。有一个举手说，他觉得第九个最像。'],
    ['xiaodou/talk', '老师，中间这块砖会说话。咚咚。'],
    ['teacher/shy', '别踩了，会……'],
    [
      'wu/talk',
      '三十年了，没事。底下是空的，我听过。听说还有一层，没人下去看过。',
      [
        asked('那我去看看？', '（他从桌子底下摸出一把锄头。）早就备好了。我腰不行。'),
        asked('会塌吗？', '不会。（他想了想。）锄头你拿着，我去把广播稿念完。'),
      ],
    ],
  ]),
  ...story(ON_SHOW, [
    [null, '展厅里亮着一盏灯，灯底下站着你挖出来的那位。三十一个孩子仰着头，谁也没说话。'],
    ['xiaobao/wow', '它会动吗？'],
    ['teacher/smile', '上回会动的那个，是掉下去的叔叔阿姨。'],
    ['wu/happy', '我擦了三十年空台子。今天擦到第一个不空的，手都不知道往哪儿放。'],
    ['role/shy', '还有二十三个呢。'],
    ['wu/smile', '不急。它们都等了两千年了，你先吃饭。'],
  ]),
];

export default wayIn({
  asksHim: [museumBegins(65)],
  asksHer: [museumBegins(64)],
  series: [museum],
  stories: museumMeetings,
});
