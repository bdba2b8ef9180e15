import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import { TITLE_COLOR, type TitleColor } from '@/kit/barrage';

const { red, orange, bule, purple, grey } = TITLE_COLOR;

/** Viewers by the colour of their title. None of them is a person in the town. */
export const audience: readonly (readonly [color: TitleColor, names: readonly string[]])[] = [
  [red, ['谢谢你', '夜班小夏', '夏天的西瓜', '第一个来的', '萧家大姐', '天天都在']],
  [orange, ['修鞋老夏', '煮面的谢叔', '六楼晒被子', '卖伞盼晴天', '锅里有汤', '萧师傅']],
  [purple, ['楼上的', '半夜不睡', '谢一声', '走丢的鞋', '云比我忙', '城南小萧']],
  [bule, ['六楼的猫', '猫的主人', '夏小满意', '打工看打工', '公交末班车', '听雨的瓦', '谢绝早起', '一碗不够']],
  [
    grey,
    [
      '路过',
      '刚来的',
      '熟客小萧',
      '没带钥匙',
      '等水开',
      '夏家老三',
      '上班别出声',
      '腌萝卜',
      '坐着看',
      '小谢同学',
      '剥蒜的手',
      '阳台有人',
      '饭后一根葱',
      '忘了密码',
      '萧不言',
      '我先睡了',
      '隔壁村的',
      '手机两格电',
    ],
  ],
];

/** Gifts from viewers: effect, 元, weight in the draw, and messages. A gift that the player gets for a task is worth 18 元 on average, any other 7. */
export const gifts: readonly (readonly [effect: string, money: number, weight: number, says: readonly string[]])[] = [
  ['gift_clap', 2, 30, ['给你鼓个掌', '掌声送到', '拍红了，值']],
  ['gift_flower', 4, 26, ['送你朵花，楼下摘……买的', '花配好天', '主播辛苦了']],
  ['gift_bun', 6, 20, ['给主播加个包子', '趁热吃', '看你瘦了，吃！']],
  ['gift_balloon', 9, 12, ['气球给你，别松手', '让它陪你走一段']],
  ['gift_duck', 14, 7, ['鸭子过马路，大家让让', '它说它认识你']],
  ['gift_watermelon', 20, 4, ['我种的瓜，接好！', '滚过去了！躲开！']],
  ['gift_cake', 38, 2, ['今天我生日，你替我吃', '祝你每天都像生日']],
  ['gift_crown', 66, 1, ['这条街，今天归你']],
];

export interface Topic {
  title: string;
  desc: string;
  /** What the player says first in the stream. */
  opening: string;
  /** Subject of the stream, one of the names in `STATES`. */
  state?: string;
  when?: string;
}
export const topics: readonly Topic[] = [
  { title: '随便走走', desc: '去哪儿都行，走到哪儿算哪儿。迷路也是内容。', opening: '今天没有计划，跟紧了。' },
  { title: '搬砖给你看', desc: '工地上的事，观众最爱数。搬砖的时候，热度涨得快些。', opening: '今天去工地，数砖的朋友坐前排。', state: 'move_brick' },
  { title: '陪你们吃饭', desc: '路过什么吃什么。那边也端着碗呢。', opening: '碗都端好了吗？我先找找吃的。' },
  { title: '钓鱼，别出声', desc: '观众会帮你屏住呼吸。钓鱼的时候，热度涨得快些。', opening: '今天钓鱼，大家小声打字。', state: 'fish' },
  { title: '地里长了啥', desc: '城里人爱看土。在地里的时候，热度涨得快些。', opening: '走，带你们看看土。', state: 'farm' },
  { title: '我来这座城', desc: '边走边讲你是怎么来的。总有人会说：我也是。', opening: '我是坐中巴来的，就一个包。' },
  { title: '进山听树', desc: '斧头、松鼠、回声。伐木的时候，热度涨得快些。', opening: '进山了，信号不好就听声音。', state: 'forest', when: 'AXE>0' },
  { title: '看看房，不买', desc: '看房不要钱，好多人都这么看。在屋里看房的时候，热度涨得快些。', opening: '今天看房，看看又不要钱。', state: 'home' },
  { title: '牛的一天', desc: '牛不用化妆。在牧场的时候，热度涨得快些。', opening: '今天主播是牛，我负责举着。', state: 'ranch', when: 'RANCH==1' },
  {
    title: '跟着保安走',
    desc: '帽子戴正，背挺直。巡逻的时候，热度涨得快些。',
    opening: '巡逻开始，可疑的请举手。',
    state: 'security',
    when: 'GUARD==1',
  },
  {
    title: '逛新区',
    desc: '灯笼、鞋子、刚出炉的面包。在新区的时候，热度涨得快些。',
    opening: '新区走起，钱包放家里。',
    state: 'new_area',
    when: 'DISTRICT==1',
  },
  { title: '有问必答', desc: '黄色的弹幕等着你回。答得好，人就坐得住。', opening: '今天什么都能问，借钱除外。' },
];

/** Tasks during a stream: title, what is counted and how often, and the number of gifts that they bring. */
export const tasks: readonly (readonly [title: string, message: E_TASK_MESSEGE, times: number, gifts: number])[] = [
  ['回5条弹幕', 'MSG_FINISH_OUTDOOR_LIVE_INTERACTION', 5, 2],
  ['涨20个粉丝', 'MSG_FINISH_OUTDOOR_LIVE_ADD_FANS', 20, 1],
  ['涨60点热度', 'MSG_FINISH_OUTDOOR_LIVE_ADD_HEAT', 60, 1],
  ['收到3份礼物', 'MSG_FINISH_OUTDOOR_LIVE_GET_GIFT', 3, 1],
  ['用1次特效', 'MSG_FINISH_OUTDOOR_LIVE_USE_EFF', 1, 1],
  ['搬30块砖', 'MSG_MOVE_A_BRICK', 30, 2],
  ['钓上1条鱼', 'MSG_FISHING', 1, 2],
  ['捡5样废品', 'MSG_TAKE_GARBAGE', 5, 1],
  ['喂1次流浪猫狗', 'MSG_FEED_STRAY', 1, 1],
  ['浇5次水', 'MSG_FARM_WATER', 5, 1],
  ['摇1棵树', 'MSG_SHAKE_TREE', 1, 1],
  ['跟5个街坊说话', 'MSG_TALK_WITH_NEIGHBOUR', 5, 1],
];

/** Messages that viewers leave on the channel, with three answers: two warm ones and a short one. */
export const messages: readonly (readonly [says: string, answers: readonly [string, string, string]])[] = [
  ['昨天我加班到半夜，开着你的直播吃的泡面。谢谢你没说话。', ['下回我也端一碗。', '加蛋了吗？', '早点睡。']],
  ['我是盲人，我听你走路。你右脚比左脚重一点。', ['那我走慢点，让你听清楚。', '右脚口袋里有钥匙。', '谢谢。']],
  ['我家孩子说长大要当你。我该高兴吗？', ['让他先当他自己。', '告诉他，要早起。', '该。']],
  ['能不能走一走学院路？我在那儿读过书。', ['明天就去，替你看看门口的树。', '哪一年？我找找你的名字。', '好。']],
  ['你上次说想家。我也是。没别的事。', ['那我们一起想一会儿。', '打个电话回去吧。', '嗯。']],
  ['我爸住院，不肯吃饭，看你吃包子，他吃了两个。', ['明天我吃三个给他看。', '叔叔爱吃什么馅？我去排队。', '祝他早点好。']],
  ['主播，你鞋底要掉了，我是修鞋的，看着难受。', ['明天就送去，给我留个凳子。', '它在陪我走完这个月。', '知道了。']],
  ['我把你介绍给了我们全楼。对不起，也可能是恭喜。', ['替我向全楼问好。', '几层的？我往上挥挥手。', '谢了。']],
  ['请问你后面那只狗是谁家的？我女儿想认识它。', ['它谁家都去，我帮你女儿问问它。', '带根骨头来，就认识了。', '不知道。']],
  ['第一天上班，被骂了。看你也被骂，好多了。', ['第二天会少骂一句，我数过。', '雷叔骂人不用电，别往心里去。', '加油。']],
  ['我在国外，半夜三点看你逛早市。油条还是两根一起炸吗？', ['还是两根，谁也离不开谁。', '回来的时候告诉我，我先排队。', '是。']],
  ['你的杆子挡住我家招牌了。不过今天生意好了。', ['那明天我再挡一会儿。', '您家什么好吃？我念出来。', '对不起。']],
  ['我写不出作业，能不能说“写完了”三个字，让我高兴一下？', ['写完了……第一题。后面的归你。', '我陪你，你写一行我走十步。', '快写。']],
  ['奶奶把你的声音当电台听。她问，怎么没有天气预报。', ['奶奶，明天晴，宜晒被子。', '奶奶，带把伞，准没错。', '问好。']],
  ['我们宿舍四个人打赌你会不会摔跤。我赌你不会。', ['你赢了，分我一根冰棍。', '为了你，我看着路走。', '没摔。']],
  ['我搬走以后，再没见过那条街下雨。下次下雨，播吗？', ['下雨我就出门，伞也出镜。', '雨声给你录长一点。', '播。']],
  ['我在你直播里看见我前男友了，他在排队买面。他瘦了。', ['面是大碗的，他会好的。', '你也去吃一碗，换家店。', '哦。']],
  ['开出租的，堵车就听你。你笑的时候我以为绿灯了。', ['红灯的时候我讲慢点。', '慢点开，我明天还在。', '注意安全。']],
];

/** Effects that the player buys for a stream. `fans`, `heat`: factors on their growth. `duration`: seconds. */
export const effects = [
  {
    id: 128_011_001,
    name: '喇叭',
    icon: 'gold-loudspeaker',
    price: 5,
    duration: 60,
    fans: 2,
    heat: 1,
    desc: '冲着整条街喊一声“家人们”。一分钟里，粉丝涨得快一倍。',
  },
  {
    id: 128_011_002,
    name: '闪光',
    icon: 'sparkles',
    price: 8,
    duration: 60,
    fans: 1,
    heat: 2,
    desc: '给镜头打点光，人也精神。一分钟里，热度涨得快一倍。',
  },
  {
    id: 128_011_003,
    name: '彩虹',
    icon: 'rainbow',
    price: 15,
    duration: 90,
    fans: 2,
    heat: 2,
    desc: '不用下雨也有。一分半钟里，粉丝和热度都快一倍。',
  },
] as const;

/** 元 that the player gets once for reaching this heat. Together with gifts they raise the pay of a stream from 20 元 an hour to 150. */
export const heatRewards: readonly (readonly [heat: number, money: number])[] = [
  [100, 60],
  [300, 150],
  [600, 280],
  [1000, 450],
  [1500, 700],
  [2200, 1100],
  [3000, 1500],
  [4000, 2200],
  [5200, 3000],
  [6600, 4000],
  [8200, 5200],
  [10_000, 6800],
];
