import type { Play } from '@/headless';
import { readStory } from './readStory';

/** Plays as a patient newcomer does: walks by tapping, talks, works, eats and goes to bed. */
export class Townsman {
  constructor(private readonly play: Play) {}

  get gold(): number {
    return this.play.game.mgrBag.getItemAmount(2);
  }
  get day(): number {
    return this.play.game.mgrGameTimer.getCurDayIndex();
  }

  /** Does what the guide points at. */
  async followGuide(): Promise<void> {
    await this.play.live({ seconds: 1 });
    for (let taps = 0; this.play.game.mgrGuide.isGuiding(); taps++) {
      if (taps > 20) throw new Error(`the guide does not let go: ${this.play.texts().at(-1)}`);
      await this.play.tap(this.play.shows('buttonSure') ? 'buttonSure' : 'noderockeClickRange');
      await this.play.live({ seconds: 0.5 });
    }
  }

  /** Taps the next corner of the way that can be seen, until he is there. */
  async walkTo(place: string): Promise<void> {
    const { mgrGame } = this.play.game;
    const goal = mgrGame.getPathPointData(place)!;
    let stuck = 0;
    for (let taps = 0; taps < 80; taps++) {
      if (this.play.shows('vGotItemDialog/收下')) await this.play.tap('vGotItemDialog/收下');
      const at = mgrGame.getRolePos();
      if (Math.hypot(goal.x - at.x, goal.y - at.y) < 30) return;
      const way = mgrGame.findPath(at, goal);
      const next = way.slice(1).findLast(({ x, y }) => Math.abs(x - at.x) < 260 && Math.abs(y - at.y) < 120) ?? way[1]!;
      // A tap on a house means its door: a shorter step stays on the pavement.
      const far = Math.max(Math.abs(next.x - at.x) / 260, Math.abs(next.y - at.y) / 120, 1) + stuck;
      // The camera looks a little over the player's head.
      await this.play.tap({ x: 512 + (next.x - at.x) / far, y: 188 + (next.y - at.y) / far });
      await this.play.live({ seconds: Math.max(0.5, Math.hypot(next.x - at.x, next.y - at.y) / far / 160) });
      const now = mgrGame.getRolePos();
      stuck = Math.hypot(now.x - at.x, now.y - at.y) < 5 ? stuck + 1 : 0;
    }
    const { x, y } = mgrGame.getRolePos();
    throw new Error(`no way to ${place} from ${x}, ${y}; open: ${this.play.dialogs().join(', ')}; ${this.play.tips.at(-1)}`);
  }

  /** Talks to whoever is there, and takes what is offered under these words. */
  async ask(place: string, words: string): Promise<void> {
    await this.walkTo(place);
    await this.play.appears('vHud/buttonAction', 5);
    await this.play.tap('vHud/buttonAction');
    await this.play.appears(`vStoryDialog/${words}`, 15);
    await this.play.tap(`vStoryDialog/${words}`);
    await this.play.live({ seconds: 2 });
  }

  async sleep(): Promise<void> {
    const { day } = this;
    for (let seconds = 0; this.day === day; seconds++) {
      if (seconds > 1200) throw new Error(`the day does not end: ${this.play.dialogs().join(', ')}`);
      for (const way of ['vPromptDialog/button2', 'vPromptDialog/button1', 'vLightEventDialog/buttonOk', 'v2LightEventDialog/buttonOk'])
        if (this.play.shows(way)) {
          await this.play.tap(way);
          break;
        }
      if (this.play.dialogs().includes('vStoryDialog')) await readStory(this.play);
      else await this.play.live({ seconds: 1 });
    }
    await this.play.live({ seconds: 3 });
  }
}
