/** Books that the player gets as presents: the father's repairs in the son's life, and the promises to 小满, the sister's little brother. */
export const [REPAIRS, PROMISES] = [112006010, 112006020];
/**
 * These five ids are used only as keys in `books` below and aren't exported, so other modules can
 * import just the two presents above by name. Names and ids are paired by position: NOVEL gets
 * 104002401 and DIARY gets 104002405. A name put in the middle without its id at the same place
 * would give the later books wrong ids, and the compiler would accept it, because all are plain
 * numbers. Each book lists its pages in reading order, as the diary runs from 一月一日 to 十二月三十一日. A
 * page's text is one string, in which \n starts a new line, as in the poems.
 */
const [NOVEL, COOKERY, POEMS, ATLAS, DIARY] = [104002401, 104002402, 104002403, 104002404, 104002405];

/** A page with a picture beside its text. */
type Page = readonly [icon: string, title: string, text: string];

/** The books that can be read in the game, page by page. */
export const books: readonly (readonly [itemId: number, pages: readonly Page[]])[] = [
  [
    REPAIRS,
    [
      ['chair', '板凳', '腿短了一截，垫了块瓦。坐上去还是晃，晃得很稳。\n用时：一顿饭。'],
      ['radio', '收音机', '不响。拍三下，响了。你妈说早知道让她拍。\n零件：无。'],
      ['umbrella', '伞', '断了两根骨头，接上了。下雨的时候，它比我先疼。'],
      ['house', '屋顶', '补了十一回。第十二回没补成，山先下来了。'],
      ['crutch', '这条腿', '县里的大夫修的，不是我。手艺不错，就是贵。\n钱是儿子出的。'],
      ['toolbox', '最后一页', '家里没什么坏的了。我把好的又拧了一遍。'],
    ],
  ],
  [
    PROMISES,
    [
      ['bus', '第一条', '姐说，到了永兴就不用再早起喂猪。\n真的。改成早起上学了。'],
      ['steaming-bowl', '第四条', '姐说，以后每天吃饱。\n已完成。有两天她说她不饿，我记在后面了。'],
      ['backpack', '第九条', '姐说，给我买一个有轮子的书包。\n没买。我说轮子坏得快，是我自己划掉的。'],
      ['tooth', '第十五条', '姐说，拔牙不疼。\n假的。但是她的手让我捏了，她也没喊疼。'],
      ['house-with-garden', '第二十二条', '姐说，总有一天把老房子买回来。\n这一条我用圆珠笔描了三遍，免得掉色。'],
      ['pencil', '空着的', '下面这些行，是给姐写的。她答应我的够多了，轮到我了。'],
    ],
  ],
  [
    NOVEL,
    [
      ['railway-track', '第一章', '他提着一只箱子下了车。箱子是空的，但他提得很吃力，好让人觉得他有东西。'],
      ['woman-with-headscarf', '第六章', '她问：“你带了什么来？”他说：“一个能装东西的箱子。”她笑了，那天夜里下了雪。'],
      ['snowflake', '第十九章', '雪化了。箱子里装了一条围巾、半本账、一张两个人的照片。他提着，反而轻了。'],
      ['scissors', '（撕掉了）', '这里只剩一条毛边。页脚有人用铅笔写：不告诉你。你自己过。'],
    ],
  ],
  [
    COOKERY,
    [
      ['salt', '一、盐', '少许。\n少许就是：你觉得不够，但是先停手。'],
      ['cooking', '二、鸡蛋', '中火。什么叫中火？火苗走到绿格子的时候。\n旁边有人批注：宋姐说的。'],
      ['shallow-pan-of-food', '三、剩饭', '昨天的米饭，今天的面子。蛋下两个，就没人提昨天。'],
      ['face-savoring-food', '四、客人', '菜不够，凳子来凑。坐得近，就都吃饱了。'],
    ],
  ],
  [
    POEMS,
    [
      ['fog', '《早班》', '雾比我先到工地\n它不打卡\n它也没有工钱'],
      ['full-moon', '《月亮》', '妈妈说\n你看月亮的时候\n我也在看\n我说好\n然后睡着了'],
      ['umbrella-with-rain-drops', '《伞》', '借出去一把\n还回来两个人'],
      ['coin', '《工资》', '它来过\n门口的鞋印还在'],
    ],
  ],
  [
    ATLAS,
    [
      ['world-map', '全国', '永兴在折缝里，用指甲推一推，能看见一个“永”字。'],
      ['national-park', '永河', '蓝线在这里拐了个弯。画图的人说，那天手抖了一下，河就真的这么流了。'],
      ['derelict-house', '白马村', '印得太小，像一粒芝麻。有人在旁边画了一匹马，马比村大。'],
      ['motorway', '空白处', '这一块什么也没有。背面印着：永兴新区，规划中。'],
    ],
  ],
  [
    DIARY,
    [
      ['locked', '一月一日', '今年要天天写。'],
      ['thinking-face', '一月二日', '今天没什么事。'],
      ['sleeping-face', '一月三日', '同上。'],
      ['sunrise', '十二月三十一日', '回头看，原来什么事都没有的日子，是最好的日子。明年天天写。'],
    ],
  ],
];
