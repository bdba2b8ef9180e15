import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import type { Figure } from '@/kit/figure';
import { piece } from '@/kit/piece';
import { lean, speech } from '@/kit/speech';
import { say } from '@/kit/words';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import type { GambleStoneCutWordRow } from './rows';

/** Seconds between two lines of a commentator: until the saw runs, and from then on. */
const [CALM, EXCITED] = [3.5, 1];
/** `WIDE`: width of a long line, which needs two rows. `ASIDE`: how far the bubbles lean to the side, so that they never cover the stone. */
const WIDE = 148;
const ASIDE = 44;

/** What the commentators talk about: the phase, and the marks of the stone or the jade. */
export interface Scene {
  type: GambleStoneCutWordRow['type'];
  marks: readonly number[];
}
interface Man {
  id: string;
  figure: Figure;
  bubble: Node;
  speaker: 1 | 2;
}

/**
 * Returns the lines that fit a scene. A line about marks is listed once for each of its marks that the stone or jade has. If no line fits, all lines
 * of the phase are returned.
 */
export function linesFor({ type, marks }: Scene, speaker: 1 | 2, last: number): GambleStoneCutWordRow[] {
  const all = Object.values(cfg.get_gamble_stone_cut_word_db_map()).filter((row) => row.type === type && row.speaker === speaker && row.id !== last);
  if (type !== 2 && type !== 4) return all;
  const about = (row: GambleStoneCutWordRow): readonly number[] => (type === 2 ? row.stoneEffectId : row.jadeEffectId);
  if (type === 4 && marks.length === 0) return all.filter((row) => row.jadeEffectId.length === 0);
  const fitting = all.flatMap((row) => about(row).flatMap((id) => (marks.includes(id) ? [row] : [])));
  return fitting.length > 0 ? fitting : all;
}

/** Two old men who comment on the cutting of a stone as if it were a match. */
export class Commentators {
  private last = 0;
  private readonly since = [2, 0];
  private wait = [2.4, 3.4];

  constructor(
    private readonly men: readonly [Man, Man],
    private readonly scene: () => Scene | null,
  ) {
    for (const { figure, id } of men) figure.show(id, 'idle');
  }

  tick(dt: number): void {
    for (const i of [0, 1] as const) {
      this.since[i]! += dt;
      if (this.since[i]! >= this.wait[i]!) this.doSay(i);
    }
  }
  /** Lets one commentator speak at once, and the other shortly after. */
  excite(first: 0 | 1 = 0): void {
    this.doSay(first);
    this.wait[1 - first] = this.since[1 - first]! + 0.7;
  }
  /** Returns a line for the present scene; undefined while both are silent. */
  private getWord(scene: Scene | null, speaker: 1 | 2): GambleStoneCutWordRow | undefined {
    return scene ? randomOne(linesFor(scene, speaker, this.last)) : undefined;
  }
  doSay(who: 0 | 1): void {
    this.since[who] = 0;
    const scene = this.scene();
    this.wait[who] = (scene && scene.type > 2 ? EXCITED : CALM) * randomFloat(1, 1.8) + 1;
    const { bubble, figure, id, speaker } = this.men[who];
    const line = this.getWord(scene, speaker);
    if (!line) return;
    this.last = line.id;
    stopTweens(bubble);
    bubble.removeAllChildren();
    const words = piece(() => say(line.content, 'title', [...line.content].length > 8 ? { width: WIDE, textAlign: 'center' } : {}).build());
    lean(bubble.addChild(speech(words)), who === 0 ? ASIDE : -ASIDE, 0);
    bubble.scale = 0;
    figure.show(id, 'talk');
    tween(bubble)
      .to(0.2, { scale: 1 }, ease.backOut)
      .delay(1.5)
      .call(() => figure.show(id, 'idle'))
      .to(0.2, { scale: 0 })
      .start();
  }
  /** Lets both clap, whatever came out of the stone. */
  applaud(): void {
    for (const { figure, id } of this.men) figure.show(id, 'guzhang');
  }
}
