import { Node } from '@/engine/node';
import { RichText } from '@/engine/richText';
import { escapeRichText } from '@/engine/text/parseRichText';
import { picture, words as written } from './build';
import { color, hex, textStyles } from './style';

/** Colours of the badge with a viewer's name. Each level that a viewer can reach in a stream has one of them. */
export const TITLE_COLOR = { red: 1, orange: 2, bule: 3, purple: 4, grey: 5 } as const;
export type TitleColor = (typeof TITLE_COLOR)[keyof typeof TITLE_COLOR];

const RIMS: Record<TitleColor, number> = { 1: hex('#d5687b'), 2: hex('#a77429'), 3: hex('#4790c3'), 4: hex('#b465d1'), 5: hex('#4f4f53') };
const INK = { audience: color.white, ask: hex('#ffef6b'), mine: hex('#fff68c') } as const;
const HEIGHT = 34;
const BADGE = 22;
const NAME = 14;
const SIZE = 17;
const ROW = 26;
const FINGER = 44;
const { face, weight } = textStyles.title;
/** `SIGN`: width reserved for one character in a line of limited width. `ROUND_NAME`: space round the name in it. */
const [SIGN, ROUND_NAME] = [16, 13];

export interface BarrageWords {
  name: string;
  title: TitleColor;
  says: string;
  /** Icons after the words, such as `'icon/baozi'`. */
  faces?: readonly string[];
  /** `ask`: a comment that waits for the player's answer. `mine`: a comment of the player. */
  kind?: keyof typeof INK;
  /** Width of a line. The rest of the text goes into a second line. If missing, there is only one line. */
  room?: number;
}

const markup = (says: readonly string[], faces: readonly string[]): string =>
  escapeRichText(says.join('')) + faces.map((path) => `<img src=${path}>`).join('');

/** Returns the text beside the name, and the text below it. An icon needs as much space as a character. */
export function barrageLines({ name, says, faces = [], room = Number.POSITIVE_INFINITY }: BarrageWords): [first: string, second: string] {
  const signs = [...says];
  const most = Math.max(0, Math.floor((room - (SIGN * [...name].length + ROUND_NAME)) / SIGN));
  const beside = Math.max(0, most - signs.length);
  return [markup(signs.slice(0, most), faces.slice(0, beside)), markup(signs.slice(most), faces.slice(beside))];
}

/**
 * One comment of a stream's audience: the badge with a name, then words and icons. Use it as `new BarrageLine({ name, title: TITLE_COLOR.red, says,
 * faces: ['icon/baozi'] })`, with `room` for two lines. Its node is at its left end, in the middle of its height.
 * @piece screens
 */
export class BarrageLine extends Node {
  constructor(readonly words: BarrageWords) {
    super('barrage');
    const { name, title, kind = 'audience' } = words;
    const lines = barrageLines(words).filter((line, i) => i === 0 || line !== '');
    const { node: who } = written(name, 'title', { color: color.white, size: NAME, outline: { color: RIMS[title], width: 3 } });
    const badge = who.width + 18;
    const texts = lines.map((string) => {
      const node = new Node();
      node.color = INK[kind];
      node.setAnchorPoint(0, 0.5);
      node.addComponent(RichText).set({ string, face, weight, fontSize: SIZE, lineHeight: ROW });
      return node;
    });
    const [first, second] = texts as [Node, Node?];
    const asks = kind === 'ask' ? 26 : 0;
    const width = Math.max(badge + 6 + first.width + asks, second?.width ?? 0) + 20;
    const height = HEIGHT + (second ? ROW : 0);
    this.setAnchorPoint(0, 0.5);
    // A comment that can be answered is high enough for a finger.
    this.setContentSize(width, asks ? Math.max(FINGER, height) : height);
    this.addChild(picture(`game/barrage/${kind === 'ask' ? 'ask' : 'line'}`, { width, height }, 'sliced')).setPosition(width / 2, 0);
    const top = second ? ROW / 2 : 0;
    this.addChild(picture(`2d/ui/liveStreaming/3/art0${title}`, { width: badge, height: BADGE }, 'sliced')).setPosition(6 + badge / 2, top);
    this.addChild(who).setPosition(6 + badge / 2, top);
    this.addChild(first).setPosition(badge + 12, top);
    if (second) this.addChild(second).setPosition(12, top - ROW);
    if (asks) this.addChild(picture('game/barrage/mark')).setPosition(width - 20, 0);
  }
}
