import type { Effect } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';
import { rounds, when } from './rounds';
import { asked, story, type Turn } from './talk';

const MUD = 'RUINED(9)==1';
const DRY = 'RUINED(9)==0';
const AFTER = 'SINCEFLOOD>0';

/** Scenes of an evening in the restaurant 一锅永兴, where the guests of four tables eat from one big pot: from sitting down to the last bowl. */
const { stories, tell } = rounds(313_209_900, {
  pot: [
    ['服务员把勺子插在锅中间，四桌人就成了一桌。', '袁：挤挤。', '邱：挤着香。'],
    ['最后一个丸子，在锅里转了三圈。谁都看见了。', '宋：你吃。', '陆：我吃素。今天起。', '它停在了你面前。'],
    ['花：盐！', '汤婶把醋递给了他。', '花：对，就是这个！', '一桌人吃了一口，都没说话。再吃一口，都说好。'],
    ['麦：辣不辣？不辣！', '托尼老师的头发，自己立起来了。', '托：……相信我，不辣。'],
    ['唐老爹往汤里放了一小块糖。', '汤：我看见了。', '唐：你没尝见。', '她尝了一口，没说话，又盛了一碗。'],
    ['七：我吃过了。', '他面前多了一只碗。谁放的，没人承认。', '七：……那我陪它坐会儿。'],
    ['锅里的汽往上冒，对面的人只剩下声音。', '我：对面是谁？', '宋：吃你的。吃完就看见了。'],
    ['还没吃完，就有人抢着结账，都说自己吃得最多。', '服务员数了数碗，一人十六块。', '邱：公道。明天我再多吃点。'],
  ],
  /** The player finds a seat. */
  sits: [
    when(DRY, '四张桌子一碰头，中间那条缝正好卡住一只碗。', '唐：别动它。那是它的座位。'),
    when(DRY, '你还在门口找空桌子，一桌人已经往两边挪了。', '袁：找什么？这张就是。'),
    when(`${AFTER}&&${DRY}`, '门装回去了，地板是新的。服务员穿着皮鞋，走两步，低头看一眼。', '邱：踩！就是给人踩的！'),
    when(MUD, '屋里是泥，席就开在门口。四张桌子拼一张，拼的是四家的门板。', '袁：挤挤。门板宽，人也宽。'),
    when(MUD, '你刚坐下，桌子往泥里陷了半寸。', '邱：你一来，它就踏实了！'),
    when(MUD, '服务员系着领结，脚上两只胶鞋，不是一双。', '他把大锅往中间一放，说：“地板没有，汤管够。”'),
    when(`${MUD}&&RAIN==1`, '下着雨。六个人举着一块油布，谁也腾不出手夹菜。', '宋：我喊换，就换一边吃。……换！'),
  ],
  /** The others talk about the player and their day. */
  today: [
    ['汤：今天加不加辣？', '一桌人都看着你。', '汤：坐中间的说了算。你就坐中间。'],
    ['唐：你今天走路，一脚重，一脚轻。', '我：您还数这个？', '唐：我浇糖人，浇的就是谁怎么走路。'],
    when('REBUILTTODAY==1', '花：听说你今天修好一栋房子！', '我：不是我一个人。', '花：一个人？！我就说嘛，有劲！'),
    when('WORKEDTODAY()==1', '陆：今天干活了。', '我：您怎么看出来的？', '陆：你拿筷子，像拿着把铁锹。吃完把手伸过来，我看看泡。'),
    when('WORKEDTODAY()==0&&DAY>1', '宋：今天没听见你喊累。', '我：歇了一天。', '宋：那更得吃。人歇着，肚子可没歇。'),
    when('GOLD<60', '七：口袋轻了？', '我：看得出来？', '七：听得出来。你走路不响了。', '他把自己碗里的肉，拨了一半过来。'),
    when('OWES==1&&DEBTDAYS<=3', '袁：过两天，要交钱了吧？', '一桌人都停了筷子，各自摸了摸口袋。', '陆：先吃。欠着钱的人，不能再欠一顿。'),
    when('BROTHER==1', '小满站到凳子上，数了一遍人，又数了一遍碗。', '满：碗多一只。', '汤：那只给晚来的。'),
    when('FAMILY==3', '汤：你妈在山上，有信没有？', '我：有。说都好，叫我多吃。', '汤：那你还停着干什么。'),
    when('REBUILTTODAY>1', '花：听说你今天修好一条街！', '我：是几栋。', '花：几栋？！那我没听错，几栋就是一条街！'),
  ],
  /** Everybody lifts the last bowl. */
  toast: [
    when(
      'BROTHER!=1',
      '宋：碗都举起来。不敬天，不敬地，敬今天都来了。',
      '咣的一声。谁的汤进了谁的碗，也没人去分。',
      '你一个人来的。走的时候，有五个人跟你说：明天见。',
    ),
    ['七：我没有酒。我敬一碗汤。', '花：敬汤婶！', '一桌人都举着碗，冲着她。', '汤：……看什么。是锅里的汽，熏的。'],
    when(
      MUD,
      '袁：这一碗敬这扇门！等它装回去，我头一个推！',
      '邱：我第二个！',
      '十几只碗冲着泥里的招牌，碰了一下。',
      '服务员说，修好那天，汤里不落雨，他也换皮鞋。',
    ),
    when(`${AFTER}&&REBUILT<34`, '陆：这一碗，敬还在泥里的那几家。', '麦：敬它们早点出来！', '碗碰了十二下。第十三下，是隔壁帐篷里传来的。'),
  ],
});

/** First id of the scenes in which the player has to answer. Each has ten ids for its lines. */
const FIRST = 313_210_400;
const asks: readonly (readonly Turn[])[] = [
  [
    [
      null,
      '锅底剩下最后一块肉。十二双筷子，谁也不动。',
      [
        ['让给花爷', '花爷，您来。', undefined, undefined, { by: 'hua', words: '啊？给我？对，我也是这么想的！' }],
        ['分了它', '有刀吗？咱们分。', undefined, undefined, { by: 'song', words: '十二份？行。切完了，得一块儿找。' }],
        ['自己吃', '那我不客气了。', undefined, undefined, { by: 'yuan', words: '就等你这句！再客气，它都凉了。' }],
      ],
    ],
  ],
  [
    [
      'song/smile',
      '坐这桌的，都得说一句。轮到你了。',
      [
        asked('汤……好喝', '就这几个字？够了。锅听见了。', 'tang'),
        asked('今天腿累，心不累', '这句我记下来，明天开给病人。', 'lu'),
        asked('有点想家', '嗯。那就再坐会儿。', 'laoqi'),
      ],
    ],
  ],
  [
    [
      'qiu/happy',
      '谁洗碗？划拳！',
      [
        ['出石头', '石头！', undefined, undefined, { by: 'qiu', words: '（啪！）布！赢了！……赢的洗？也行，我爱洗！' }],
        ['出剪刀', '剪刀！', undefined, undefined, { by: 'tony', words: '相信我，剪刀归我，碗也归我。' }],
        ['出布', '布！', undefined, undefined, { by: 'yuan', words: '布好，正好擦碗。来，一人一半。' }],
      ],
    ],
  ],
];
const askedAt = asks.map((_, i) => FIRST + 10 * i);

/** All scenes of the evening. They take place at the long table. */
export const potStories: readonly StoryRow[] = [...stories, ...asks.flatMap((turns, i) => story(askedAt[i]!, turns))].map((row) => ({
  ...row,
  place: 'longTable',
}));
const [first, ...others] = askedAt;
/** Plays a whole evening: the player sits down, is asked about the day, eats, answers a question, and lifts the last bowl. */
export const tellAtPot: Effect = {
  ...tell('sits'),
  after: [{ ...tell('today'), after: [{ ...tell('pot'), after: [{ do: 'story', id: first!, turns: others, after: [tell('toast')] }] }] }],
};
