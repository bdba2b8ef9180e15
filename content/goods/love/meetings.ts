import type { LoveMeetEventRow } from '@/game/love/rows';
import type { OptionRow } from '@/game/options/rows';
import type { StoryRow } from '@/game/story/rows';
import { type Heroine, type Line, tell } from './tell';

/** A chance meeting: what the heroine calls from afar, and what is said when she has arrived. */
type Meeting = readonly [calls: string, ...lines: Line[]];
interface Meetings extends Heroine {
  block: number;
  /** Meetings by occasion: in the rain, after carrying bricks, and while the player is on the way to a meal with somebody else. */
  rain: readonly Meeting[];
  bricks: readonly Meeting[];
  table: readonly Meeting[];
}

const SIP = 514_001_001;
const SHELTER = 514_001_002;
/** Options in which 婷儿 or 雨烟 lends an umbrella. The player has it for the rest of the day. */
const [TINGERS, YUYANS] = [514_001_003, 514_001_004];
const shelter = (id: number, umbrella?: number): OptionRow => ({
  id,
  name: '一起走',
  feelNum: 4,
  healthNum: 2,
  needMins: 5,
  effects: umbrella ? [{ do: 'buff', id: umbrella }] : [],
});
/** Options in which a heroine shares her drink or her umbrella with the player. */
export const kindnesses: readonly OptionRow[] = [
  { id: SIP, name: '喝一口', fullNum: 6, feelNum: 4, needMins: 5, effects: [] },
  shelter(SHELTER),
  shelter(TINGERS, 704_002_021),
  shelter(YUYANS, 704_002_022),
];

const all: readonly Meetings[] = [
  {
    who: 'yuyan',
    npcId: 18,
    block: 13,
    rain: [
      [
        '等一下！别淋着！',
        '/smile 伞给你。我家离得近。',
        [
          ['一起打', '一起打。', '/shy ……也行。那我走慢一点。', 1, YUYANS],
          ['你先用', '你先用，我跑得快。', '/happy 没有我快！你别跟我比这个！', 0, YUYANS],
        ],
      ],
      [
        '你又没带伞！',
        '/happy 我就知道！我从第三条街就看见你的头发了，塌的！',
        [
          ['它怕你担心', '它是故意的，怕你没事做。', '/happy 那它成功了！快进来，左边给你。', 1, YUYANS],
          ['谢谢', '谢谢你又跑一趟。', '/smile 顺路。……不顺。快进来。', 1, YUYANS],
        ],
      ],
      [
        '往这边躲！往这边！',
        '/smile 那边屋檐漏。全街的屋檐，我都站过，哪个漏，哪个装作不漏，我都知道。',
        [['哪个最好', '哪个最好？', '/shy 宾馆门口那个，能站两个人。……刚好两个。', 1, YUYANS]],
      ],
      [
        '这把大的！',
        '/shy 我买了把大的。比原来那把，宽出一个肩膀。',
        '~ 雨斜着下。两个人的肩膀，一个都没湿。',
        [
          ['太大了', '这么大，是不是有点远？', '/shy ……那你别站那么边上。', 2, YUYANS],
          ['正好', '正好。', '/happy 我量过的！量的时候你在睡觉，靠着墙。', 2, YUYANS],
        ],
      ],
      [
        '回家啦！下雨啦！',
        '/happy 走！姜汤烧着呢，我出门前把火关了，又打开了，又关了！',
        [['到底关没关', '到底关没关？', '/wow ……快跑！', 2, YUYANS]],
      ],
    ],
    bricks: [
      [
        '收工啦？等一下！',
        '/happy 给！汽水，买一送一！',
        '~ 两瓶都在冒泡，气泡跑得比她还急。',
        '/shy ……没有送一，我买了两瓶。',
        [
          ['干杯', '那，干杯。', '/happy 干杯！……嗝。对不起！这是汽水说的！', 2, SIP],
          ['我给你钱', '多少钱？我给你。', '/talk 不要。你下回下雨给我留半个屋檐。', 1, SIP],
        ],
        '/smile 明天有空没有？我有八十张传单……算了，我发得完。……有空没有？',
      ],
      ['砖搬完了？喝水！', '/smile 凉白开。我晾了半天，还扇了扇。', [['真甜', '真甜。', '/shy 放了一颗糖。……两颗。第二颗是瓶子自己要的。', 1, SIP]]],
      [
        '站住！手别碰眼睛！',
        '/talk 一手的灰。张嘴，我举着，你喝。',
        [
          ['咕咚', '咕咚，咕咚。', '/happy 慢点！我胳膊都跟不上你！', 1, SIP],
          ['我自己来', '我自己来，洗过手了。', '/smile 骗人。水龙头在那头，你是从这头来的。', 1, SIP],
        ],
      ],
      [
        '今天搬了几趟？',
        '/happy 我在街那头数的，你搬一趟，我划一道，有一趟你歇了口气，我也跟着歇了一口！',
        [['你不发传单？', '你不用发传单？', '/wow ……啊！我的传单！', 1, SIP]],
      ],
      [
        '豆浆！还热着！',
        '/smile 早上剩的。……不是剩的，我跟蒋婶说，留到现在，她骂了我，又热了一遍。',
        [['替我谢谢她', '替我谢谢她，也谢谢你。', '/shy 她的那份我转告。我的这份，我收下了。', 1, SIP]],
      ],
      [
        '喂，左手给我。',
        '~ 雨烟往你左手里塞了一瓶水，往右手里塞了一副线手套。',
        '/shy 手套是借你的。……可以借很久。',
        [['借多久', '借多久？', '/smile 借到它破了，再借一副。', 2, SIP]],
      ],
      [
        '辛苦啦！',
        '/happy 今天你喝大瓶，我喝小瓶。上回反了，我一晚上都在打嗝。',
        [
          ['碰一下', '碰一下瓶子。', '/smile 敬砖。它今天也没砸着你。', 2, SIP],
          ['你也累', '你也站了一天，大瓶给你。', '/shy 一人一口。轮着来，谁都不吃亏。', 2, SIP],
        ],
      ],
    ],
    table: [['哎，去吃饭呀！', '/happy 我就路过！汤婶今天的汤好，多放葱！', '/smile ……我真的就是路过。你们慢慢吃，我走得也慢，可是我真的走了。']],
  },
  {
    who: 'qiyue',
    npcId: 4,
    block: 23,
    rain: [
      [
        '站着。别跑。',
        '跑和走，淋的雨一样多。我算过。跑的人，多摔一跤。',
        [['那就走', '那就走。', '/smile 伞，黑布，十二骨，缺一。缺的那根，刚好在你那边。对不起。', 1, SHELTER]],
      ],
      [
        '过来。有伞。',
        '雨，本地产，不大。你，湿了七成。',
        [
          ['剩三成呢', '剩下三成呢？', '/smile 剩下三成，在伞底下保值。', 1, SHELTER],
          ['谢谢', '谢谢。', '不客气。收据先欠着，纸会湿。', 1, SHELTER],
        ],
      ],
      [
        '瓦当在唱歌，听。',
        '/smile 这条街的屋檐，雨一打，每家的音都不一样。宋姐家的走调了。',
        [['哪家最准', '哪家最准？', '乔家。可是招牌摘了以后，空了一个音。', 1, SHELTER]],
      ],
      [
        '你肩膀湿了。左边。',
        '~ 七月用红围巾的一头给你擦肩膀，擦的时候看着别处。',
        [['围巾湿了', '你围巾湿了。', '/shy 湿了一角。雨，今天的，还行。', 2, SHELTER]],
      ],
      ['我来接你。', '来接你。不是路过，不是顺便。今天不作假。', [['我听着呢', '再说一遍？', '/shy 真品不展第二次。……来接你。', 2, SHELTER]]],
    ],
    bricks: [
      [
        '手。伸出来。',
        '~ 七月看了看你的手心，放上一杯茶。',
        '茶，今年的。茧，也是今年的。配得上。',
        [['好茶', '好茶。', '/smile 你喝的是杯子。茶是白水，我忘了放叶子。', 1, SIP]],
      ],
      ['先喝，再说话。', '搬了一天砖的人，头一句话都不值钱。喝完，第二句才是真的。', [['……好喝', '……好喝。', '/smile 你看。真的。', 1, SIP]]],
      [
        '这块砖，我看看。',
        '民国。有个手印，小的，小孩按的。烧砖那天，他大概挨了骂。',
        [['还放回去吗', '还放回墙里？', '/smile 放。手印朝外。喝口水，一起去。', 1, SIP]],
      ],
      [
        '水壶。给你。不是新的。',
        '~ 旧的，肚子上三颗铜钉，装满了水。',
        '/shy 捡的。……补的时候顺便，想着你手大，把耳朵也加宽了。',
        [['正好', '正合手。', '/smile 量过收据上的指印。', 2, SIP]],
      ],
      ['歇业五分钟。', '五分钟，归你。水，归你。第六分钟起，收费。', [['买第六分钟', '第六分钟多少钱？', '/smile 非卖品。……送你。', 2, SIP]]],
    ],
    table: [['巧。', '两个人，走得一样慢。是去吃饭。', '/smile 我吃过了。挑张稳的桌子，不稳就垫张传单，雨烟的最厚。']],
  },
  {
    who: 'tinger',
    npcId: 11,
    block: 33,
    rain: [
      [
        '你的膝盖在喊我。',
        '/smile 下雨它就喊。我隔着一条街，先听见它，后看见你。',
        [['它喊什么', '它喊什么？', '/happy 喊：别站水里！快上来，台阶是干的。', 1, TINGERS]],
      ],
      [
        '别打伞，等一下！',
        '/happy 就等一下！口袋里的种子要喝一口。……好了，可以打了。',
        [['我也喝了一口', '我也喝了一口。', '/happy 那你也要长高的！', 1, TINGERS]],
      ],
      ['脚抬起来，有蚯蚓。', '它们出来散步，一年就几回。我们绕一绕。', [['绕到哪儿', '绕到哪儿去？', '/smile 绕到雨停。', 1, TINGERS]]],
      [
        '肩膀借我躲一下。',
        '/shy 你的肩膀比较宽，雨够不着我。……以前没有这么宽的，是我按出来的，所以有我一半。',
        [['那一半归你', '那一半归你。', '/happy 那我站进来了。', 2, TINGERS]],
      ],
      ['我们的地在喝水！', '/happy 你听！歪的那头先喝的，它渴！', [['去看看', '去看看它。', '/happy 别打伞了，反正它也没打！', 2, TINGERS]]],
    ],
    bricks: [
      ['放下，慢慢放。', '腰先下去，砖再下去。对。……现在，你的腰想喝水。', [['嘴也想', '嘴也想喝。', '/happy 那一人一半。腰先。', 1, SIP]]],
      [
        '今天是圆的！',
        '/happy 你今天的疼是圆的！进步了！喝点菊花的，庆祝一下。',
        [['什么时候不疼', '什么时候才不疼？', '/smile 不疼就不叫肩膀了，叫架子。', 1, SIP]],
      ],
      [
        '转过去，别回头。',
        '~ 两只手在你背上敲了一遍，像在敲一扇门。',
        '/smile 没人应，都睡着了。你也坐一会儿，喝口水，别吵醒它们。',
        [['嘘', '嘘。', '/happy 嘘。', 1, SIP]],
      ],
      ['薄荷水，轻的！', '/smile 沉的都让你搬了，我就带了轻的。', [['叶子会动', '叶子在里头打转呢。', '/shy 它在找你看它的那个方向。', 2, SIP]]],
      [
        '收工啦，胳膊们！',
        '/happy 左胳膊辛苦了！右胳膊也辛苦了！……你，也辛苦了。',
        [['排第三啊', '我才排第三？', '/happy 前两个也是你呀。', 2, SIP]],
      ],
    ],
    table: [['咦，你们的肚子……', '/smile 在打招呼呢。它们俩先熟了。', '/happy 我给跑堂的送花去，他脖子往右偏。昨天送过一朵，偏到左边去了。我走啦！']],
  },
];

const types = [
  ['rain', 'RAIN_UMBRELLA', 1],
  ['bricks', 'BRICK_DRINK', 11],
  ['table', 'TREAT_DATE_ACCIDENT', 21],
] as const;
const TURNS = 12;

/** Ids of the meetings: 100 × the heroine's number, plus 1 and up in the rain, 11 and up after bricks, 21 and up on the way to a meal. */
const told = all.flatMap((her) =>
  types.flatMap(([name, type, first]) =>
    her[name].map(([calls, ...lines], i) => {
      const storyId = 314_000_000 + 1000 * her.block + TURNS * (first + i);
      return { row: { id: 100 * her.npcId + first + i, type, calls, storyId } satisfies LoveMeetEventRow, stories: tell(storyId, her, lines) };
    }),
  ),
);
export const meetings: readonly LoveMeetEventRow[] = told.map(({ row }) => row);
export const meetingStories: readonly StoryRow[] = told.flatMap(({ stories }) => stories);
/** Returns the id of a chance meeting on the way to a meal. */
export const atTable = (npcId: number): number => 100 * npcId + 21;
