import type { ThiefNormalPretendRow, ThiefPerfectPretendRow } from '@/game/guard/rows';
import type { StoryRow } from '@/game/story/rows';

/** Option of `fix_NPC_option_db` for the right question, after which the thief runs. */
export const EXPOSE = 521_001_030;
const STORIES = 321_003_000;

interface Theft {
  /** Figure and words of the thief. It is always 小贾, the grocer, in a disguise. */
  disguise: string;
  says: string;
  /** The question that he can't answer, and the one after which the player lets him go. */
  right: readonly [title: string, asks: string];
  wrong: readonly [title: string, asks: string];
  /** The witnesses' figures, and what they saw. */
  witnesses: readonly (readonly [figure: string, saw: string])[];
  /** The thief's words until all witnesses have been heard. Set if the disguise is so good that he can't be exposed before. */
  before?: string;
}

const thefts: readonly Theft[] = [
  {
    disguise: 'p11',
    says: '我？我路过。这袋子里……是我的早饭。早饭就是这么响的。',
    right: ['早饭还带标签？', '那早饭上，怎么贴着“有福杂货，两块五”？'],
    wrong: ['慢慢吃', '那你慢慢吃，别噎着。'],
    witnesses: [
      ['p2', '他跑过去的时候，还回头跟我说“慢走，再来”。小偷有这么客气的？'],
      ['p9', '我只看见一件紫的。紫的什么？……紫的，很快的那种。'],
      ['p22', '门没撬，锁没坏。要我说，这人有钥匙。'],
    ],
  },
  {
    disguise: 'p18',
    says: '别看我，我头发是假的。……我是说，真的！长在头上的！',
    right: ['头发歪了', '你的头发，刚才自己转了半圈。'],
    wrong: ['发型不错', '挺好看的，在哪儿剪的？'],
    witnesses: [
      ['p12', '黄头发！跑一步，往左歪一下；再跑一步，又歪回来。'],
      ['p1', '他问我要不要刮一张。跑着问的。'],
      ['p17', '偷的都是卖不动的东西。懂行。'],
    ],
  },
  {
    disguise: 'p14',
    says: '我在这儿晒太阳，晒一上午了。哪儿有太阳？……它刚走。',
    right: ['鞋怎么是反的？', '晒了一上午，怎么两只鞋左右都穿反了？'],
    wrong: ['那您接着晒', '那您接着晒，记得翻面。'],
    witnesses: [
      ['p8', '穿蓝的，走路哗啦哗啦响，跟存钱罐似的。'],
      ['p5', '他摔了一跤，起来先看货，再看膝盖。'],
      ['p10', '我喊抓小偷，他也跟着喊，喊得比我还响。'],
    ],
  },
  {
    disguise: 'p7',
    before: '我也在找小偷呢！你问过他们几个没有？……没有？那你先忙。',
    says: '……他们都说了？连我给他们打八折都说了？',
    right: ['连折扣都说了', '都说了。八折那位，说你算错了，是七五折。'],
    wrong: ['没说什么', '没说什么，就说天气不错。'],
    witnesses: [
      ['p13', '长头发那个，弯腰系鞋带，头发掉地上了。她捡起来又戴上了。'],
      ['p4', '声音粗得很，还说“我是小姑娘”。'],
      ['p21', '她看了眼我的表，说“这个我店里有，便宜”。'],
    ],
  },
  {
    disguise: 'p13',
    before: '小偷往那边跑了！哪边？……那几位比我看得清楚，你先问他们。',
    says: '……好吧。口红是不是画到耳朵上了？我就说镜子不能买便宜的。',
    right: ['画到耳朵上了', '不光耳朵。你腰上，还挂着有福杂货的钥匙。'],
    wrong: ['挺好看的', '挺好看的，很有精神。'],
    witnesses: [
      ['p3', '那裙子我认得，去年挂在有福杂货门口，挂了一年。'],
      ['p19', '我叫她让让，她说“哎哟！贵客！”，喊完就捂嘴。'],
      ['p9', '穿高跟鞋跑，跑得比我还快。就是一边走一边骂鞋。'],
    ],
  },
  {
    disguise: 'p6',
    before: '我是送货的。货呢？……送完了。你先问别人，我记性不好。',
    says: '……行，他们几个嘴真快。我就想试试，自己店里的门，牢不牢。',
    right: ['牢吗？', '那你试出来了吗？牢不牢？'],
    wrong: ['辛苦了', '送货辛苦了，喝口水吧。'],
    witnesses: [
      ['p12', '蓝帽子，往外搬，搬一样，记一笔。哪有小偷记账的？'],
      ['p22', '他出来以后，把门锁上了。还拉了两下。'],
      ['p2', '我问他干什么，他说“盘点”。'],
    ],
  },
];
const BEFORE = 1;
const WITNESS = 4;
const idOf = (theft: number, part: number): number => STORIES + 20 * theft + part;
const line = (id: number, talker: string, figure: string, conversation: string): StoryRow => ({
  id,
  talker,
  iconHead: `portrait/${figure}/talk`,
  conversation,
});

/** A note that the player finds in the shop until 小贾 is back. */
const note: StoryRow = { id: STORIES + 900, narrator: '店里没人。柜台上压着一张纸条：“自己拿，钱放罐子里。多放的算你人好。小贾”' };

export const theftStories: readonly StoryRow[] = [
  note,
  ...thefts.flatMap(({ disguise, says, right, wrong, witnesses, before }, i) => [
    {
      ...line(idOf(i, 0), '嫌疑人', disguise, says),
      textOptionTitles: [wrong[0], right[0]],
      textOptions: [wrong[1], right[1]],
      optionEffects: [0, EXPOSE],
      optionJumpId: [0, 0],
    },
    ...(before ? [line(idOf(i, BEFORE), '嫌疑人', disguise, before)] : []),
    ...witnesses.map(([figure, saw], n) => line(idOf(i, WITNESS + n), '路人', figure, saw)),
  ]),
];

const standers = (i: number) => thefts[i]!.witnesses.map(([figure], n): [string, number] => [figure, idOf(i, WITNESS + n)]);
export const normalDisguises: readonly ThiefNormalPretendRow[] = [0, 1, 2].map((i) => ({
  id: i + 1,
  otherPeople: standers(i),
  spineId: thefts[i]!.disguise,
  storyId: idOf(i, 0),
}));
export const perfectDisguises: readonly ThiefPerfectPretendRow[] = [3, 4, 5].map((i) => ({
  id: i - 2,
  otherPeople: standers(i),
  spineId: thefts[i]!.disguise,
  finishStoryId: idOf(i, 0),
  notFinishStoryId: idOf(i, BEFORE),
}));
