/*
 * Builds the story rows of two talks for each bride: one in which the couple applies at the
 * counter, and one in which they receive the certificate. `tell` numbers the rows upwards from the
 * given first id and links each to the next; the last row of a talk gets no link.
 */
import type { StoryRow } from '@/game/story/rows';
import { type Heroine, type Line, tell } from './tell';

/**
 * The registration of a marriage. 苗姐 of the job agency holds it, because she also found the player's first job. `counter`, `certificate`: first ids
 * of its two talks.
 */
interface Registered extends Heroine {
  counter: number;
  /**
   * Must lie beyond the last row of `counter`. For 18 the two are ten apart, and the eight lines
   * of `applies` take 19027470 to 19027477.
   */
  certificate: number;
  applies: readonly Line[];
  receives: readonly Line[];
}
/**
 * Shared by all three couples. The prefix is needed, because `tell` gives a line without one to
 * the bride.
 */
const greeting = 'miao：/talk 会什么？……对不住，说顺口了。今天我替登记处站柜台。';
const all: readonly Registered[] = [
  {
    who: 'tinger',
    npcId: 11,
    counter: 19027150,
    certificate: 19027170,
    applies: [
      greeting,
      'miao：/smile 两位想好了？',
      '/happy 想好了！旁边这个肩膀也想好了，它先举的手！',
      'miao：/talk 职业写什么？',
      '/smile 听花，听背。',
      'miao：/smile 行，写“两样都听得见”。我盖章。',
      '~ 章落下去，柜台抖了一下，十四盆花都抬了头。',
      'miao：/happy 换衣服，去右边照相。这一张，别眨眼。',
    ],
    receives: [
      'miao：/smile 证在这儿。念一遍，别念错名字。',
      '~ 婷儿没看字。她把红本子贴在你背上，听了听。',
      '/cry 它说，是真的。',
      'miao：/cry 我给人找了二十年活，头一回找着个一辈子的。',
      '我：/happy 苗姐，包吃住吗？',
      'miao：/happy 包！',
    ],
  },
  {
    who: 'yuyan',
    npcId: 18,
    counter: 19027470,
    certificate: 19027480,
    applies: [
      greeting,
      'miao：/smile 自愿的？',
      '/smile 自愿的。',
      '~ 苗姐拿着章，等她的第二遍。',
      '/shy 没有第二遍。第一遍就是。',
      'miao：/wow 顾雨烟，我认识你三年，头一回！……地址写哪儿？',
      '我：/smile 写：离得近。',
      'miao：/happy 换衣服，去右边照相！别跑，照相的跑不过你！',
    ],
    receives: [
      'miao：/smile 证在这儿。念一遍。',
      '/wow 结、结为……夫妻！',
      '/shy 你再念一遍。这句，我想听两遍。',
      '我：/smile 结为夫妻。',
      'miao：/cry 行了行了，谁借我把伞，屋里下雨了。',
    ],
  },
  {
    who: 'qiyue',
    npcId: 4,
    counter: 19027670,
    certificate: 19027680,
    applies: [
      greeting,
      'miao：/smile 两位想好了？',
      '先看看纸。',
      '~ 七月把登记表举到灯下，翻过来，又翻过去。',
      '/smile 真的，今年的。写得下两个名字。',
      'miao：/talk 还有什么要求？',
      '/shy 开张收据。今收到：一个人。',
      'miao：/happy 这个我会写！换衣服，去右边照相。',
    ],
    receives: [
      'miao：/smile 证在这儿。验一验？',
      '~ 七月拿起放大镜，又放下了。',
      '/cry 不用验。',
      '我：/wow 你哭了？',
      '/shy 眼泪，今天的，真货。……付讫。',
    ],
  },
];
export const weddingStories: readonly StoryRow[] = all.flatMap((her) => [
  ...tell(her.counter, her, her.applies),
  ...tell(her.certificate, her, her.receives),
]);
