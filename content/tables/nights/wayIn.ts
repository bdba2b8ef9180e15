import { answers } from '#content/goods/answering';
import { restStories } from '#content/goods/longRest';
import { story, type Turn } from '#content/goods/talk';
import { wayIn } from '#content/wayIn';
import type { OptionRow } from '@/game/options/rows';

const BROTHER = 5;
const [OPTION, STORY] = [513_209_000, 313_209_000];
const TOOTH = 30_000_450;
const CALLED_TONIGHT = 'DEBTDAYS<=0';
const PAID = 'DEBTDAYS>90&&DAY>=46';

type HalfHour = readonly [name: string, ...turns: Turn[]];

/**
 * Half hours that the sister spends with 小满, her little brother. There is one for each day of two weeks, from a Sunday on, so that no two Mondays in
 * a row are alike.
 */
const byDay: readonly HalfHour[] = [
  [
    '洗他的帽子',
    ['brother/shy', '帽子洗了，我头上住谁？'],
    [null, '他把湿帽子戴了回去。水一滴一滴往下掉，他站着不动，数着。'],
    ['brother/smile', '姐，它瘦了。拧干以后，又胖回来了。'],
  ],
  [
    '听他背招牌',
    ['brother/talk', '今天背老街这半边。你不许提醒。'],
    [null, '他背了十九块，停在第二十块上，急得转了一圈。'],
    ['role/smile', '第一个字是“永”。'],
    ['brother/wow', '……这条街全是“永”！'],
  ],
  [
    '做他出的题',
    ['brother/talk', '这题我自己出的：一个姐姐，一天走几步？'],
    ['role', '这怎么算？'],
    ['brother/smile', '先把鞋给我。……鞋底薄了，算你多。'],
  ],
  [
    '补他的袜子',
    ['brother/shy', '它自己开的口，想透气。'],
    [null, '你补上一块蓝的。他说没破的那只也要一块，不然它们会比。'],
    ['brother/happy', '现在是双胞胎了。'],
  ],
  [
    '量他多高',
    [null, '没有尺，你们用一根毛线。头顶那儿，打一个结。'],
    ['brother/talk', '刚来的时候，结在这儿。……姐，线缩水了。'],
    ['role/smile', '是你弯着腿。'],
    ['brother/happy', '我先存一点，下回长得快。'],
  ],
  [
    '听他念单子',
    ['brother/talk', '你答应过的，我念，你点头。第一条：吃饭。'],
    [null, '他念了九条，你点了九下头。第十条他没有念，自己点了一下。'],
    ['role', '第十条是什么？'],
    ['brother/smile', '是我答应你的。'],
  ],
  ['折纸飞机', [null, '第一架撞了墙，第二架撞了你，第三架出了窗户，没有回来。'], ['brother/wow', '它去哪儿了？'], ['role/smile', '下班了。']],
  [
    '跟他玩手影',
    [null, '墙上有两只狗，一只是你的手，一只是他的手。'],
    ['brother/talk', '我这只不是狗，是枣树。风大的时候。'],
    [null, '两只手挨在一起。这回谁都看得出来，是一棵树，底下有个人。'],
  ],
  [
    '听他讲梦',
    ['brother/talk', '我梦见你了。你在梦里也说“不饿”。'],
    ['role/shy', '……后来呢？'],
    ['brother/smile', '后来我把饭端到你梦里去了。路远，凉了一点。'],
  ],
  ['看他写字', ['brother/talk', '“家”字，上面是个盖子。'], ['role', '底下呢？'], ['brother/smile', '底下挤着好多笔。谁也没掉出去。']],
  [
    '给他削铅笔',
    [null, '铅笔只剩一截。你削得很慢，怕它没了。'],
    ['brother/talk', '短的好。短的写字，字跑不远。'],
    [null, '他把削下来的木头花夹进本子，说这一页归鼻子看。'],
  ],
  [
    '帮他找扣子',
    [null, '你们趴在地上，从床底找到门口。'],
    ['brother/wow', '找到了！……这颗不是我的。'],
    ['role/smile', '那是谁的？'],
    ['brother/talk', '以前住这儿的。我替他收着，他冷了会回来拿。'],
  ],
  ['拿扣子下棋', [null, '你用扣子，他用瓜子。下到一半，他那边少了三个。'], ['role/wow', '你吃子了？'], ['brother/shy', '我吃我自己的，不犯规。']],
  [
    '教他系鞋带',
    ['brother/talk', '先拿你的鞋练。你坐着，别看。'],
    [null, '他系了十二个结。你站起来，两只鞋是一起走的。'],
    ['brother/happy', '这样你就走不远了。'],
  ],
];
/** Talks about what 小满 thinks while the two wait for a call, once each. They are offered until the phone rings. */
const beforeCalls: readonly (readonly [when: string, ...HalfHour])[] = [
  [
    CALLED_TONIGHT,
    '问他怕什么',
    ['brother/shy', '我拿背顶过门了，推不开。'],
    ['role', '谁要推？'],
    ['brother/sad', '……婶婶。她知道我们住哪儿吗？'],
    ['role/smile', '她只有电话。电话不会走路。'],
    [null, '他想了想，把电话压在枕头底下，又压了一只鞋。'],
  ],
  [
    `DAY>=20&&${CALLED_TONIGHT}`,
    '陪他算欠账',
    ['brother/talk', '婶婶那一栏，我又加了一遍。跟上回一样。'],
    ['role', '一样还加？'],
    ['brother/sad', '怕它自己长。'],
    [null, '你握着他的手，在最底下画了一道横线。画了线，它就长不下去了。'],
  ],
];
/** Talks that fit only a part of the sister's life, once each. */
const once: typeof beforeCalls = [
  [
    `PLOTTASK(${TOOTH})>2&&DAY<=60`,
    '看看他的牙',
    ['brother/talk', '我拿舌头数过了，这儿少一个。'],
    ['role/smile', '新的在路上。'],
    ['brother/wow', '它认得路吗？'],
    [null, '他张着嘴坐了半天。他说，是给它留门。'],
  ],
  [
    PAID,
    '翻他的账本',
    ['brother/talk', '婶婶那一栏，空着的地方还有半页。留着干什么？'],
    ['role/smile', '你说。'],
    [null, '他画了一张桌子，两把坐了人的椅子，又画了很多空椅子。'],
    ['brother/smile', '谁来都有得坐。'],
  ],
  ['RAIN==1', '跟他看雨', [null, '你们一人管一块玻璃，看谁的雨先流到底。'], ['brother/happy', '我的赢了！它抄了近路。']],
  [
    'SNOW==1',
    '在窗上画画',
    [null, '窗上全是白气。你画了个太阳，他在旁边画了把伞。'],
    ['role/smile', '太阳要伞干什么？'],
    ['brother/smile', '它也有晒累的时候。'],
  ],
];

const HALF_AN_HOUR = { hours: { from: 10, to: 20 }, needMins: 30 } as const;
const A_MOMENT = { hours: { from: 17, to: 21 }, needMins: 5 } as const;
const withBrother = [
  ...beforeCalls.map(([when, ...rest]) => ({ when, often: 'save' as const, lasts: A_MOMENT, rest })),
  ...once.map(([when, ...rest]) => ({ when, often: 'save' as const, lasts: HALF_AN_HOUR, rest })),
  ...byDay.map((rest, day) => ({ when: `DAY%${byDay.length}==${day}`, often: 'day' as const, lasts: HALF_AN_HOUR, rest })),
].map(({ rest: [name, ...turns], ...one }, i) => ({ ...one, key: `withBrother${i}`, name, turns, at: 10 * (i + 1) }));

export default wayIn({
  // The player speaks to 小满 only in the room: in the street he speaks up himself when he wants something.
  answers: [answers(BROTHER, 'NPCBrother', '小满', { dialogueOffsetY: 110 })],
  offers: Object.fromEntries(
    withBrother.map(({ key, when, often, lasts, name, at }): [string, OptionRow] => [
      key,
      {
        id: OPTION + at,
        name,
        Condition: when,
        once: often,
        ...lasts,
        feelNum: 6,
        effects: [{ do: 'story', id: STORY + at }],
      },
    ]),
  ),
  stories: [...withBrother.flatMap(({ turns, at }) => story(STORY + at, turns)), ...restStories],
  talk: [
    [
      BROTHER,
      'NPCBrother',
      [
        '/happy 姐，你坐。我坐热的那半归你。',
        '我在数墙上的点。……你一走动，它们就动了。',
        '/smile 你进门走七步，出门走九步。',
        '隔壁今天炒蒜苗。我闻的，没花钱。',
        '本子快写满了。我把字写瘦一点。',
        '/shy 我没藏东西。……枕头底下那个，不算藏。',
        '/smile 姐，你笑一下，我记个时间。',
        '昨晚水龙头滴了三百下，我替你关上了。',
        '/happy 今天楼梯上有人跟我说“借过”。我借了。',
        '门后面那个钩子，我给它挂了顶帽子。它一个人。',
        '/wow 姐，你头发里有片叶子。别动，它在看我。',
        '我把明天想了一遍，有一点长。',
      ],
      withBrother.map(({ key }) => key),
    ],
  ],
  moments: [
    [BROTHER, 'HOUR<11', '/happy 早上的屋子亮，像新租的。'],
    [BROTHER, 'DARK==1', '天黑了。我把门看了两遍，它在。'],
    [BROTHER, 'RAIN==1', '/smile 外面下雨，我们在里面。赚了。'],
    [BROTHER, 'SNOW==1', '/wow 姐，外面在下白的，一点声音都没有。'],
    [BROTHER, 'DEBTDAYS<=3', '/sad 电话放远一点，行吗？它一响，我肚子先知道。'],
    [BROTHER, PAID, '/happy 今天电话响了，我没数数就看了。是卖房子的。'],
    [BROTHER, `PLOTTASK(${TOOTH})>2&&DAY<=60`, '/happy 我现在吹口哨漏风。漏得还挺好听。'],
    [BROTHER, 'PLOTTASK(30000351)>2', '/smile 文老师叫了我的名字。不是骂我，是叫我。'],
    [BROTHER, 'GOLD<30', '你口袋不响了。没事，我放了两张糖纸，会响。'],
  ],
});
