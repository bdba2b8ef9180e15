import type { Node } from '@/engine/node';
import type { OptionRow } from '@/game/options/rows';
import type { Play } from '@/headless';
import type { NearButton } from '@/world/playlet/Playlet';
import { Dweller, type Temper } from './Dweller';
import type { Headless } from './keptSave';
import { PageClosed, PageCloser } from './PageCloser';
import { StallSeller } from './StallSeller';
import { StationClerk } from './StationClerk';
import { SteadyCook } from './SteadyCook';
import { SteadySorter } from './SteadySorter';
import { SteadyWaiter } from './SteadyWaiter';
import { SteadyWorker } from './SteadyWorker';

/** Offers that the player tries on one day, besides work, meals and tasks. */
const OFFERS_A_DAY = 14;
/** Seconds of an offer after which the player looks for its exit. */
const SECONDS_FOR_OFFER = { work: 130, rest: 25 } as const;
const MAX_TRIES = 7;
const MIN_GOLD = 3000;
const LAST_HOUR = 19;
const EXIT_BUTTON = /close|exit|quit|back|giveup|cancel|leave|end/i;

interface Skill {
  work(seconds: number): unknown;
}
// biome-ignore lint/suspicious/noExplicitAny: each view has its own hand
const skills: Record<string, (play: Play, view: any) => Skill> = {
  vMoveBrickGameDialogV2: (_, view) => new SteadyWorker(view.gameController),
  vMoveBrickGameDialogV2ForBreak: (_, view) => new SteadyWorker(view.gameController),
  vPlateGameDialog: (_, view) => new SteadyWaiter(view.gameCtl),
  vDiversionDialog: (_, view) => new SteadySorter(view),
  vExpressGameDialog: (_, view) => new StationClerk(view.gameCtl),
  vBreakfastStandDialog: (_, view) => new SteadyCook(view),
  vStallDialog: (play, view) => new StallSeller(play, view),
};

/** A player who also tries everything that the town offers. The page is closed in the middle of each activity, and opened again. */
export class ClosedDweller extends Dweller {
  readonly closer: PageCloser;
  /** `tried`: tries by offer. `done`: offers that were played. `sentAwayOn`: by offer, the day on which the player was refused. */
  private readonly tried = new Map<number, number>();
  private readonly done = new Set<number>();
  private readonly sentAwayOn = new Map<number, number>();
  private triedToday = { day: 0, times: 0 };
  private chance = 7;

  constructor(play: Play, life: 1 | 2, temper: Temper, headless: Headless) {
    super(play, life, temper);
    this.closer = new PageCloser(life, headless);
  }

  /** Called after the arrival: from then on the page may close at any moment. */
  begin(): void {
    this.closer.watch(this.play);
  }

  protected override async through(part: () => Promise<void>): Promise<void> {
    for (;;) {
      try {
        return await part();
      } catch (error) {
        if (!(error instanceof PageClosed)) throw error;
        await this.comeBack();
      }
    }
  }
  private async comeBack(): Promise<void> {
    const play = await this.closer.reopen();
    this.goOnIn(play);
    // From 21:00 on, `sleep` answers the dialogs of the night.
    if (this.game.mgrGameTimer.getHour() < 21) await this.attend();
    this.closer.compare(play);
    this.closer.watch(play);
  }

  /** Some dialogs offer no way out, so the player tries every button. */
  protected override async answer(): Promise<void> {
    const top = this.play.dialogs().at(-1);
    if (top === 'vAntiqueAskDialog') await this.askForHalf();
    else await super.answer();
    if (top && top === this.play.dialogs().at(-1) && !/^v(Story|Mobile)Dialog$/.test(top)) await this.fiddle(top, false);
  }
  /** Asks 白先生, the antique dealer, about flaws until the thing can be bought, and buys it. */
  private async askForHalf(): Promise<void> {
    const { play } = this;
    const view = play.view('vAntiqueAskDialog') as unknown as { selectFlaw(index: number): void; marks: readonly unknown[] };
    await play.live({ seconds: 1 });
    for (let index = 0; index < view.marks.length && !play.shows('vAntiqueAskDialog/buttonBuy'); index++) {
      view.selectFlaw(index);
      await play.tap('vAntiqueAskDialog/buttonAsk');
      await play.live({ seconds: 5 });
    }
    await play.tap('vAntiqueAskDialog/buttonBuy');
    await play.live({ seconds: 6 });
  }

  protected override async work(): Promise<void> {
    await this.tryOffers();
    await super.work();
  }
  protected *offers(): Generator<{ row: OptionRow; tag: string }> {
    const { play } = this;
    const [rows, people] = [play.table('fix_NPC_option_db'), play.table('fix_NPC_feedback_db')];
    const seen = new Set<number>();
    for (const { npcId, option } of Object.values(play.table('fix_NPC_option_condition_db')))
      for (const id of option ?? []) {
        const row = rows[id];
        const { from = 0, to = 24 } = row?.work ?? {};
        const hour = this.game.mgrGameTimer.getHour();
        if (!row || hour < from || hour > to || this.sentAwayOn.get(id) === this.day) continue;
        if (seen.has(id) || this.done.has(id) || (this.tried.get(id) ?? 0) >= MAX_TRIES || !this.game.GameProxy.isOffered(row)) continue;
        seen.add(id);
        yield { row, tag: people[npcId]?.npcTag ?? '' };
      }
  }
  private async tryOffers(): Promise<void> {
    if (this.triedToday.day !== this.day) this.triedToday = { day: this.day, times: 0 };
    while (this.triedToday.times < OFFERS_A_DAY && this.game.mgrGameTimer.getHour() < LAST_HOUR) {
      const { done, value } = this.offers().next();
      if (done) return;
      const { row, tag } = value;
      this.triedToday.times++;
      this.tried.set(row.id, (this.tried.get(row.id) ?? 0) + 1);
      for (const state of [1, 2, 3] as const) this.game.mgrPlayerState.setStateByType(state, 90);
      if (this.play.gold < MIN_GOLD) this.play.gold = MIN_GOLD;
      this.closer.aim = `${row.name} ${tag}`;
      const tips = this.play.tips.length;
      this.game.GameProxy.useOption(row, tag);
      await this.play.live({ seconds: 1.5 });
      // Only a tip has appeared: the offer was refused, so it is tried again on another day.
      if (!this.closer.isAtSomething(this.play) && this.play.tips.length > tips) {
        this.sentAwayOn.set(row.id, this.day);
        continue;
      }
      await this.playAlong(row.work ? SECONDS_FOR_OFFER.work : SECONDS_FOR_OFFER.rest);
      this.closer.aim = '';
      this.done.add(row.id);
      this.play.closeAll();
      await this.goHome();
      await this.attend();
    }
  }
  /** Returns to the town, because some offers lead out of it. */
  private async goHome(): Promise<void> {
    const { play } = this;
    if (play.shows('vHud')) return;
    this.game.mgrDirector.warpSceneWithEffect(this.life === 1 ? 'vGameScene' : 'vGameScene2');
    await play.appears('vHud', 60);
  }

  /** Plays an offer as well as possible, and looks for its exit after `patience` seconds. */
  private async playAlong(patience: number): Promise<void> {
    const { day, play } = this;
    let skill: Skill | null = null;
    let skilledAt = '';
    for (let seconds = 0; seconds < 2 * patience && this.day === day && this.closer.isAtSomething(play); seconds += 1) {
      const top = play.dialogs().at(-1) ?? '';
      if (/^v(Story|Mobile|Chat|SeriesTask|Prompt)/.test(top) && top !== 'vPromptDialog') {
        await this.answer();
        continue;
      }
      if (top !== skilledAt) {
        skill = skills[top]?.(play, play.view(top)) ?? null;
        skilledAt = top;
      }
      if (skill && seconds < SECONDS_FOR_OFFER.work) {
        for (let frames = 0; frames < 20; frames++) {
          skill.work(0.05);
          await play.live({ seconds: 0.05 });
        }
      } else {
        await this.fiddle(top, seconds > patience);
        await play.live({ seconds: 0.6 });
      }
    }
  }
  /** In a scene in which the player walks about: goes to the first thing that can be used. */
  private async walkAbout(scene: { walker: Node; nearButtons: readonly NearButton[] }): Promise<void> {
    const near = scene.nearButtons.find(({ when }) => when?.() ?? true);
    if (!near) return;
    const { x, y } = (near.target ?? near.button).toWorld();
    scene.walker.position = scene.walker.parent!.toLocal({ x, y });
    await this.play.live({ seconds: 0.5 });
  }
  private async fiddle(top: string, bLeaves: boolean): Promise<void> {
    const { play } = this;
    const place = top || this.closer.kinds(play).find((kind) => kind.startsWith('v')) || 'vHud';
    let view: object;
    try {
      view = play.view(place);
    } catch {
      return;
    }
    if (Reflect.get(view, 'walker') && Reflect.get(view, 'nearButtons')) await this.walkAbout(view as never);
    const isThere = (name: string) => (Reflect.get(view, name) as { node?: { activeInHierarchy: boolean } } | undefined)?.node?.activeInHierarchy;
    const buttons = Object.keys(view).filter((name) => /^(button|btn)/.test(name) && isThere(name));
    const ways = buttons.filter((name) => EXIT_BUTTON.test(name) === bLeaves);
    this.chance = (this.chance * 16807) % 2147483647;
    const among = ways.length > 0 ? ways : buttons;
    if (among.length === 0) return;
    try {
      await play.tap(`${place}/${among[this.chance % among.length]}`);
    } catch (error) {
      if (error instanceof PageClosed) throw error;
    }
  }
}
