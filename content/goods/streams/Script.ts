import type {
  LiveStreamingAnchorBubbleRow,
  LiveStreamingBubbleRow,
  LiveStreamingRoleBubbleRow,
  LiveStreamingSpecialTheaterRow,
} from '@/game/streaming/rows';
import type { Ask, Line, Outcome } from './stream';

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
/** Splits a text into its words and its faces. */
function written(text: string): { words: string; faces: string[] } {
  const faces = [...text.matchAll(/\[(.)\]/g)].map(([, name]) => `icon/${FACES[name!]}`);
  return { words: text.replace(/\[.\]/g, ''), faces };
}

/** Returns the first id for an anchor's rows in a table. */
export const block = (table: number, anchor: number): number => 728_000_000 + (10 * table + anchor) * 1000;
export const TABLE = { lines: 1, audience: 2, mine: 3, scenes: 4, triggers: 5, products: 6, fans: 7 } as const;

const ANSWER_SECONDS = 14;
/** Returns the seconds in which a line can be read. */
const readIn = (words: string): number => Math.round(10 * (1.6 + 0.13 * words.length)) / 10;

/** Returns which of the three buttons show the answers. The places change from scene to scene. */
function places(amount: number, turn: number): number[] {
  const place = (turn % 3) + 1;
  if (amount === 3) return [1, 2, 3];
  return amount === 1 ? [place] : [1, 2, 3].filter((one) => one !== place);
}

/** Turns all words of an anchor's stream into table rows. Each row gets its id when it is added. */
export class Script {
  readonly lines: LiveStreamingAnchorBubbleRow[] = [];
  readonly audience: LiveStreamingBubbleRow[] = [];
  readonly mine: LiveStreamingRoleBubbleRow[] = [];
  readonly scenes: LiveStreamingSpecialTheaterRow[] = [];

  constructor(private readonly anchorId: number) {}
  private next(table: 'lines' | 'audience' | 'mine' | 'scenes'): number {
    return block(TABLE[table], this.anchorId) + this[table].length;
  }

  /** Adds a message from the audience and returns its id. `bOwn`: it appears only in this anchor's stream. */
  hears(text: string, bOwn: boolean): number {
    const [, writer = '', said, times] = /^(?:([^：]{1,6})：)?(.*?)(?:\*(\d))?$/.exec(text.trim())!;
    const { words, faces } = written(said!);
    const id = this.next('audience');
    this.audience.push({ id, anchorId: bOwn ? this.anchorId : 0, desc: words, faceIcon: faces, appearAmount: Number(times ?? 1), writer });
    return id;
  }
  /** Adds a line of the anchor and returns its id. `pool`: occasion for which one line of the pool is drawn. */
  says(line: Line, pool: LiveStreamingAnchorBubbleRow['pool'] = ''): number {
    const [own, ...answers] = line.split('|');
    const [, Condition = '', bang, anime, words] = /^(?:\{(.+)\})?(!?)(?:\/(\S+) )?(.*)$/.exec(own!.trim())!;
    const id = this.next('lines');
    this.lines.push({
      id,
      anchorId: this.anchorId,
      pool,
      ...(Condition && { Condition }),
      desc: words!,
      stopTime: readIn(words!),
      anime: anime ?? 'talk',
      answers: answers.map((answer) => this.hears(answer, false)),
      bBang: bang === '!',
    });
    return id;
  }
  /** Adds a message that the player can write, and returns its id. */
  writes(text: string, bSpecial: boolean): number {
    const [label, msg = label] = text.split('|') as [string, string?];
    const button = written(label);
    const sent = written(msg!);
    const id = this.next('mine');
    const { anchorId } = this;
    this.mine.push({ id, anchorId, label: button.words, labelFace: button.faces, msg: sent.words, msgFace: sent.faces, bSpecial });
    return id;
  }

  /** Adds a question to the player with everything that can follow, and returns the id of its scene. */
  plays(what: Outcome): number {
    const scene: LiveStreamingSpecialTheaterRow = {
      id: this.next('scenes'),
      anchorBubbleId: 0,
      durtionTime: ANSWER_SECONDS + 1,
      optionIndex: [],
      optionId: [],
      nextSpecialTheaterId: [],
      faildTheaterId: 0,
      effect: '',
      effectValue: 0,
    };
    this.scenes.push(scene);
    if (typeof what === 'string') scene.anchorBubbleId = this.says(what);
    else if ('says' in what) this.askIn(scene, what);
    else {
      const [line, effect] = what;
      scene.anchorBubbleId = this.says(line);
      Object.assign(scene, effect === 'bag' ? { effect: 'happeGift', effectValue: this.anchorId } : { effect: 'addExp', effectValue: effect });
    }
    return scene.id;
  }
  private askIn(scene: LiveStreamingSpecialTheaterRow, question: Ask): void {
    scene.anchorBubbleId = this.says(question.says);
    // The question can be read for as long as it can be answered
    this.lines.at(-1)!.stopTime = ANSWER_SECONDS;
    const answers = Object.entries(question.answers);
    scene.optionIndex = places(answers.length, this.scenes.length);
    scene.optionId = answers.map(([label]) => this.writes(label, true));
    scene.nextSpecialTheaterId = answers.map(([, next]) => this.plays(next));
    scene.faildTheaterId = this.plays(question.else);
  }
}
