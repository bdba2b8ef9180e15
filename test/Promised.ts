import type { Play } from '@/headless';

/** Mood, fullness and health. */
type Body = readonly [feel: number, full: number, health: number];
/** Body values with room for every gain, and others with hardly any. */
export const bodies: Record<string, Body> = { hungry: [40.2, 33.7, 41.5], content: [98.4, 96.9, 97.3] };

/** Returns the number in a text that shows a price or a gain: 8, 1,900, 3.6万, +5就满, −3. */
export function numberIn(text: string): number {
  const [, number, bWan] = /(-?\d+(?:\.\d+)?)(万?)/.exec(text.replaceAll(',', '').replace('−', '-')) ?? [];
  return Math.round(Number(number) * (bWan ? 1_000_000 : 100)) / 100;
}

export const states = ['心态', '饱腹', '健康'] as const;
/** Returns the texts that rise over the player's head in the street, such as 饱腹+5. */
export async function rising(play: Play): Promise<Set<string>> {
  const seen = new Set<string>();
  for (let i = 0; i < 8; i++) {
    await play.live({ seconds: 0.4 });
    for (const text of play.texts()) if (/^(心态|饱腹|健康)[+-]/.test(text)) seen.add(text);
  }
  return seen;
}
/** Returns the texts that should rise for these changes of mood, fullness and health. */
export const risen = (changes: readonly number[]): Set<string> =>
  new Set(states.flatMap((state, i) => (changes[i] ? `${state}${changes[i]! > 0 ? '+' : ''}${changes[i]}` : [])));

/** Does many deeds, each with the same purse, body and hour, and collects those whose effect differs from what the screen said. */
export class Promised {
  /** By the name of the deed: what the screen said, and what happened. */
  readonly broken: Record<string, string> = {};
  private before: number[] = [];

  constructor(
    private readonly play: Play,
    private readonly gold = 100_000,
  ) {
    play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  }
  /** Returns the values that a player sees: the purse, then mood, fullness and health. */
  private read(): number[] {
    const { body, gold } = this.play;
    return [gold, body.feel, body.full, body.healthy];
  }
  begin([feel, full, healthy]: Body = bodies.hungry!, hour = 10): void {
    const { game, body } = this.play;
    game.mgrGameTimer.setDayAndTime(game.mgrGameTimer.getCurDayIndex(), hour * 3600);
    Object.assign(body, { feel, full, healthy });
    this.play.gold = this.gold;
    this.before = this.read();
  }
  /** Returns the changes of the purse, mood, fullness and health since `begin`. */
  done(): number[] {
    return this.read().map((now, i) => Math.round(100 * (now - this.before[i]!)) / 100);
  }
  /** Compares these changes with those that the screen promised. `undefined`: the screen says nothing about this value. */
  compare(deed: string, ...said: (number | undefined)[]): void {
    const done = this.done();
    if (said.some((one, i) => one !== undefined && one !== done[i])) this.broken[deed] = `said ${said.map((one) => one ?? '–')}, done ${done}`;
  }
}
