import type { GambleStoneFlawBargainOptionRow, GambleStoneFlawBargainStoryRow } from '@/game/stones/rows';
import type { Mark } from './stones';

// 应老板, who sells raw jade, says "一口价" ("fixed price") first and haggles all the same. Knowing what a mark on a stone means lowers the price, and
// praising it raises the price. Cheek is a gamble: with the price, and with her patience.

/** Percent by which an answer can change the price. */
const EFFECTS = {
  known: [-6, -3],
  polite: [-2, -1],
  cheeky: [-12, 10],
  praised: [3, 8],
} as const satisfies Record<string, [number, number]>;
type Effect = keyof typeof EFFECTS;
const OPTION = 727_015_000;
const effects = Object.keys(EFFECTS) as Effect[];
const optionOf = (effect: Effect | ''): number => (effect ? OPTION + 1 + effects.indexOf(effect) : 0);
export const bargainOptions: GambleStoneFlawBargainOptionRow[] = effects.map((effect) => ({ id: optionOf(effect), range: [...EFFECTS[effect]] }));
const PATIENCE: Record<Effect, number> = { known: 25, polite: 15, cheeky: 45, praised: 0 };

/** An answer of the player. `says`: text on the button. `own`: the player's words. `effect`: its effect on the price. `reply`: the reply of 应老板. */
type Answer = readonly [says: string, own: string, effect: Effect, reply: keyof typeof replies];

const STORY = 727_014_000;
/** Replies of 应老板. `known` and `expert` lead on to a second round, the others end the talk. */
const replies = {
  known: '……你哪个师傅教的？行，少点。',
  expert: '懂行的都不爱说话。你例外。',
  polite: '你这么客气，我没法喊价。',
  cheeky: '我这石头在这儿坐了三年，头一回被人笑。',
  laughs: '哈！你等等，我重新算算。',
  praised: '识货！识货的人，都舍得加一点。',
  taste: '你看，你也喜欢。喜欢是要算钱的。',
} as const;
const replyNames = Object.keys(replies) as (keyof typeof replies)[];
const FAILS = ['不卖了！……卖。按我刚才的价。', '一口价就是一口价！我再说一口就走！', '我去喝口水。回来还是那个价。'] as const;
const failId = (i: number): number => STORY + 901 + i;
const failBargainIds = FAILS.map((_, i) => failId(i));
/** First id of the second round, which follows a good answer. */
const SECOND = STORY + 801;
const last = (i: number): number => STORY + 811 + i;
const LAST = ['成交。别告诉隔壁卖糕点的。', '行行行。再说下去，我要倒找你。', '你这张嘴，该去解说台上坐着。'] as const;

const row = (id: number, shopperWord: string, more: Partial<GambleStoneFlawBargainStoryRow> = {}): GambleStoneFlawBargainStoryRow => ({
  ...{ id, shopperWord, optionEffects1: 0, textOptions: [], myselfWords: [], optionEffects2: [], takeEffect: [], expendPatience: [] },
  ...{ optionJumpId: [], failBargainIds: [], ...more },
});
const asked = (id: number, says: string, answers: readonly (readonly [string, string, Effect, number])[]): GambleStoneFlawBargainStoryRow =>
  row(id, says, {
    textOptions: answers.map(([text]) => text),
    myselfWords: answers.map(([, own]) => own),
    optionEffects2: answers.map(([, , effect]) => optionOf(effect)),
    takeEffect: answers.map(() => true),
    expendPatience: answers.map(([, , effect]) => PATIENCE[effect]),
    optionJumpId: answers.map(([, , , jump]) => jump),
    failBargainIds,
  });

/** Talks about each mark: the first words of 应老板, and three answers. */
const talks: Record<Mark | 'crack', readonly (readonly [says: string, answers: readonly Answer[]])[]> = {
  band: [
    [
      '这条带子，蟒蛇看了都要让路。',
      [
        ['一道印子', '嗯，有道印子。', 'polite', 'polite'],
        ['好蟒带！', '好蟒带！种一定好！', 'praised', 'praised'],
        ['它要冬眠', '蛇都冬眠了，价也该睡睡。', 'cheeky', 'laughs'],
      ],
    ],
    [
      '别人家的带子是画的，我这条是长的。',
      [
        ['带子歪了', '歪的。歪的带子进不去里头。', 'known', 'expert'],
        ['真漂亮', '真漂亮，越看越漂亮。', 'praised', 'taste'],
        ['借我系裤子', '这带子，能先借我系裤子吗？', 'cheeky', 'cheeky'],
      ],
    ],
  ],
  moss: [
    [
      '看见没有？松花。春天都写在皮上了。',
      [
        ['只在皮上', '花开在皮上，不一定进门。', 'known', 'known'],
        ['绿的！', '绿的！里头肯定也绿！', 'praised', 'praised'],
        ['该浇水了', '蔫了。老板，该浇水了。', 'cheeky', 'laughs'],
      ],
    ],
    [
      '这块绿，我每天跟它说早上好。',
      [
        ['没洗干净', '看着像没洗干净。', 'polite', 'polite'],
        ['它回您了吗', '它回您了没有？', 'cheeky', 'cheeky'],
        ['我也想说', '换我跟它说早上好，行吗？', 'praised', 'taste'],
      ],
    ],
  ],
  silk: [
    [
      '你摸摸，细得像绸子。摸一下不收钱。',
      [
        ['细皮难切', '皮细的硬，费刀。', 'known', 'expert'],
        ['真滑！', '真滑！比我家被子滑！', 'praised', 'taste'],
        ['摸完了', '摸完了。摸瘦了，该便宜点。', 'cheeky', 'laughs'],
      ],
    ],
  ],
  ringworm: [
    [
      '黑的这块是胎记。有胎记的命好。',
      [
        ['癣带裂', '癣边上多半有裂。', 'known', 'known'],
        ['有福相', '是挺有福相的。', 'praised', 'praised'],
        ['看过医生吗', '陆医生看过没有？', 'cheeky', 'cheeky'],
      ],
    ],
    [
      '老话说，癣吃绿。说明它胃口好。',
      [
        ['吃完了呢', '那绿不是被它吃完了？', 'known', 'expert'],
        ['有点黑', '就是看着有点黑。', 'polite', 'polite'],
        ['饭钱谁出', '它吃的饭，算谁的？', 'cheeky', 'laughs'],
      ],
    ],
  ],
  rust: [
    [
      '这叫古锈。比我外婆还老。',
      [
        ['锈下多黄', '锈底下多半是黄的。', 'known', 'known'],
        ['向外婆问好', '替我问外婆好。', 'polite', 'polite'],
        ['我带钢丝球了', '我带了钢丝球，现在刷吗？', 'cheeky', 'cheeky'],
      ],
    ],
    [
      '铁锈红，今年流行。',
      [
        ['去年的锈', '这是去年的锈。', 'cheeky', 'laughs'],
        ['锈里没绿', '锈色重的，出不了绿。', 'known', 'expert'],
        ['配我衣服', '正好配我衣服！', 'praised', 'taste'],
      ],
    ],
  ],
  pores: [
    [
      '皮是粗了点。干活的人，哪有皮细的？',
      [
        ['粗皮出粗种', '粗皮出粗种，您比我清楚。', 'known', 'expert'],
        ['辛苦它了', '那是，辛苦它了。', 'polite', 'polite'],
        ['抹点油？', '您给它抹过雪花膏没有？', 'cheeky', 'laughs'],
      ],
    ],
  ],
  pit: [
    [
      '这个坑，是月亮上掉下来的证据。',
      [
        ['坑底有裂', '坑底下常接着裂。', 'known', 'known'],
        ['坑里积水', '下雨天能养鱼。', 'cheeky', 'laughs'],
        ['月亮好看', '怪不得，今晚月亮缺一块。', 'polite', 'polite'],
      ],
    ],
    [
      '有坑好。坑里能放钥匙。',
      [
        ['我没钥匙', '我连门都没有。', 'polite', 'polite'],
        ['缺一块肉', '缺的那块，是不是也该减钱？', 'known', 'expert'],
        ['坑的是我', '坑在这儿，坑的是我吧？', 'cheeky', 'cheeky'],
      ],
    ],
  ],
  mist: [
    [
      '这层雾，是仙气。早上更多。',
      [
        ['雾里有棉', '雾大的，里头飘棉。', 'known', 'known'],
        ['好仙！', '难怪我站在这儿，腿有点轻。', 'praised', 'praised'],
        ['我擦擦眼镜', '哦，我以为我眼镜花了。', 'cheeky', 'laughs'],
      ],
    ],
  ],
  crack: [
    [
      '这不叫裂。这叫……它在笑。',
      [
        ['笑到里头了', '只怕笑到里头去了。', 'known', 'known'],
        ['笑得真开', '笑得这么开，我都不好意思了。', 'polite', 'polite'],
        ['它在哭', '我怎么看它在哭价钱太高？', 'cheeky', 'cheeky'],
      ],
    ],
    [
      '有裂才好，省一刀。',
      [
        ['那省的归我', '省的那刀，归我？', 'cheeky', 'laughs'],
        ['一刀切两半', '裂进去，镯子就没了。', 'known', 'expert'],
        ['您真会省', '您真会过日子。', 'polite', 'polite'],
      ],
    ],
  ],
};

/** Returns the row that follows a reply. Only good answers lead on to a second round. */
const jumpOf = (reply: keyof typeof replies): number =>
  reply === 'known' || reply === 'expert' ? SECOND + replyNames.indexOf(reply) : STORY + 701 + replyNames.indexOf(reply);
const names = Object.keys(talks) as (Mark | 'crack')[];
const idOf = (mark: Mark | 'crack', nth: number): number => STORY + 10 * names.indexOf(mark) + nth + 1;
/** Returns the rows with which haggling about a mark can begin. */
export const bargainsAbout = (mark: Mark | 'crack'): number[] => talks[mark].map((_, nth) => idOf(mark, nth));

export const bargainStories: GambleStoneFlawBargainStoryRow[] = [
  ...names.flatMap((mark) =>
    talks[mark].map(([says, answers], nth) =>
      asked(
        idOf(mark, nth),
        says,
        answers.map(([text, own, effect, reply]) => [text, own, effect, jumpOf(reply)]),
      ),
    ),
  ),
  ...(['known', 'expert'] as const).map((reply) =>
    asked(SECOND + replyNames.indexOf(reply), replies[reply], [
      ['就这个价', '好，就这个价。', 'polite', last(0)],
      ['再少一口', '您再说一口嘛。', 'cheeky', last(1)],
      ['我还知道……', '我还知道它……', 'cheeky', last(2)],
    ]),
  ),
  ...replyNames.map((reply, i) => row(STORY + 701 + i, replies[reply])),
  ...LAST.map((says, i) => row(last(i), says)),
  ...FAILS.map((says, i) => row(failId(i), says)),
];
