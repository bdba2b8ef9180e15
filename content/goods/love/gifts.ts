import type { LoveGiftRow } from '@/game/love/rows';
import type { StoryRow } from '@/game/story/rows';
import { type Heroine, type Line, tell } from './tell';

/** A present: how much the heroine likes it when she is angry, sad, happy or in her usual mood, and what is said about it. */
type Gift = readonly [itemId: number, scores: readonly [angry: number, sad: number, happy: number, normal: number], ...lines: Line[]];
interface Likes extends Heroine {
  block: number;
  gifts: readonly Gift[];
}
const [BLOSSOM, GARLAND] = [5006, 5010];
const [ROSE, SUNFLOWER, TULIP, POTTED] = [104002001, 104002002, 104002003, 104002008];
const [SCARF, GLOVES, MIRROR, RIBBON, CANDLE, CHIME, FAN, FRAME, LAMP, WATCH, HAT, TEA] = [
  104002201, 104002202, 104002205, 104002206, 104002207, 104002208, 104002209, 104002210, 104002211, 104002212, 104002216, 104002217,
];

const all: readonly Likes[] = [
  {
    who: 'yuyan',
    npcId: 18,
    block: 14,
    gifts: [
      [BLOSSOM, [2, 4, 4, 3], '/smile 我用不着花，我老跑，会掉。', '~ 她把樱花别在耳朵后面，跑出去十步，用手按着，又走了回来。'],
      [GARLAND, [4, 7, 8, 7], '/wow 编的？给我的？……戴歪了你也别说！', '/shy 今天我不跑了。怕它散。'],
      [GLOVES, [5, 8, 8, 8], '/smile 不冷，我手是热的。', '~ 她把右手伸进去，左手也伸进去，十个手指头一起动了动。', '/shy ……刚好。你什么时候量的？'],
      [SCARF, [4, 6, 6, 5], '/happy 好长！够两个人绕！……我是说，我可以绕两圈。'],
      [RIBBON, [2, 4, 5, 4], '/happy 头发不会糊到脸上了！我能看见路了！……原来这儿有棵树。'],
      [CANDLE, [3, 6, 5, 5], '/smile 夜校要是停电，我就是第一名。', '/shy 不停电，我也点一会儿。'],
      [LAMP, [6, 8, 8, 8], '/wow 这个太贵了！拿回去！', '/shy ……先别拿回去。让我按一下开关。', '~ 啪。她看着那一小圈光，很久没说第二遍。'],
      [WATCH, [4, 6, 7, 6], '/wow 它走得跟我一样快！', '/smile 以后我就知道，你晚了几分钟，我早了几分钟。'],
    ],
  },
  {
    who: 'qiyue',
    npcId: 4,
    block: 24,
    gifts: [
      [BLOSSOM, [2, 4, 4, 3], '樱花，今天，保质期一天。', '/smile 夹在账本里。明天它就是旧的了，更好。'],
      [GARLAND, [3, 6, 7, 6], '手编。拆过三次。第四次还是没圆。', '/shy ……圆的是买的。这个，是编的。'],
      [FRAME, [5, 7, 7, 7], '空的。好。', '/smile 空的最值钱，谁都有可能在里头。我先放你那张收据。'],
      [TEA, [5, 7, 8, 7], '新的。壶嘴还没说过话。', '/smile 我会用旧它。五十年起。'],
      [FAN, [5, 4, 6, 5], '扇骨二十四根，题字的人手抖。', '/happy 抖得很有自信！挂起来！'],
      [CANDLE, [3, 6, 4, 5], '用来看背面最好。光从后头来，什么都藏不住。'],
      [CHIME, [2, 5, 6, 5], '~ 她把风铃挂在门口，听了一会儿，把其中一根掰弯了一点点。', '/smile 太准了。现在好了，像有人来。'],
      [MIRROR, [4, 3, 5, 4], '给我照什么？', '~ 她把镜子翻过来，看了看背面。', '/smile 背面有你的指印。这面我收，那面不收。'],
    ],
  },
  {
    who: 'tinger',
    npcId: 11,
    block: 34,
    gifts: [
      [BLOSSOM, [3, 6, 6, 5], '/happy 它在你手上坐了一路？你看，它都不想下来。', '~ 她把樱花放在头发上，走路的时候，头一点都不晃。'],
      [GARLAND, [5, 8, 8, 8], '/wow 一圈！它们手拉着手！', '/happy 我戴着去给十四户看。让每家都闻一闻，挑一朵当邻居。'],
      [SUNFLOWER, [4, 7, 7, 6], '/smile 它看着你呢。……你往左站，它就往左。你比太阳近。'],
      [TULIP, [3, 5, 6, 5], '站得真直。它一定没搬过砖。', '/smile 放在雷叔边上，让他们比比谁先弯腰。'],
      [POTTED, [5, 7, 8, 7], '/happy 活的！它在跟我握手！', '~ 她对着花盆小声说了几句。花盆看起来很感动。'],
      [ROSE, [2, 5, 6, 5], '它有刺。有刺的，一般都是怕疼的。', '/shy 我会轻轻拿着。你也轻轻拿着我……我是说，我的篮子。'],
      [CHIME, [4, 6, 8, 7], '/happy 会响的！风走到哪儿，它就说到哪儿！', '/smile 挂在三号床上头。有人喊疼的时候，它先笑。'],
      [HAT, [3, 4, 6, 6], '/happy 好大一片阴凉！够我，还够三棵苗！'],
      [FAN, [4, 4, 5, 5], '轻的，会动的。', '/happy 手腕说：这个客人，它喜欢。'],
    ],
  },
];
const STAGES = [1, 2, 3, 4, 5, 6];
/**
 * Used in place of the stage if the player is engaged to somebody else. The heroine then takes presents as a friend, and her shy lines are left out.
 */
const FRIEND = 0;
const [TURNS, TO_FRIEND] = [10, 500];
const isShy = (line: Line): boolean => typeof line === 'string' && line.startsWith('/shy');

const told = all.flatMap((her) =>
  her.gifts.map(([itemId, [angryScore, sadScore, happyScore, normalScore], ...lines], i) => {
    const nextStoryId = 314_000_000 + 1000 * her.block + TURNS * (i + 1);
    const row = { npcId: her.npcId, itemId, angryScore, sadScore, happyScore, normalScore, nextStoryId };
    const toFriend = nextStoryId + TO_FRIEND;
    const rowAt = (stage: number): LoveGiftRow => ({ id: 10_000 * her.npcId + 100 * stage + i + 1, stage, ...row });
    return {
      rows: [{ ...rowAt(FRIEND), nextStoryId: toFriend }, ...STAGES.map(rowAt)],
      stories: [
        ...tell(nextStoryId, her, lines),
        ...tell(
          toFriend,
          her,
          lines.filter((line) => !isShy(line)),
        ),
      ],
    };
  }),
);
export const gifts: readonly LoveGiftRow[] = told.flatMap(({ rows }) => rows);
export const giftStories: readonly StoryRow[] = told.flatMap(({ stories }) => stories);
