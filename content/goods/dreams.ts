/*
 * Turns a handwritten table of dreams into two flat lists: one row for each dream, with its
 * figures and the ids of its lines, and one row for each spoken line. The lists are joined by word
 * ids, which both sides compute from the same positions in the table. Dream ids come from the
 * position too, so a dream inserted in the middle renumbers all later dreams and their lines; one
 * added at the end leaves the others as they are.
 */
import type { DreamPlace, DreamRow, DreamWordRow } from '@/game/dreams/rows';

/** Places in a dream: front left, front right, front middle, back left, back right. */
const places: readonly DreamPlace[] = ['nodePos1', 'nodePos2', 'nodePos3', 'nodePos4', 'nodePos5'];

/** `cast`: the figure at each place. `says`: their lines in order. */
export interface Dream {
  /**
   * Condition as text, handed on unchanged in the row. Parts can be joined, as in
   * DAY>=45&&OWES==0. The DAY limits rise down the table.
   */
  when: string;
  /**
   * Places may be skipped: the dream with the door uses 1, 2, 4 and 5. The start of the path
   * matters, because just pictures under portrait/ are ever mirrored.
   */
  cast: Partial<Record<1 | 2 | 3 | 4 | 5, string>>;
  /**
   * A speaker's place must also be in `cast`. The types don't check this, so a line given to an
   * empty place would still compile. Words may contain color tags.
   */
  says: readonly (readonly [place: 1 | 2 | 3 | 4 | 5, word: string])[];
}

/**
 * Path without a face; each dream adds one, such as /sad or /smile.
 */
const ME = 'portrait/role2';
const MAN = 'portrait/NPCBrother';

/** Dreams in the sister's life, in this order. Hardly a week goes by without one. */
const dreams: readonly Dream[] = [
  {
    when: '',
    cast: { 1: `${ME}/sad`, 2: 'icon/hair-clip' },
    says: [
      [2, '九十块？我可值一百二。'],
      [1, '对不起。到了城里，总得先吃饭。'],
      [2, '你妈妈买我的时候，也还价了。'],
      [1, '她是怎么还的？'],
      [2, '她说：便宜点吧，<color=#e8492f>我女儿头发多</color>。'],
      [1, '……后来呢？'],
      [2, '后来就便宜了。快睡，明天还要扎头发。'],
    ],
  },
  {
    when: 'DAY>=2',
    cast: { 1: `${ME}/wow`, 2: 'icon/brick', 3: 'icon/brick' },
    says: [
      [2, '下一位！你有什么特长？'],
      [1, '我……会饿。'],
      [3, '记下来。跟上一位一样。'],
      [1, '上一位是谁？'],
      [2, '也是一块砖。它说它会碎。'],
      [1, '那你们录取谁？'],
      [3, '都要。<color=#2f74c0>墙不挑人</color>。'],
    ],
  },
  {
    when: 'DAY>=4',
    cast: { 1: `${MAN}/happy`, 2: `${ME}/smile`, 3: 'icon/bellhop-bell' },
    says: [
      [1, '姐，招牌们都下来了，排着队呢！'],
      [3, '我是好再来宾馆的“再”字，我来请假。'],
      [2, '你请假了，那块牌子怎么念？'],
      [3, '好、来、宾馆。也通。'],
      [1, '那你请假去哪儿？'],
      [3, '去“一锅永兴”，他们缺个字：<color=#e8492f>再</color>一锅永兴。'],
      [2, '……我也饿了。'],
    ],
  },
  {
    when: 'DAY>=7',
    cast: { 1: 'portrait/Aunt/talk', 2: 'icon/ewe', 3: `${ME}/sad` },
    says: [
      [1, '一只羊。……一只羊。'],
      [2, '她又数了我一遍。'],
      [3, '她什么都数两遍，你别往心里去。'],
      [1, '两只羊。……两只羊！'],
      [2, '可是这儿只有我一只啊。'],
      [3, '多出来的那只，是我欠她的。'],
      [2, '那我叫一声，你就当还清了。<color=#2f7d28>咩</color>。'],
    ],
  },
  {
    when: 'DAY>=8',
    cast: { 1: 'icon/baozi', 2: 'icon/steaming-bowl', 3: `${ME}/happy` },
    says: [
      [1, '今天该轮到我了。我都破皮了。'],
      [2, '加不加辣。'],
      [1, '你看，它只会说这一句。'],
      [2, '……加、不、加、辣。'],
      [3, '你们别吵，我两个都吃。'],
      [1, '她在梦里真大方。'],
      [2, '那就<color=#e8492f>加</color>。'],
    ],
  },
  {
    when: 'DAY>=10',
    cast: { 1: 'icon/backpack', 2: `${MAN}/talk`, 3: `${ME}/smile` },
    says: [
      [1, '在当书包以前，我是宋姐的买菜袋。'],
      [2, '那你会算术吗？'],
      [1, '会一点。三斤土豆，两斤葱，少了一根。'],
      [2, '少的那根呢？'],
      [1, '在最里面那一层。我一直没舍得说。'],
      [3, '明天给他装本子。'],
      [1, '好。本子不掉叶子。'],
    ],
  },
  {
    when: 'DAY>=13',
    cast: { 1: 'portrait/NPCGongtou/angry', 2: `${MAN}/sad`, 3: `${ME}/wow` },
    says: [
      [2, '雷叔，我睡不着。'],
      [1, '<color=#e8492f>睡——觉——！</color>'],
      [3, '雷叔，摇篮曲不是这么唱的。'],
      [1, '那怎么唱！'],
      [3, '小声点。慢一点。'],
      [1, '……睡觉。……那个，戴好安全帽。'],
      [2, '姐，他唱得真好，我都不敢醒。'],
    ],
  },
  {
    when: 'DAY>=16',
    cast: { 1: 'icon/door', 2: `${ME}/sad`, 4: 'icon/house-with-garden', 5: 'icon/bird' },
    says: [
      [1, '你们走的那天，没有敲门。'],
      [2, '我们是从里面出去的呀。'],
      [1, '那也该说一声。我一直给你们留着。'],
      [5, '我住进来了。一个窝，不大。'],
      [4, '它说付房租，给了我一根羽毛。'],
      [2, '等我们回来，它也不用搬。'],
      [1, '行。<color=#2f7d28>我不锁</color>。'],
    ],
  },
  {
    when: 'DAY>=19',
    cast: { 1: 'portrait/NPCTeacher/talk', 2: `${ME}/wow`, 3: `${MAN}/smile` },
    says: [
      [1, '考试开始。第一题：你今天笑了几回？'],
      [2, '老师，我没带铅笔！'],
      [1, '第二题：其中几回是真的？'],
      [2, '这题没教过……'],
      [3, '老师，我有记录。一共七回。'],
      [3, '真的五回。还有两回，是怕我担心。'],
      [1, '满分。<color=#2f74c0>是他的满分，也算你的</color>。'],
    ],
  },
  {
    when: 'DAY>=22',
    cast: { 1: 'portrait/NPCGuDaVuz/happy', 2: 'portrait/NPCTingEr/smile', 3: `${ME}/happy` },
    says: [
      [1, '快上来！伞翻过来就是船！'],
      [2, '等一下，我的花晕船。'],
      [3, '我们划到哪儿去？'],
      [1, '划到礼拜天。不远。骗你的，可远了。'],
      [2, '没关系，路上也开花。'],
      [3, '礼拜天要干什么？'],
      [2, '什么也不干。<color=#e8492f>你试试看</color>。'],
    ],
  },
  {
    when: 'DAY>=25',
    cast: { 1: 'icon/bed', 2: `${ME}/sad` },
    says: [
      [1, '翻身之前，先跟我商量一下。'],
      [2, '对不起，我睡不踏实。'],
      [1, '左边是明天的活，右边是下礼拜的债。'],
      [2, '那中间呢？'],
      [1, '中间是我。我有点年纪了，但是很稳。'],
      [2, '……那我睡中间。'],
      [1, '这就对了。<color=#2f7d28>吱呀</color>，是晚安的意思。'],
    ],
  },
  {
    when: 'DAY>=29',
    cast: { 1: 'icon/coin', 2: 'portrait/NPCBeggar/talk', 3: `${ME}/wow` },
    says: [
      [1, '我要走了。'],
      [3, '你昨天晚上才来的！'],
      [2, '别拽。钱像客人，越拽越要走。'],
      [3, '那怎么办？'],
      [2, '给它倒杯茶，聊聊它从哪儿来。'],
      [1, '我从一碗面来的。那碗面挺开心。'],
      [3, '好。那你<color=#2f74c0>路上小心</color>。'],
    ],
  },
  {
    when: 'DAY>=33',
    cast: { 1: 'icon/tooth', 2: `${MAN}/sad`, 3: 'portrait/NPCYiSheng/smile' },
    says: [
      [1, '我要搬家了。这儿太挤。'],
      [2, '是不是因为我吃糖？'],
      [1, '不是。是后面有个大的，急着要来。'],
      [3, '搬家的时候会有点响，别怕。'],
      [2, '那你搬去哪儿？'],
      [1, '枕头底下。听说那里房租便宜。'],
      [3, '顺便问一句，<color=#2f7d28>要不要润喉糖？</color>'],
    ],
  },
  {
    when: 'DAY>=45&&OWES==0',
    cast: { 1: 'icon/receipt', 2: `${ME}/smile`, 3: `${MAN}/happy` },
    says: [
      [1, '我是最后一张收据。'],
      [2, '念给我听听。'],
      [1, '“今收到……全部。不欠了。”'],
      [3, '姐，能拿它折飞机吗？'],
      [1, '我也正想问这个。'],
      [2, '折吧。折大一点。'],
      [1, '哇。<color=#e8492f>原来我这么轻</color>。'],
    ],
  },
  {
    when: 'DAY>=56',
    cast: { 1: 'icon/framed-picture', 2: `${ME}/happy`, 3: `${MAN}/smile`, 5: 'icon/hair-clip' },
    says: [
      [1, '往左一点。再往左。我歪了吗？'],
      [3, '歪了。妈妈说歪一点好看。'],
      [2, '她什么时候说的？'],
      [3, '刚才。你没回头。'],
      [5, '我也在呢。我自己走回来的。'],
      [2, '你不是卖了九十块吗？'],
      [5, '是啊。<color=#2f74c0>还的价，都是为了回家</color>。'],
    ],
  },
];

/**
 * Size of the id block for each dream. A dream with more than 100 lines would run into the ids of
 * the next.
 */
const WORDS = 100;
/**
 * Both arguments count from 0, while the ids count from 1: the first line of the first dream is
 * 101, and the seventh line of the third is 307.
 */
const wordId = (dream: number, line: number): number => WORDS * (dream + 1) + line + 1;

/**
 * `posArr`, `roleIcons` and `bFlip` are parallel: the same index means the same figure. This holds
 * because JavaScript lists whole-number keys in ascending order, however `cast` is written. The
 * keys come back as strings, hence the conversion to a number for the lookup and the comparison
 * with '2' and '5'. The dream with the door gives nodePos1, 2, 4 and 5, and mirrors just the
 * second figure, since the bird at place 5 is an icon.
 */
export const dreamRows: readonly DreamRow[] = dreams.map(({ when, cast, says }, i) => ({
  id: i + 1,
  Condtion: when,
  posArr: Object.keys(cast).map((place) => places[Number(place) - 1]!),
  roleIcons: Object.values(cast),
  // Portraits look to the right, so those on the right side are mirrored.
  bFlip: Object.entries(cast).map(([place, icon]) => icon.startsWith('portrait/') && ['2', '5'].includes(place)),
  wordIds: says.map((_, line) => wordId(i, line)),
}));
/**
 * Must walk the dreams and their lines in the same order as `dreamRows`, or the ids there would
 * point to other words. The speaker is named through the same list of places, so `sayName` equals
 * an entry of `posArr` in the dream's row.
 */
export const dreamWords: readonly DreamWordRow[] = dreams.flatMap(({ says }, i) =>
  says.map(([place, word], line) => ({
    id: wordId(i, line),
    sayName: places[place - 1]!,
    word,
    // A line stays until the player taps. After this time it goes on by itself, for players who have put the phone down.
    duration: 60,
  })),
);
