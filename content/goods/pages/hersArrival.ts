/*
 * Defines seven afternoon visits for the sister's first days, each a short talk at a place on the
 * map. `pages` turns them into plot steps, rows and stories, with ids that follow from the block
 * number and `n`. The visits form a chain: each waits until the one before it is finished, so a
 * missed afternoon delays the rest. None can start from day 12 on, and from day 14 all are over.
 */
import { asked } from '../talk';
import { pages } from './page';

/**
 * Item ids for the two pages that name their own reward. The other pages fall back on the default
 * food of `pages`, since no `gift` is passed.
 */
const [SUGAR, EGG] = [104_001_201, 104_001_010];
/**
 * All seven pages must share this exact string, because `pages` finds the predecessor by comparing
 * `of`. Page 3, for example, gets `PLOTTASK(206210020)>2` from page 2, besides its own day and
 * hour. A page with another text here would start a chain of its own.
 */
const notes = '小满的本子：';
/** In the afternoon, when the morning's step is behind them. */
const on = (day: number) => ({ when: `DAY>=${day}&&HOUR>=13` });

/** Her first days with 小满: what he writes down in the afternoon. */
export const herArrivalPages = pages(6_210_000, { when: 'DAY<12', over: 'DAY>=14', speakers: {} }, [
  {
    n: 1,
    of: notes,
    ...on(2),
    title: '一截铅笔头',
    shortDesc: '去有福杂货找支铅笔',
    desc: '小满的铅笔只剩一截，短得要用指甲掐着写。他说没关系，字也可以短一点。',
    at: 'NPCStore',
    asks: '有铅笔头吗？',
    talk: [
      ['jia/wow', '铅笔头？贵客，我这儿只卖整支的！'],
      ['brother/talk', '整支的太长，写到后面，前面的字就忘了。'],
      [null, '小贾想了半天，没想出哪儿不对。'],
      ['jia/shy', '地上有半截，老鼠咬的。没拆封，算新货，送你。'],
      ['brother/happy', '姐，这头是尖的！老鼠替我削好了！'],
    ],
    gives: [[SUGAR, 1]],
  },
  {
    n: 2,
    of: notes,
    ...on(3),
    title: '雷叔在找东西',
    shortDesc: '去永兴工地要双手套',
    desc: '小满把你的手翻过来看了看，又翻回去。本子打开了，一个字也没写。',
    at: 'BuildingConstrabutionSite',
    asks: '有手套吗？',
    talk: [
      ['lei/angry', '手套？干三天，自己就长出来了！'],
      ['brother/sad', '自己长出来的那种，疼不疼？'],
      [null, '雷叔转过身，翻箱倒柜，扔过来一双。大拇指是新补的。'],
      ['lei/angry', '借的！……不用还！'],
      ['brother/smile', '姐，我记下来了：雷叔吼人的时候，手里在找东西。'],
    ],
  },
  {
    n: 3,
    of: notes,
    ...on(4),
    title: '半个人',
    shortDesc: '去老柴废品站称称小满',
    desc: '婶婶说小满是半票。他想了一路，想知道自己到底算不算半个人。',
    at: 'BuildingRecycle',
    asks: '他算半个吗？',
    talk: [
      ['chaishen/wow', '谁说的？站上来！'],
      ['chai/talk', '四十九斤。'],
      ['chaishen/angry', '吃饭算一个，听话算一个，替姐姐数钱算一个！写三个！'],
      ['brother/wow', '姐，我是三个人！'],
      ['chai/smile', '三个人坐一张半票。这一趟，你们赚了。'],
    ],
  },
  {
    n: 4,
    of: notes,
    ...on(5),
    title: '钟的存钱罐',
    shortDesc: '去永兴钟楼听一回钟',
    desc: '小满说钟楼那么响，里面一定存了不少。他想去听听，存的是几块的。',
    at: 'BuildingZhongLou',
    asks: '一起听一会儿',
    talk: [
      [null, '钟响了。小满一边听，一边拿手指头在裤缝上记。'],
      ['brother/talk', '它每个钟头都往外拿，从来没见谁往里放。'],
      ['role/smile', '那它怎么还没空？'],
      ['brother/shy', '可能它也有个姐姐。'],
    ],
  },
  {
    n: 5,
    of: notes,
    ...on(6),
    title: '坐着接电话',
    shortDesc: '去好再来宾馆借张凳子',
    desc: '今晚婶婶要打电话来。小满洗了两遍脸，说万一电话里看得见。',
    at: 'BuildingHotel',
    asks: '借张凳子',
    talk: [
      ['song/talk', '借凳子干什么？'],
      ['brother/talk', '站着接，像欠她的。坐着接，像还她的。'],
      ['song/wow', '……这话谁教你的？'],
      ['brother/shy', '我练了一早上。后面还有一句，忘了。'],
      ['song/happy', '拿最高的那张。坐上去，脚不着地，谁也催不着。'],
    ],
    gives: [[EGG, 1]],
  },
  {
    n: 6,
    of: notes,
    when: 'DAY>=7&&HOUR>=13&&PLOTTASK(30000130)>2',
    title: '谁呀',
    shortDesc: '回出租屋敲敲自家的门',
    desc: '小满在自己家门口敲了三下，又跑进去，把门关上了。他在等你敲。',
    at: 'BuildingRentedhouse',
    asks: '敲三下',
    talk: [
      [null, '门里安静了一会儿，有人清了清嗓子。'],
      ['brother/talk', '谁呀？'],
      [
        'role/smile',
        '请问，小满住这儿吗？',
        [asked('我是他姐', '他住这儿！……姐，这句话我第一次说。', 'brother'), asked('查水表的', '水表睡了！……姐，我听出来了。', 'brother')],
      ],
    ],
  },
  {
    n: 7,
    of: notes,
    ...on(8),
    title: '练肩膀',
    shortDesc: '去红薯炉找暖叔',
    desc: '小满把书包背上，又放下，背上，又放下。他说不是紧张，是在练肩膀。',
    at: 'NPCSweetPotate',
    asks: '他手心都是汗',
    talk: [
      ['nuan/talk', '伸过来。……嗯，比我的炉子还热。'],
      ['brother/shy', '老师要是问我会什么，我说什么？'],
      ['nuan/talk', '你会什么？'],
      ['brother/talk', '会等。'],
      ['nuan/smile', '那就不怕。等得住的人，学什么都熟得透。'],
    ],
  },
]);
