/*
 * Tells how the player comes to have workers, in four series: a first helper, the parents, a
 * warden and lessons. Each series opens with a talk whose story id completes its first step, and
 * the later steps count hires, harvests or trainings. Two of the talks hold an answer that makes
 * workers join, so the next step has somebody to put on a field. The `asks` conditions decide when
 * a series may begin, and `wayIn` at the end brings series, stories, options and thanks together.
 */
import { cropOf, whileGrowing } from '#content/goods/crops';
import { FIRST_HAND, fragmentOf } from '#content/goods/farmhands';
import { toolOf } from '#content/goods/farmTools';
import { asks, BRANCH, join, type Step, series } from '#content/goods/series/series';
import { story } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';

const GOLD = 2;
/**
 * `talk` uses this both as path point and as NPC tag, so it has to be valid as either.
 */
const CENTRE = 'BuildingAgriculturalCenter';
const HOTEL = 'NPCHotel';
/** From this step on the family lives in town. */
const TOGETHER = 20_500;
/** The step that brings the player's first field. */
const LAND = 211_001_010;
/**
 * First steps of the four series, a hundred apart. Later steps add 10 or 20, which must stay in
 * line with the numbers written out under `thanks`: `FIRST + 20` is 211_020_030.
 */
const [FIRST, PARENTS, WARDEN, LESSON] = [211_020_010, 211_020_110, 211_020_210, 211_020_310];
const [MEETING, FAMILY, OFFER, SCHOOL] = [311_020_010, 311_020_110, 311_020_210, 311_020_310];
/**
 * Named by the answers in the talks, and given their effect in `farmhandOptions`.
 */
const [JOINS, HELP] = [511_020_010, 511_020_110];

/** The fields of a step that leads to a place and to a talk there. */
const talk = (
  id: number,
  at: string,
  storyId: number,
  executeTitle: string,
): Pick<Step, 'id' | 'deed' | 'receiveTaskPathPointId' | 'executeTaskNpcTag' | 'executeTitle' | 'executeTaskStoryId'> => ({
  id,
  deed: ['MSG_FINISH_STROY', '', 'EQUAL', storyId],
  receiveTaskPathPointId: at,
  executeTaskNpcTag: at,
  executeTitle,
  executeTaskStoryId: storyId,
});
/** The step in which the player puts workers on a field. Two stories lead to this step. */
const onField = (id: number, preTitle: string, people: number): Step => ({
  id,
  preTitle,
  title: people > 1 ? '一人一个位置' : '给他一块地',
  shortDesc: '请人下地 %c/%m 位',
  desc: '助农中心，“请人干活”。空位上站着稻草人，点它旁边的加号，稻草人就下班了。',
  tip: '地里的仓库要有锄头、种子和水壶。从背包往上拖，拖进去就行。没工具，最能干的人也只会散步。',
  deed: ['MSG_FARMWORKER_HIRE', '', 'ACCUMULATE', people, 'early'],
  receiveTaskPathPointId: CENTRE,
  rewardItems: [
    [toolOf('锄头'), 2],
    [toolOf('洒水壶'), 2],
    [cropOf('白菜').seedId, 12],
  ],
});
/**
 * The step after `onField`, done after six harvests by workers. `rewardItems` stands after the
 * spread and so wins over one in `whileGrowing`, while the fields above the spread would lose to
 * it.
 */
const byItself = (id: number, preTitle: string): Step => ({
  id,
  preTitle,
  title: '自己会转的地',
  shortDesc: '别人替你收 %c/%m 块',
  desc: '你去忙你的。晚上打开仓库，菜在里面排着队，没有一棵是你弯腰拔的。',
  tip: '工钱晚上九点结。收的菜在那块地的仓库里，换到“收成”，往下拖就是你的。',
  deed: ['MSG_FARMWORKER_HARVEST', '', 'ACCUMULATE', 6],
  receiveTaskPathPointId: CENTRE,
  ...whileGrowing,
  rewardItems: [[GOLD, 120]],
});

/**
 * The field step asks for one person, because the talk before it lets `FIRST_HAND` alone join.
 */
const first = series(611_020_010, BRANCH, [
  {
    ...talk(FIRST, CENTRE, MEETING, '听说您找我？'),
    preTitle: '帮手：',
    title: '黎大妈的女婿',
    shortDesc: '到助农中心见一个人',
    desc: '谷技术员托人带话：有个人想下地，已经在门口站了半天，说不急。',
    rewardItems: [[fragmentOf({ id: FIRST_HAND }), 4]],
  },
  onField(FIRST + 10, '帮手：', 1),
  byItself(FIRST + 20, '帮手：'),
]);
/**
 * Asks for two people on the field, matching the two workers whom the answer in `FAMILY` brings.
 */
const family = series(611_020_110, BRANCH, [
  {
    ...talk(PARENTS, CENTRE, FAMILY, '爸、妈，你们怎么在这儿？'),
    preTitle: '一家人：',
    title: '闲不住的两个人',
    shortDesc: '到助农中心找爸妈',
    desc: '早上起来床是铺好的，人没了。桌上压着张纸条：去看看你的地。',
    rewardItems: [[GOLD, 40]],
  },
  onField(PARENTS + 10, '一家人：', 2),
  byItself(PARENTS + 20, '一家人：'),
]);
/**
 * This talk brings nobody, so it has no option. The player has to engage a warden at the centre to
 * finish the second step.
 */
const warden = series(611_020_210, BRANCH, [
  {
    ...talk(WARDEN, HOTEL, OFFER, '您想下地？'),
    preTitle: '管事：',
    title: '管过两百张床的人',
    shortDesc: '找宋姐聊聊地里的事',
    desc: '她说隔着三条街都听见你地里有人打呼噜。她是做宾馆的，听得出来那是几点的觉。',
    rewardItems: [[GOLD, 40]],
  },
  {
    id: WARDEN + 10,
    preTitle: '管事：',
    title: '地里也要有个前台',
    shortDesc: '请一位管事 %c/%m',
    desc: '宋姐、葛老爷子、雷叔，三个人三种管法。谁肯来，看交情。',
    tip: '助农中心，“请人干活”，右边的竹椅。交情不够，就去便民中心接他们的委托。',
    deed: ['MSG_FARMWORKER_WARDEN', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: CENTRE,
    rewardItems: [[GOLD, 150]],
  },
]);
const lesson = series(611_020_310, BRANCH, [
  {
    ...talk(LESSON, CENTRE, SCHOOL, '开课？给谁？'),
    preTitle: '夜校：',
    title: '锄头的第二种拿法',
    shortDesc: '听谷技术员说开课的事',
    desc: '谷技术员贴了张告示：授课，内容是地，学费看年级，迟到的坐萝卜旁边。',
    rewardItems: [[GOLD, 40]],
  },
  {
    id: LESSON + 10,
    preTitle: '夜校：',
    title: '送一个人去上课',
    shortDesc: '培养员工 %c/%m 次',
    desc: '学得会的学得会，学不会的也认识了几棵菜。',
    tip: '助农中心，“请人干活”，“查看员工”，选一位，点“培养”。课要上十来个钟头，夜里也算。',
    deed: ['MSG_FARMWORKER_DEVELOP', '', 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: CENTRE,
    rewardItems: [[GOLD, 160]],
  },
]);

/**
 * Joined into one value, so that `wayIn` and the table of plot tasks take all four series from the
 * same place.
 */
const farmhandSeries = join(first, family, warden, lesson);

/** In the son's life the parents are asked first. While they aren't in town yet, and in the sister's life, neighbours help. */
const helpBegins = asks(FIRST, [8, 18], `PLOTTASK(${LAND})>2&&FARMHANDSATWORK==0&&PLOTTASK(${TOGETHER})<=2`);
/**
 * `helpBegins` needs `<=2` for the same step where this needs `>2`, so the two conditions never
 * hold together. There is no check of `FARMHANDSATWORK` here: the parents can still come when a
 * neighbour already works on a field.
 */
const parentsBegin = asks(PARENTS, [8, 18], `PLOTTASK(${LAND})>2&&PLOTTASK(${TOGETHER})>2`);
/** For players who have workers, but no warden to watch over them. */
const wardenBegins = asks(WARDEN, [8, 18], `PLOTTASK(${LAND})>2&&FARMHANDSATWORK>0&&FARMWARDEN==0`);
/**
 * Somebody must be at work, or there would be no one to send to the lesson. A warden makes no
 * difference.
 */
const lessonBegins = asks(LESSON, [8, 18], `PLOTTASK(${LAND})>2&&FARMHANDSATWORK>0`);

/**
 * What happens when the player picks an answer. `name` is empty because the words to click stand
 * in the answer itself.
 */
const farmhandOptions: OptionRow[] = [
  { id: JOINS, name: '', effects: [{ do: 'act', verb: 'farmhands.join', workers: [FIRST_HAND] }] },
  { id: HELP, name: '', effects: [{ do: 'act', verb: 'farmhands.join', workers: [1, 2] }] },
];

/**
 * A line may carry a list of answers as its third entry. The fourth entry of an answer is the id
 * of its option, such as `JOINS`.
 */
const farmhandStories: StoryRow[] = [
  ...story(MEETING, [
    ['gu/happy', '你来啦！这位是黎大妈的女婿，想找块地干活。'],
    ['son', '……你好。'],
    ['role', '您等很久了？'],
    ['son/shy', '不久。我早上来的，刚把这句话想好。'],
    ['gu', '他慢，可他不停。上回他给小白浇水，浇完小白都熟了。'],
    ['role/wow', '那工钱怎么算？'],
    ['son/smile', '一天一结……晚上九点。我九点半到。', [['那就来吧', '那就来吧，地里见。', 0, JOINS]]],
    ['gu/happy', '柜台上点“请人干活”，给他一块地，再往那块地的仓库里放点家伙。以后还要人，也来找我，我认识几个闲不住的。'],
    ['son/happy', '我这就去。……我先把这步迈出去。'],
  ]),
  ...story(FAMILY, [
    ['mother/happy', '你看，我说他会找来。吃了没？'],
    ['role/wow', '妈，你们不是在家歇着吗？'],
    ['father', '歇过了。'],
    ['mother', '你爸在家把桌子修了三遍，第三遍修坏了。我跟谷技术员说好了，我们来种你的地。'],
    ['role/sad', '可是爸的腿……'],
    ['father/smile', '腿在家疼，在地里不疼。'],
    ['mother/smile', '工钱照算，你爸说亲兄弟明算账。我说那是你儿子，他说一样。', [['好，地是咱们的', '好。地本来就是咱们家的。', 0, HELP]]],
    ['gu/cry', '我给小白它们留了两个位置，就等人齐。'],
  ]),
  ...story(OFFER, [
    ['song/smile', '坐。你地里那几个，昨天下午睡了两个钟头四十分。'],
    ['role/shy', '您怎么知道？'],
    ['song', '我开宾馆的，谁在哪儿睡、睡没睡着，隔三条街我都知道。你缺个管事的。'],
    ['role', '管事的……做什么？'],
    ['song/happy', '站在那儿，让人不好意思躺下。我、葛老爷子、老雷，都站得不错。'],
    ['song/smile', '不过我们几个都认人。交情到了，工钱好说；交情不到，给多少都嫌晒。'],
  ]),
  ...story(SCHOOL, [
    ['gu/happy', '给你地里那几位！光靠自己琢磨，有人把韭菜浇成了水仙。'],
    ['role', '上了课有什么不一样？'],
    ['gu', '手脚快一点，站得久一点，发呆少一点。学费看年级，年级越高，课本越厚。'],
    ['role', '那升星呢？'],
    ['gu/shy', '那是人情。你多找他几回，人情攒够了，他就把压箱底的本事拿出来。'],
    ['gu/smile', '今晚第一课：《如何跟萝卜说再见》。'],
  ]),
];

/**
 * Only his list has `parentsBegin`. It shares the number 38 with `helpBegins`, whose condition
 * excludes it. The thanks belong to the last step of each series, so they need a new id when a
 * step is added at the end.
 */
export default wayIn({
  asksHim: [parentsBegin(38), helpBegins(38), wardenBegins(83), lessonBegins(88)],
  asksHer: [helpBegins(47), wardenBegins(63), lessonBegins(81)],
  series: [farmhandSeries],
  stories: farmhandStories,
  options: farmhandOptions,
  thanks: [
    [211_020_030, 'gu/happy', '白菜不认生，谁收它都答应。你看，地会自己转了。'],
    [211_020_130, 'mother/smile', '你爸收了三块，我收了三块。他非说他那三块大。'],
    [211_020_220, 'gu/happy', '有人管了，苗都站直了。今早是它们先跟我问的好。'],
    [211_020_320, 'gu/happy', '他上完课回来，跟萝卜道了个歉。这个我没教，他自己想的。'],
  ],
});
