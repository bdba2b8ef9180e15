/*
 * Builds the museum's relics from four short lists, one for a collection, and describes the lumps
 * that hold them. An entry gives texts, icon, grade and sometimes a weight; its id and collection
 * number follow from its place. The order of the entries is therefore data: moving one gives it
 * another id. A lump's `relicQuality` has the same range, 1 to 4, as a relic's `grade`.
 */
import type { UnknownRelicRow } from '@/game/museum/rows';

/** Collections of the museum. */
export const COLLECTION = { eating: 1, working: 2, home: 3, playing: 4 } as const;
type Grade = 1 | 2 | 3 | 4;

export interface Relic {
  id: number;
  name: string;
  /** Name of the icon `relic-<drawn>`. */
  drawn: string;
  grade: Grade;
  type: number;
  /** Text in the bag. */
  desc: string;
  /** Text on the sign in the museum. */
  tells: string;
  /** Weight in the draw among relics of its grade. */
  weight: number;
}
/**
 * Short form of a relic, in the order in which `relics` takes it apart. The weight stands last so
 * that it can be left out; it is then USUAL_WEIGHT.
 */
type Told = readonly [name: string, drawn: string, grade: Grade, desc: string, tells: string, weight?: number];

const eating: Told[] = [
  ['粗陶碗', 'bowl', 1, '碗边有个豁口，刚好是嘴的形状。', '碗边有个豁口。专家说是磕的，汤婶说是啃的。两块说明牌都挂上了，参观的人各信各的。'],
  [
    '长短筷',
    'chopsticks',
    1,
    '一根长，一根短。',
    '一根比另一根长两寸。柴叔看了一会儿：长的那根，是给桌子对面的人夹菜用的。那天中午，柴婶碗里多了块肉。',
  ],
  [
    '食盒',
    'lunch-box',
    3,
    '绑着块泥片：多饭少葱。',
    '盒上绑着一块泥片，刻着四个字：多饭少葱。里面是空的，吃得很干净。小飞路过，立正站了一会儿：前辈好。',
  ],
  ['小鼎', 'tripod', 2, '只够煮一个人的面。', '大鼎煮给客人看，小鼎煮给自己吃。鼎底刻着一行小字：加个蛋。邱师傅说，这才是真正的贵族。'],
  [
    '酒账简',
    'tally',
    2,
    '“欠条：酒两坛，秋后还。”',
    '欠条：酒两坛，秋后还。没写是哪一年的秋后。小贾来看过三回，说字像他家祖上的。是收账的那边，他强调。',
  ],
  [
    '没开封的酒壶',
    'jug',
    4,
    '摇一摇，还有半壶响。',
    '泥封上按着两个手印，一大一小，旁边刻着：等他回来再开。一直没有开。馆里在它边上摆了两只杯子，也没有人动过。',
  ],
];
/**
 * 搬砖俑 brings its own weight. The relics of grade 4 weigh 5, 90 and 5, so by weight it has 90 of
 * 100 parts in that grade.
 */
const working: Told[] = [
  [
    '搬砖俑',
    'worker',
    4,
    '约两千年前。工钱未结。',
    '约两千年前，工钱未结。雷叔来看过，围着转了两圈，说腰弯得对，是练过的。第二天他又来了，带了顶安全帽，人家不让戴。',
    90,
  ],
  ['缺口锄', 'hoe', 1, '它挖过的地，现在是马路。', '锄头上有三个缺口，第三个最深。谷技术员说，那是挖到了石头；石头也在馆里，在门口，顶着门。'],
  [
    '工钱串',
    'coins',
    2,
    '绳上写着一百，串着九十九。',
    '绳上写着一百，数来数去是九十九。工头俑至今没有找到。雷叔那天翻了半天口袋，往玻璃上放了一块钱。',
  ],
  ['点名牌', 'name-tag', 1, '正面是名字，背面刻着：腰疼。', '正面刻着名字，背面刻着“腰疼”。一共出土十一块，十块背面是“腰疼”，还有一块是“他们装的”。'],
  ['弯尺', 'ruler', 2, '量什么都差一点，差得很稳。', '尺子是弯的。用它盖的房子也是弯的，可是门和墙弯得一样，所以严丝合缝，住了三百年。'],
  ['瓦枕', 'pillow', 3, '白天是砖，晚上是枕头。', '一块砖，中间磨出了一个窝，刚好放下一个后脑勺。宋姐伸手摸了摸，回去给宾馆的枕头都加了棉花。'],
];
const home: Told[] = [
  [
    '没有门的钥匙',
    'key',
    2,
    '门早没了，它还记得怎么转。',
    '城里的门都试过了，哪一扇也打不开。看门的伍大爷每天擦它一回，说门不在了，回家的人还在路上。',
  ],
  ['一只草鞋', 'sandal', 1, '左脚的。', '只有左脚。鞋尖朝着村子的方向，底磨得薄薄的，最后几步是跑着回去的。右脚那只，应该是先到家了。'],
  [
    '陶院子',
    'courtyard',
    3,
    '院里七个人，桌边八个座。',
    '巴掌大的院子，桌子、水缸、鸡都有。院里七个小人，桌边八个座。空的那个座，碗里捏了饭，捏得冒尖。',
  ],
  ['小油灯', 'lamp', 1, '灯芯剪得很短，省油。', '灯背后的墙土一起挖出来了，上面熏着一个人影：坐着，托着腮，脸朝着门。影子比灯耐看。'],
  [
    '家书',
    'letter',
    4,
    '正面写着勿念，背面写着念。',
    '正面：钱已托人捎回，这里都好，勿念。背面的字小一些，写了又刮掉，专家用了三个月才认出来，一共一个字：念。',
  ],
  [
    '铜门铃',
    'bell',
    2,
    '一碰就响，响完有点不好意思。',
    '两千年没人按过了，一碰还是响。每次一响，伍大爷就在前台喊：来了来了！喊完才想起来，自己在上班。',
  ],
];
const playing: Told[] = [
  ['六六骰', 'die', 2, '六面都是六。', '六面都是六。葛老爷子隔着玻璃看了一下午，说这门手艺失传了。又说，失传了好，失传了好。'],
  [
    '胖陶狗',
    'dog',
    3,
    '肚子底下刻着名字：看家。',
    '肚子底下刻着名字：看家。家没了，墙没了，路改了三回，它一直趴在原地。挖出来的时候，挖的人先说了声：放心，是自己人。',
  ],
  ['没下完的棋盘', 'board', 1, '少一颗“将”。', '少了一颗“将”，所以谁也没输。段老师站在前面想了很久，说红方三步就赢；季大爷哼着歌，说你先把将找着。'],
  [
    '陶哨',
    'whistle',
    1,
    '只有一个音，很高兴的那个。',
    '只会吹一个音。挖出来那天有人试了一下，半条街的狗都坐下了。现在写着“请勿吹响”，写的人也吹过。',
  ],
  ['铜陀螺', 'top', 2, '转起来就不想停。', '放在台上自己会转，专家说是楼里有风。伍大爷说不是，是对面小学下课了。看了看表，真是。'],
  ['猜拳俑', 'guessing', 3, '两个都出了布。', '两个小人对面坐着，都出了布。输的洗碗，这一局下了两千年，碗还在旁边放着，就是一号展台那只。'],
];

/**
 * Id of the first relic. With six entries in each list the ids run without a gap up to 127001024.
 */
const FIRST = 127_001_001;
const USUAL_WEIGHT = 5;
/**
 * The index of the list becomes the collection number, so the lists must stand in the order of
 * COLLECTION. Each list has room for six ids: the third entry of `playing` gets 127001001 + 6 * 3
 * + 2 = 127001021. A seventh entry would take the id of the next list's first relic, and a larger
 * factor would change the ids that exist.
 */
export const relics: Relic[] = [eating, working, home, playing].flatMap((told, type) =>
  told.map(([name, drawn, grade, desc, tells, weight = USUAL_WEIGHT], i) => ({
    id: FIRST + 6 * type + i,
    name,
    drawn,
    grade,
    type: type + 1,
    desc,
    tells,
    weight,
  })),
);

/** Lumps that are dug up and hold an unknown relic: one for each grade. */
export const lumps: (Omit<UnknownRelicRow, 'icon' | 'bigIcon' | 'bExcludeOwn'> & { drawn: string })[] = [
  { id: 127_002_001, name: '泥疙瘩', drawn: 'lump1', desc: '晃一晃，不响。它在装睡。', relicQuality: 1, upLvRatio: 12, weight: 60 },
  { id: 127_002_002, name: '沉泥块', drawn: 'lump2', desc: '比看上去沉。里面有话要说。', relicQuality: 2, upLvRatio: 10, weight: 28 },
  { id: 127_002_003, name: '露角的泥块', drawn: 'lump3', desc: '露出来一个角，又缩回去一点。', relicQuality: 3, upLvRatio: 6, weight: 10 },
  { id: 127_002_004, name: '发光的泥块', drawn: 'lump4', desc: '捧着它，连洗手都想轻一点。', relicQuality: 4, upLvRatio: 0, weight: 2 },
];
