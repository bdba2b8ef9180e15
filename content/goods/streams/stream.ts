import type {
  LiveStreamingAnchorBubbleRow,
  LiveStreamingAnchorFansRow,
  LiveStreamingAnchorRow,
  LiveStreamingBubbleRow,
  LiveStreamingRoleBubbleRow,
  LiveStreamingShoppingTrolleyRow,
  LiveStreamingSpecialTheaterRow,
  LiveStreamingSpecialTheaterTriggerRow,
} from '@/game/streaming/rows';

/**
 * What an anchor says. `{RAIN==1}` begins what fits only then, `/happy …` lets him do it with that motion, `!` before it does something to what he shows, and what stands behind `|`
 * are answers of the audience, of which one comes; `*3` lets three people write it, `[笑]` puts a face behind it, and `大壮妈：…` says who writes.
 */
export type Line = string;
/** What comes of an answer: a line; one that brings the player nearer to him; a lucky bag; or the next question. */
type Outcome = Line | readonly [Line, number | 'bag'] | Ask;
/** A question to the player. The answers stand on his buttons; whoever says something else hears `else`. */
export interface Ask {
  says: Line;
  answers: Readonly<Record<string, Outcome>>;
  else: Outcome;
}
export const ask = (says: Line, answers: Ask['answers'], other: Outcome): Ask => ({ says, answers, else: other });

/** Something for sale: the thing, its name here, 元 (none for a stone), how many a customer gets, how it is presented, and what is said about it. */
export type Product = readonly [
  item: number,
  name: string,
  price: number | null,
  limit: number,
  introduction: string,
  says: readonly Line[],
  turnsToIt: string,
  desc?: string,
];
/** What fans get who have come so far: the level, what it is called, what is said with it, and things. */
export type Reward = readonly [level: number, name: string, desc: string, icon: string, reward: [itemId: number, amount: number][]];

export interface Anchor {
  id: number;
  name: string;
  motto: string;
  sex: 'man' | 'woman';
  hours: [from: number, to: number];
  /** Percent off all prices for those who know him best. */
  off: number;
  /** A sound of `sound_db`, when something happens to what he shows. */
  bang: number;
  figure: string;
  studio: string;
  /** What is shown on one evening; they come by turns. */
  evenings: readonly (readonly Product[])[];
  /** To somebody new, to a face he knows, to a friend, to one of the family. */
  greets: readonly [readonly Line[], readonly Line[], readonly Line[], readonly Line[]];
  /** About what the player bought on another day: `%s`. */
  asksAfter: readonly Line[];
  /** When nobody has answered his question. */
  shrugs: readonly Line[];
  closes: readonly Line[];
  /** After a gift. */
  thanks: readonly Line[];
  /** In between. */
  chat: readonly Line[];
  audience: readonly string[];
  /** What the player may write: on the button, and behind `|` what is sent when it is more. */
  mine: readonly string[];
  scenes: readonly Ask[];
  rewards: readonly Reward[];
}

const FACES: Record<string, string> = {
  笑: 'face-with-tears-of-joy',
  哭: 'loudly-crying-face',
  赞: 'thumbs-up',
  心: 'red-heart',
  惊: 'face-screaming-in-fear',
  想: 'thinking-face',
  掌: 'clapping-hands',
  火: 'fire',
  汗: 'grinning-face-with-sweat',
  困: 'sleeping-face',
  馋: 'face-savoring-food',
  酷: 'smiling-face-with-sunglasses',
  花: 'rose',
  瓜: 'watermelon',
};
/** Words, and the faces behind them. */
function written(text: string): { words: string; faces: string[] } {
  const faces = [...text.matchAll(/\[(.)\]/g)].map(([, name]) => `icon/${FACES[name!]}`);
  return { words: text.replace(/\[.\]/g, ''), faces };
}

/** Each table has its own block of numbers, and each anchor a thousand of it. */
const block = (table: number, anchor: number): number => 728_000_000 + (10 * table + anchor) * 1000;
const [LINES, AUDIENCE, MINE, SCENES, TRIGGERS, PRODUCTS, FANS] = [1, 2, 3, 4, 5, 6, 7] as const;

/** Experience from each level to the next. A week of evenings, or some generous gifts, make a friend. */
const NEEDS = [0, 20, 35, 50, 70, 95, 120, 150, 190, 240, 300] as const;
/** How much of the best discount a fan of each level has. */
const OFF = [0, 0.1, 0.2, 0.25, 0.35, 0.4, 0.5, 0.6, 0.7, 0.85, 1] as const;
/** Grey, blue, violet, orange, red. */
const TITLES = [5, 5, 3, 3, 3, 4, 4, 2, 2, 1, 1] as const;
const GIFTS = [3, 3, 4, 4, 5, 5, 6, 7, 8, 9, 10] as const;

/** Minutes of the game for one product. */
const MINUTES = 20;
/** Seconds for which it is shown. */
const SHOWN = 50;
/** Seconds for an answer. */
const THINKS = 14;
/** Seconds in which a line can be read. */
const readIn = (words: string): number => Math.round(10 * (1.6 + 0.13 * words.length)) / 10;

export interface StreamRows {
  anchor: LiveStreamingAnchorRow;
  fans: LiveStreamingAnchorFansRow[];
  products: LiveStreamingShoppingTrolleyRow[];
  lines: LiveStreamingAnchorBubbleRow[];
  audience: LiveStreamingBubbleRow[];
  mine: LiveStreamingRoleBubbleRow[];
  triggers: LiveStreamingSpecialTheaterTriggerRow[];
  scenes: LiveStreamingSpecialTheaterRow[];
}

/** All rows of an anchor. */
export function streamOf(one: Anchor): StreamRows {
  const { id: anchorId, name, motto, sex, hours, figure, studio, bang } = one;
  const first = (table: number) => block(table, anchorId);
  const [lines, audience, mine, scenes]: [StreamRows['lines'], StreamRows['audience'], StreamRows['mine'], StreamRows['scenes']] = [[], [], [], []];

  const hears = (text: string, bOwn: boolean): number => {
    const [, writer = '', said, times] = /^(?:([^：]{1,6})：)?(.*?)(?:\*(\d))?$/.exec(text.trim())!;
    const { words, faces } = written(said!);
    const id = first(AUDIENCE) + audience.length;
    audience.push({ id, anchorId: bOwn ? anchorId : 0, desc: words, faceIcon: faces, appearAmount: Number(times ?? 1), writer });
    return id;
  };
  const says = (line: Line, pool: LiveStreamingAnchorBubbleRow['pool'] = ''): number => {
    const [own, ...answers] = line.split('|');
    const [, Condition = '', bang, anime, words] = /^(?:\{(.+)\})?(!?)(?:\/(\S+) )?(.*)$/.exec(own!.trim())!;
    const id = first(LINES) + lines.length;
    lines.push({
      id,
      anchorId,
      pool,
      ...(Condition && { Condition }),
      desc: words!,
      stopTime: readIn(words!),
      anime: anime ?? 'talk',
      answers: answers.map((answer) => hears(answer, false)),
      bBang: bang === '!',
    });
    return id;
  };
  const writes = (text: string, bSpecial: boolean): number => {
    const [label, msg = label] = text.split('|') as [string, string?];
    const [button, sent] = [written(label), written(msg!)];
    const id = first(MINE) + mine.length;
    mine.push({ id, anchorId, label: button.words, labelFace: button.faces, msg: sent.words, msgFace: sent.faces, bSpecial });
    return id;
  };

  /** The buttons on which the answers stand differ from scene to scene. */
  const places = (amount: number, turn: number): number[] => {
    const free = [1, 2, 3].filter((place) => amount === 3 || (amount === 2 ? place !== (turn % 3) + 1 : place === (turn % 3) + 1));
    return free;
  };
  const play = (what: Outcome): number => {
    const scene: LiveStreamingSpecialTheaterRow = {
      id: first(SCENES) + scenes.length,
      anchorBubbleId: 0,
      durtionTime: THINKS + 1,
      optionIndex: [],
      optionId: [],
      nextSpecialTheaterId: [],
      faildTheaterId: 0,
      effect: '',
      effectValue: 0,
    };
    scenes.push(scene);
    if (typeof what === 'string') scene.anchorBubbleId = says(what);
    else if ('says' in what) {
      scene.anchorBubbleId = says(what.says);
      // It can be read as long as it can be answered.
      lines.at(-1)!.stopTime = THINKS;
      const answers = Object.entries(what.answers);
      scene.optionIndex = places(answers.length, scenes.length);
      scene.optionId = answers.map(([label]) => writes(label, true));
      scene.nextSpecialTheaterId = answers.map(([, next]) => play(next));
      scene.faildTheaterId = play(what.else);
    } else {
      scene.anchorBubbleId = says(what[0]);
      Object.assign(scene, what[1] === 'bag' ? { effect: 'happeGift', effectValue: anchorId } : { effect: 'addExp', effectValue: what[1] });
    }
    return scene.id;
  };

  const products = one.evenings.flatMap((shown, evening) =>
    shown.map(
      ([shopItem, product, price, limitAmount, introduction, talk, checoutDesc, shopItemdesc = ''], i): LiveStreamingShoppingTrolleyRow => ({
        id: first(PRODUCTS) + 100 * evening + i + 1,
        anchorId,
        type: price === null ? 2 : 1,
        shopItem,
        name: product,
        price: price ?? 0,
        limitAmount,
        useTime: MINUTES,
        cahnggeItemTime: SHOWN,
        introduction,
        excessiveBubbles: talk.map((line) => says(line)),
        checoutDesc,
        shopItemdesc,
        evening,
      }),
    ),
  );
  for (const [level, greetings] of one.greets.entries()) for (const line of greetings) says(line, `greet${level as 0 | 1 | 2 | 3}`);
  for (const line of one.asksAfter) says(line, 'after');
  for (const line of one.shrugs) says(line, 'shrug');
  for (const line of one.closes) says(line, 'close');
  for (const line of one.thanks) says(line, 'thanks');
  for (const line of one.chat) says(line, 'chat');
  for (const line of one.audience) hears(line, true);
  for (const line of one.mine) writes(line, false);
  const triggers = one.scenes.map((scene, i) => ({
    id: first(TRIGGERS) + i + 1,
    anchorId,
    wight: 10,
    bRepeat: true,
    specialTheaterId: play(scene),
  }));

  return {
    anchor: {
      id: anchorId,
      name,
      motto,
      sex,
      whatTimeOpenLive: hours,
      spine: figure,
      skin: 'normal',
      icon: `portrait/${figure}/face`,
      studio: `game/streams/${studio}`,
      bits: `game/streams/bits-${studio}`,
      bangSound: bang,
    },
    fans: NEEDS.map((needExp, level) => {
      const reward = one.rewards.find(([at]) => at === level);
      return {
        id: first(FANS) + level,
        anchorId,
        level,
        needExp,
        giftAmount: GIFTS[level]!,
        discountAmount: Math.round(100 - one.off * OFF[level]!),
        litil: TITLES[level]!,
        bHaveReward: reward !== undefined,
        name: reward?.[1] ?? '',
        desc: reward?.[2] ?? '',
        icon: reward ? `icon/${reward[3]}` : '',
        reward: reward?.[4] ?? [],
      };
    }),
    products,
    lines,
    audience,
    mine,
    triggers,
    scenes,
  };
}
