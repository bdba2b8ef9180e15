import type { BlackScreenRow, StoryRow } from '@/game/story/rows';
import { farewellNarrations } from './farewells';
import { flowerNarration } from './flowers';
import { type Heroine, type Line, told } from './tell';

const yuyan: Heroine = { who: 'yuyan', npcId: 18 };

const parents: readonly Line[] = [
  '~ 板房里一张矮桌，三只杯子。第三只是热的，没有人喝。',
  'gushen：/cry 你是伞上写的那个人。她的信，一半写天气，一半写你。',
  '我：/sad 阿姨，她在哪儿？',
  'gushu：/sad 水来那晚，她先背她妈，再背我。第三趟，回去背隔壁的阿公。……阿公出来了。',
  'gushen：/sad 撑船的说，下游捞着一把青绿色的伞。伞在，人……',
  '我：/talk 伞在，她就在。她借出去的东西，都要自己去看一眼的。',
  'gushu：/talk>sad 山那边，路断了七处。牌子是水冲来的，信不得。',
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
const qiyue: Heroine = { who: 'qiyue', npcId: 4 };

const father: readonly Line[] = [
  '~ 床头柜上有一只碗，碎过，补过。老人的手搁在被子外面，比碗还安静。',
  'qiaofu：/talk 坐。右脚先疼的？走了不少路。',
  '我：/sad 叔叔，七月在哪儿？',
  'qiaofu：/sad 她说，进货去了。仿的。我点了头。',
  '我：/sad 她走的时候，没给我写收据。',
  'qiaofu：/smile 那就是没两清。没两清的人，跑不远。',
  '~ 他从枕头底下摸出一张机票存根。背面画着一只碗。',
  'qiaofu：/talk 到了那边，别认人，认碗。铜钉三颗，第二颗是歪的。',
  '我：/wow 她的手艺，怎么会歪？',
  'qiaofu：/smile 补你那只的时候，手抖。后来她每一只，都这么钉。',
  [
    ['我去接她', '我去把她接回来。', 'qiaofu：/talk 不用接。让她看见你，就行。'],
    ['您要带话吗', '您要带什么话吗？', 'qiaofu：/smile 说床不响了。……我没修，是响累了。'],
  ],
  'qiaofu：/cry 去吧。她那条围巾，左边是我织的。丑。暖和。',
];
const receipt: readonly Line[] = [
  '~ 班车晃得厉害。七月把收据本摊在膝盖上，一笔一笔地写。',
  '班车，十二年，左后轮有话要说。',
  '我：/smile 你呢？',
  '/smile 我，二十四年。裂过一道，刚补上。',
  [
    ['最后一张呢', '最后一张，你写了什么？', '/shy “今收到：一个人。走了很远。”你签字。'],
    ['我现在多少钱', '重新估估，我现在多少钱？', '/shy 三块五。……我兜里，还是只有三块五。'],
  ],
  '我：/sad 下回要走，叫醒我。',
  '/cry 好。这一句，我写在正面。',
  '~ 窗外有个尖顶。钟楼上的指针，慢了十分钟。',
  '/smile 真的。没有人会去仿一只不准的钟。',
];
export const journeyStories: readonly StoryRow[] = [
  ...told(yuyan, { 19026110: parents, 19026130: reunion, 19026160: wayHome }),
  ...told(qiyue, { 19026310: father, 19026550: receipt }),
];

/** Narration on a dark screen, between two places. */
const narrated: Readonly<Record<number, string>> = {
  16: flowerNarration,
  17: '去栖云乡的船，只收半价。\n船家说，那边的路，也只剩半条。',
  18: '走的时候，顾婶换了第三只杯子里的水。\n还是热的。',
  // One text after each fork at which the player has chosen the right way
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
  31: '他把存根折了四折，塞进你手里。\n那上面的碗，画得比字还认真。',
  32: '飞机落了地。\n这里的月亮，也是左边先亮。',
  // One text after each photo about which the player was right
  33: '对了一张。\n卖照片的人看看你，坐直了一点。',
  34: '又对了一张。\n他给你倒了杯茶，凉的，很客气。',
  35: '“你不看风景，只看碗？”\n你点点头。他把灯挪近了一点。',
  36: '天黑了。\n碗上的钉子，越黑越亮。',
  37: '他说，有个红围巾的姑娘，\n也是这么看东西的。先看背面。',
  38: '还剩一张。\n你的手有点抖，像第二颗钉子。',
  39: '七张，看完了。\n他收了摊，指了指那扇亮着的窗。',
  40: '走眼了。\n七月说过，走眼不丢人，装没走眼才丢人。',
  41: '七张都看成了一张。\n你坐下来，先揉了揉眼睛。',
  42: '路走到这儿，分成三条。\n三块牌子都说：这边。',
};
export const journeyNarrations: readonly BlackScreenRow[] = Object.entries({ ...narrated, ...farewellNarrations }).map(([id, content]) => ({
  id: Number(id),
  bAutoClose: false,
  content,
}));
