import type {
  LiveStreamingAnchorFansRow,
  LiveStreamingAnchorRow,
  LiveStreamingShoppingTrolleyRow,
  LiveStreamingSpecialTheaterTriggerRow,
} from '@/game/streaming/rows';
import type { SoundId } from '@/zvframework/sounds';
import { block, Script, TABLE } from './Script';

/**
 * A line of an anchor. `{RAIN==1}` before it is a condition, `/happy …` a motion, and `!` lets something happen to the thing that is shown.
 * Answers of the audience stand behind `|`, and one of them comes: `*3` lets three people write it, `[笑]` adds a face, and `大壮妈：…` names the writer.
 */
export type Line = string;
/** The outcome of an answer: a line; a line that adds experience as a fan, or brings a lucky bag; or the next question. */
export type Outcome = Line | readonly [Line, number | 'bag'] | Ask;
/** A question to the player. `answers`: what follows each button. `else`: what follows if the player says anything else. */
export interface Ask {
  says: Line;
  answers: Readonly<Record<string, Outcome>>;
  else: Outcome;
}
export const ask = (says: Line, answers: Ask['answers'], other: Outcome): Ask => ({ says, answers, else: other });

/** A product: item, its name in the stream, 元 (null for a raw stone), most pieces for a customer, introduction, and the anchor's lines about it. */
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
/** A reward for reaching a fan level: the level, its name, a text, and items. */
export type Reward = readonly [level: number, name: string, desc: string, icon: string, reward: [itemId: number, amount: number][]];

export interface Anchor {
  id: number;
  name: string;
  motto: string;
  sex: 'man' | 'woman';
  hours: [from: number, to: number];
  /** Percent off all prices at the highest fan level. */
  off: number;
  /** Sound for lines with `!`, when something happens to the thing that is shown. */
  bang: SoundId;
  figure: string;
  studio: string;
  /** Products of each evening. The evenings take turns. */
  evenings: readonly (readonly Product[])[];
  /** Greetings by how well the viewer is known: new, seen before, a friend, and almost one of the family. */
  greets: readonly [readonly Line[], readonly Line[], readonly Line[], readonly Line[]];
  /** Questions about a product that the player bought on another day: `%s`. */
  asksAfter: readonly Line[];
  /** Said when nobody has answered a question. */
  shrugs: readonly Line[];
  closes: readonly Line[];
  /** Thanks for a gift. */
  thanks: readonly Line[];
  /** Said between other lines. */
  chat: readonly Line[];
  audience: readonly string[];
  /** Messages that the player can write: the text on the button, and behind `|` what is sent, if it is longer. */
  mine: readonly string[];
  scenes: readonly Ask[];
  rewards: readonly Reward[];
}

/** Experience from each fan level to the next. A player becomes a friend after a week of evenings, or with some generous gifts. */
const LEVEL_EXPERIENCE = [0, 20, 35, 50, 70, 95, 120, 150, 190, 240, 300] as const;
/** Part of the best discount that a fan of each level gets. */
const DISCOUNT_PARTS = [0, 0.1, 0.2, 0.25, 0.35, 0.4, 0.5, 0.6, 0.7, 0.85, 1] as const;
/** Colour of the title at each level: 5 is grey, 3 blue, 4 violet, 2 orange and 1 red. */
const TITLES = [5, 5, 3, 3, 3, 4, 4, 2, 2, 1, 1] as const;
const GIFTS = [3, 3, 4, 4, 5, 5, 6, 7, 8, 9, 10] as const;

const PRODUCT_MINUTES = 20;
const PRODUCT_SECONDS = 50;
export interface StreamRows extends Pick<Script, 'lines' | 'audience' | 'mine' | 'scenes'> {
  anchor: LiveStreamingAnchorRow;
  fans: LiveStreamingAnchorFansRow[];
  products: LiveStreamingShoppingTrolleyRow[];
  triggers: LiveStreamingSpecialTheaterTriggerRow[];
}

/** Returns all rows of an anchor. */
export function streamOf(one: Anchor): StreamRows {
  const script = new Script(one.id);
  const products = one.evenings.flatMap((shown, evening) => shown.map((product, i) => productOf(one, script, product, evening, i + 1)));
  for (const [level, greetings] of one.greets.entries()) for (const line of greetings) script.says(line, `greet${level as 0 | 1 | 2 | 3}`);
  for (const line of one.asksAfter) script.says(line, 'after');
  for (const line of one.shrugs) script.says(line, 'shrug');
  for (const line of one.closes) script.says(line, 'close');
  for (const line of one.thanks) script.says(line, 'thanks');
  for (const line of one.chat) script.says(line, 'chat');
  for (const line of one.audience) script.hears(line, true);
  for (const line of one.mine) script.writes(line, false);
  const triggers = one.scenes.map((scene, i) => ({
    id: block(TABLE.triggers, one.id) + i + 1,
    anchorId: one.id,
    wight: 10,
    bRepeat: true,
    specialTheaterId: script.plays(scene),
  }));
  const { lines, audience, mine, scenes } = script;
  return { anchor: anchorOf(one), fans: fansOf(one), products, lines, audience, mine, triggers, scenes };
}

function productOf(
  { id: anchorId }: Anchor,
  script: Script,
  [shopItem, name, price, limitAmount, introduction, talk, checoutDesc, shopItemdesc = '']: Product,
  evening: number,
  place: number,
): LiveStreamingShoppingTrolleyRow {
  return {
    id: block(TABLE.products, anchorId) + 100 * evening + place,
    anchorId,
    type: price === null ? 2 : 1,
    shopItem,
    name,
    price: price ?? 0,
    limitAmount,
    useTime: PRODUCT_MINUTES,
    cahnggeItemTime: PRODUCT_SECONDS,
    introduction,
    excessiveBubbles: talk.map((line) => script.says(line)),
    checoutDesc,
    shopItemdesc,
    evening,
  };
}

const anchorOf = ({ id, name, motto, sex, hours, figure, studio, bang }: Anchor): LiveStreamingAnchorRow => ({
  id,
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
});

const fansOf = ({ id: anchorId, off, rewards }: Anchor): LiveStreamingAnchorFansRow[] =>
  LEVEL_EXPERIENCE.map((needExp, level) => {
    const [, name = '', desc = '', icon, reward = []] = rewards.find(([at]) => at === level) ?? [];
    return {
      id: block(TABLE.fans, anchorId) + level,
      anchorId,
      level,
      needExp,
      giftAmount: GIFTS[level]!,
      discountAmount: Math.round(100 - off * DISCOUNT_PARTS[level]!),
      litil: TITLES[level]!,
      bHaveReward: icon !== undefined,
      name,
      desc,
      icon: icon ? `icon/${icon}` : '',
      reward,
    };
  });
