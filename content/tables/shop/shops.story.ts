/*
 * Builds short series of errands around the shops and the home, writes the dialogue for them and
 * hands both to wayIn. A visit step ends when its story has been heard, and the story is found
 * through the number that both share: visit(10, ...) waits for the lines under talk(10). Buying
 * steps end when an item is received instead. The series are joined into one, while the conditions
 * that begin them stay separate, because his life and hers don't start with the same steps.
 */
import { PROMISES, REPAIRS } from '#content/goods/books';
import { asks, BRANCH, join, type Step, series } from '#content/goods/series/series';
import { story } from '#content/goods/talk';
import { districtSteps } from '#content/tables/district/district.story';
import { wayIn } from '#content/wayIn';
import type { StoryRow } from '@/game/story/rows';

/**
 * An item id, so the pair [GOLD, 40] in a reward means 40 pieces of item 2.
 */
const GOLD = 2;
/**
 * visit() uses each tag twice, as the point where the path leads and as the tag of the person met
 * there, so it has to work as both.
 */
const [TAILOR, YARD, RENTED, FLAT] = ['Buildingclothes', 'BuildingMaterialsShop', 'BuildingRentedhouse', 'BuildingRentNew'];
const CEMENT = 104003308;
/** The main task with the two coats. */
const COATS = 10000015;
/**
 * Receiving one of these finishes BUY_COATS or BUY_PADDED. The deeds carry the ids as strings.
 */
export const [PARENTS_COATS, BROTHERS_COAT] = [112005010, 112005020];
/** Whether the son's parents live in town. */
const TOGETHER = 'PLOTTASK(20500)>2';

/**
 * Adds a small number to the base for steps: plot(20) is 212009020. The thanks at the end write
 * such ids out in full, so a new base must be entered there too.
 */
const plot = (number: number): number => 212_009_000 + number;
/** While these steps last, the clothes shop sells coats for others. */
export const [BUY_COATS, BUY_PADDED] = [plot(20), plot(120)];
/**
 * The same small numbers on the base for stories, so step 212009010 belongs to story 312009010.
 */
const talk = (number: number): number => 312_009_000 + number;
/** Returns a step in which the player goes somewhere and hears a story. */
const visit = (number: number, at: string, asks: string, words: Omit<Step, 'id' | 'deed'>): Step => ({
  id: plot(number),
  deed: ['MSG_FINISH_STROY', '', 'EQUAL', talk(number)],
  receiveTaskPathPointId: at,
  executeTaskNpcTag: at,
  executeTitle: asks,
  executeTaskStoryId: talk(number),
  ...words,
});

/**
 * The rows of a series are linked through nextId in the order of this list, so the visit has to
 * stand before the purchase it leads to.
 */
const coats = series(612_009_010, BRANCH, [
  visit(10, TAILOR, '妈，您看衣服呢', {
    preTitle: '新衣裳：',
    title: '她摸了三次',
    shortDesc: '去新衣裳门口找妈妈',
    desc: '妈妈说她去买葱。葱在东边，她往西边走了。',
    rewardItems: [[GOLD, 40]],
  }),
  {
    id: BUY_COATS,
    baseTaskId: COATS,
    preTitle: '新衣裳：',
    title: '一人一件大衣',
    shortDesc: '给爸妈各添一件大衣',
    desc: '她不会要的。所以别问，买了就说打折，打到不买就亏。',
    tip: '新衣裳门口，点“给爸妈添大衣”。',
    deed: ['MSG_GOT_ITEM', String(PARENTS_COATS), 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: TAILOR,
    rewardItems: [[GOLD, 60]],
  },
]);
/**
 * Numbered from 110, so that neither its steps nor its stories collide with 10 and 20 of the
 * coats.
 */
const winter = series(612_009_110, BRANCH, [
  visit(110, TAILOR, '你也来看衣服？', {
    preTitle: '新衣裳：',
    title: '袖子短了一截',
    shortDesc: '去新衣裳找雨烟',
    desc: '小满写字的时候，手腕露在外面。他说是衣服缩水，不是他长。',
    rewardItems: [[GOLD, 30]],
  }),
  {
    id: BUY_PADDED,
    preTitle: '新衣裳：',
    title: '一件能长的棉袄',
    shortDesc: '给小满买件棉袄，%short180',
    desc: '买大一号。大的那一号，是留给明年的他的。',
    tip: '新衣裳门口，点“给小满买棉袄”。',
    deed: ['MSG_GOT_ITEM', String(BROTHERS_COAT), 'ACCUMULATE', 1, 'early'],
    receiveTaskPathPointId: TAILOR,
    rewardItems: [[GOLD, 40]],
  },
]);
/**
 * The ten in the deed of step 220 is also spelled out in its title, description and tip, so all of
 * them have to change together. districtSteps come last and thus follow the purchase.
 */
const cement = series(612_009_210, BRANCH, [
  visit(210, YARD, '你俩要盖什么', {
    preTitle: '建材店：',
    title: '十一年还是一年',
    shortDesc: '去建材店看小盛和小兰',
    desc: '建材店的黑板前站着两个人，一个在笑，一个在算。',
    rewardItems: [[GOLD, 40]],
  }),
  {
    id: plot(220),
    preTitle: '建材店：',
    title: '十袋水泥',
    shortDesc: '买水泥 %c/%m 袋',
    desc: '小兰说，一袋一袋买是心意，十袋一起买是算术。',
    tip: '建材店，点“买建材”。十袋起批发，便宜两成；黑板上箭头朝下的日子更便宜。',
    deed: ['MSG_GOT_ITEM', String(CEMENT), 'ACCUMULATE', 10, 'early'],
    receiveTaskPathPointId: YARD,
    rewardItems: [[GOLD, 260]],
  },
  // The bags of cement are for a gate, and the story goes on behind it.
  ...districtSteps,
]);
/**
 * These two visits are alternatives and not a sequence: step 310 is begun by the condition for
 * him, step 320 by the one for her, and each gives a different book.
 */
const books = series(612_009_310, BRANCH, [
  visit(310, FLAT, '爸，您叫我？', {
    preTitle: '翻书：',
    title: '没坏的也记着',
    shortDesc: '回家找爸爸',
    bAtHome: true,
    desc: '爸爸把凳子修好了，又把凳子拆了，再修好。他在等你。',
    tip: '本子在背包里，点“翻一翻”。',
    rewardItems: [[REPAIRS, 1]],
  }),
  visit(320, RENTED, '你在写什么', {
    preTitle: '翻书：',
    title: '第一册写满了',
    shortDesc: '回家找小满',
    bAtHome: true,
    desc: '小满坐在楼梯上，把本子合上，又打开一条缝，看你来了没有。',
    tip: '本子在背包里，点“翻一翻”。',
    rewardItems: [[PROMISES, 1]],
  }),
]);
// There is one gift for each life, so the first row doesn't lead to the second.
for (const step of books.plot) delete step.nextId;

/**
 * The loop above has to run first, so that join receives the books with their link already
 * removed.
 */
const shops = join(coats, winter, cement, books);

/** Conditions under which the story of each shop begins. The shop itself is open before that. */
const coatsBegin = { his: asks(plot(10), [8, 18], TOGETHER), hers: asks(plot(110), [8, 18]) };
/**
 * Both lives share this condition, as the errand is the same for him and for her.
 */
const cementBegins = asks(plot(210), [8, 18]);
/**
 * His step also needs TOGETHER, because he meets his father in it. Hers is with the brother and
 * has no such condition.
 */
const booksBegin = { his: asks(plot(310), [17, 20], TOGETHER), hers: asks(plot(320), [8, 18]) };

/**
 * Each visit above needs its lines here under the same number, or its deed would wait for a story
 * that can't be heard. Steps that end with an item have none. A row with null instead of a speaker
 * is narration.
 */
const shopStories: StoryRow[] = [
  ...story(talk(10), [
    ['@', '妈妈站在橱窗前，手里没有葱。她摸了一下那件大衣的袖子，又把袖子放回原处，抹平。'],
    ['role/smile', '妈，进去试试？'],
    ['mother/shy', '试什么，我有。我那件还能穿。你吃了没？'],
    ['role/talk', '您那件的扣子，是爸用铁丝拧的。'],
    ['mother/smile', '拧得多结实。……走走走，葱要卖完了。'],
    [null, '她走了两步，回头看了一眼。不是看你。'],
  ]),
  ...story(talk(110), [
    ['yuyan/smile', '陪你看。我不买，我看别人买，心里也暖和。'],
    ['role/talk', '小满的袖子又短了。'],
    ['yuyan', '那是他长得快。……好吧，也是衣服便宜，缩得快。'],
    ['role/smile', '买多大的？'],
    ['yuyan/happy', '买大一号，袖子卷两圈。每放下一圈，就说明你们又过了一个冬天。'],
  ]),
  ...story(talk(210), [
    ['xiaosheng/happy', '你来得正好！我想开个店，连你坐哪儿喝茶都想好了！'],
    ['xiaolan/tired', '他说一年回本。我算了，十一年。'],
    ['role/talk', '差在哪儿？'],
    ['xiaolan', '差在他买水泥，一袋一袋买，每袋跟老板聊十分钟。'],
    ['xiaosheng/shy', '老板人好嘛。……你帮我们买十袋？钱我们出，聊天你省了。'],
    ['xiaolan/smile', '看箭头。朝下再买。'],
  ]),
  ...story(talk(310), [
    ['father', '来了。'],
    [null, '他从工具箱底下抽出一个本子，封面缠着胶布，胶布上又缠了一层。'],
    ['father', '修过的，都在里头。家里没什么坏的了，你拿着。'],
    ['role/wow', '这是您记了二十年的。'],
    ['father/smile', '记住了，就不用记了。……凳子别坐那条，那条我还没拧。'],
  ]),
  ...story(
    talk(320),
    [
      ['brother/happy', '姐，写满了！第一册。'],
      ['role/smile', '写的什么？'],
      ['brother', '你答应我的。做到的打勾，没做到的我也打了勾，免得你看了难受。'],
      ['role/cry', '……哪几条没做到？'],
      ['brother/smile', '不告诉你。你自己翻。真的，不着急。'],
    ],
    { place: 'ownRoom' },
  ),
];

/**
 * The cement is listed for both lives, with 58 for him and 57 for her. Thanks are keyed by the id
 * of a step: the first two are BUY_COATS and BUY_PADDED, while the third id isn't one that plot()
 * makes here.
 */
export default wayIn({
  asksHim: [coatsBegin.his(39), booksBegin.his(49), cementBegins(58)],
  asksHer: [booksBegin.hers(36), coatsBegin.hers(38), cementBegins(57)],
  series: [shops],
  stories: shopStories,
  thanks: [
    [212_009_020, 'mother/shy', '……打折的？打几折？算了，你别说了。挺暖和。'],
    [212_009_120, 'brother/happy', '袖子比我的手还长！里头能藏一张单子！'],
    [215_001_070, 'xiaolan/smile', '账平了。十一年，变成……等我再算一遍。小盛，你先别笑。'],
  ],
});
