import type { BlackScreenRow, StoryRow } from '@/game/story/rows';
import { farewellNarrations } from './farewells';
import { type Heroine, type Line, tell } from './tell';

const yuyan: Heroine = { who: 'yuyan', npcId: 18 };

const parents: readonly Line[] = [
  '~ 板房里一张矮桌，三只杯子。第三只是热的，没有人喝。',
  'gushen：/cry 你是伞上写的那个人。她的信，一半写天气，一半写你。',
  '我：/sad 阿姨，她在哪儿？',
  'gushu：/sad 水来那晚，她先背她妈，再背我。第三趟，回去背隔壁的阿公。……阿公出来了。',
  'gushen：/talk 撑船的说，下游捞着一把青绿色的伞。伞在，人……',
  '我：/talk 伞在，她就在。她借出去的东西，都要自己去看一眼的。',
  'gushu：/talk 山那边，路断了七处。牌子是水冲来的，信不得。',
  'gushen：/smile 认花。一根茎，三滴雨。我们家门口才有的。她走到哪儿，种到哪儿。',
  'gushen：/talk ……你吃了没有？',
  '我：/smile 吃了。……没吃。',
  'gushen：/cry 连这个，你都跟她学会了。',
];
const reunion: readonly Line[] = [
  '/cry 你别过来。……你过来。',
  'yudian：/happy 我当然认得你！那句是说给姐姐听的，她非说自己在做梦。',
  '我：/cry 你走的时候，一句话都没有。',
  '/cry 我怕说了，就走不了了。……我走了半里路，天天想补上那一句。',
  'dupo：/angry 竹篙捞着的！抱着把伞，掰都掰不开！说是要还人家的！',
  '我：/smile 我也带了一把。你借我的那把，黑的，有点漏。',
  '/cry 我以为没有人来还了。',
  [
    ['还给你', '还给你。从今天起，两清了。', '/wow 不要！不许两清！……你拿着，你再欠我一会儿。'],
    ['不还了', '不还了。人也跟我回去。', '/happy 人也是借的。……不用还的那种。'],
  ],
  'yudian：/happy 我去煮饭！三个人的！……五个人的！',
  'dupo：/cry 煮软一点！煮软一点！这烟，熏眼睛！',
];
const wayHome: readonly Line[] = [
  '~ 班车开得很慢，窗外一朵一朵，都是三滴雨。',
  '/smile 我不晕车。',
  '/tired ……晕。你别动，我靠着数树。',
  '我：/smile 数到几了？',
  '/sad 有一句话，我练了一路。对不起，我走的时候，没说。',
  [
    ['再说一遍', '再说一遍。', '/cry 对不起。……两遍一样。是真的。'],
    ['我也练了一句', '我也练了一句：回家吃饭。', '/cry ……这句，第一遍就够了。'],
  ],
  '/wow 你看！那个尖尖的！是不是钟楼？',
  '我：/happy 是。指针还慢十分钟。',
  '/happy 没关系。……没关系。我们赶得上。',
];
export const journeyStories: readonly StoryRow[] = [
  ...tell(19026110, yuyan, parents),
  ...tell(19026130, yuyan, reunion),
  ...tell(19026160, yuyan, wayHome),
];

/** Told in the dark, between one place and the next. */
const narrated: Readonly<Record<number, string>> = {
  17: '去栖云乡的船，只收半价。\n船家说，那边的路，也只剩半条。',
  18: '走的时候，顾婶换了第三只杯子里的水。\n还是热的。',
  // One after each fork that was the right one
  20: '花根上的泥是新的。\n有人蹲在这里，把它扶正过。',
  21: '草里搁着一只纸船，传单折的。\n船头朝着山那边。',
  22: '风里有半句歌。\n她只会半句，后半句都是笑。',
  23: '石头上画了一把伞，很小。\n要下雨才看得见。',
  24: '太阳矮了。\n山上那扇窗，亮了一点。',
  25: '腿说，走不动了。\n第二遍，它又走了。',
  26: '窗子里有个影子。\n她咳嗽了一声。你认得。',
  27: '路的尽头是一头牛。\n它也在等人。',
  28: '门没有锁。\n屋里有药味，还有一点雨的味道。',
  29: '天晴了，全村都出来送。\n她把伞一把一把，借了出去。',
  30: '路的尽头是两头牛。\n它们等到了彼此。你没有。',
  42: '路走到这儿，分成三条。\n三块牌子都说：这边。',
};
export const journeyNarrations: readonly BlackScreenRow[] = Object.entries({ ...narrated, ...farewellNarrations }).map(([id, content]) => ({
  id: Number(id),
  bAutoClose: true,
  content,
}));
