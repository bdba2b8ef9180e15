import type { Point } from '@/engine/geometry';
import type { Play } from '@/headless';
import type { Game } from '@/zvframework/game';
import type { GamePage } from '../tools/page/gamePage';

type Answer<T> = T | Promise<T>;
/** What a player can do and see. There is one stage without a screen, and one in a browser. */
export interface Stage {
  tap(where: string | Point): Promise<void>;
  /** Drags something in a direction, and holds it there. */
  pull(path: string, way: Point, seconds: number): Promise<void>;
  live(duration: { seconds: number }): Promise<void>;
  appears(path: string, seconds?: number): Promise<void>;
  shows(path: string): Answer<boolean>;
  dialogs(): Answer<string[]>;
  texts(): Answer<string[]>;
  look(place?: string): Answer<Sight>;
}
interface Sight {
  day: number;
  hour: number;
  gold: number;
  bGuided: boolean;
  at: Point;
  goal: Point | null;
  way: Point[];
}

/** Returns what a player sees of the town. In a browser this function runs inside the page, so it must use nothing but its arguments. */
function look(game: Pick<Game, 'mgrGame' | 'mgrBag' | 'mgrGameTimer' | 'mgrGuide'>, place?: string): Sight {
  const at = game.mgrGame.getRolePos();
  const goal = (place && game.mgrGame.getWayTo(place)) || null;
  return {
    day: game.mgrGameTimer.getCurDayIndex(),
    hour: game.mgrGameTimer.getHour(),
    gold: game.mgrBag.getItemAmount(2),
    bGuided: game.mgrGuide.isGuiding(),
    at: { x: at.x, y: at.y },
    goal,
    way: goal ? game.mgrGame.findPath(at, goal) : [],
  };
}
/** Seconds for which the stick can be held before the player begins to run. */
const BEFORE_RUNNING = 2.4;
/** Seconds between two frames while the player walks. */
const WALKING = 1 / 20;
export const onNoScreen = (play: Play): Stage => ({
  tap: (where) => play.tap(where),
  pull: (path, way, seconds) => play.drag(path, way, seconds, WALKING),
  live: (duration) => play.live(duration),
  appears: (path, seconds) => play.appears(path, seconds),
  shows: (path) => play.shows(path),
  dialogs: () => play.dialogs(),
  texts: () => play.texts(),
  look: (place) => look(play.game, place),
});
export const inBrowser = (game: GamePage): Stage => ({
  tap: async (where) => {
    if (typeof where === 'string') return game.tap(where);
    await game.page.mouse.click(where.x, 576 - where.y);
    await game.hand.step(0.3);
  },
  pull: async (path, way, seconds) => {
    const { x, y } = await game.hand.place(path);
    await game.page.mouse.move(x, y);
    await game.page.mouse.down();
    await game.page.mouse.move(x + way.x, y - way.y);
    await game.hand.live({ seconds });
    await game.page.mouse.up();
  },
  live: (duration) => game.hand.live(duration),
  appears: (path, seconds) => game.hand.appears(path, seconds),
  shows: (path) => game.hand.shows(path),
  dialogs: () => game.hand.dialogs(),
  texts: () => game.hand.texts(),
  look: (place) => game.page.evaluate(`(${look})(globalThis, ${JSON.stringify(place)})`) as Promise<Sight>,
});

/** Dialogs that only show news, each with the button that closes it. */
const NEWS: Record<string, string> = {
  vGotItemDialog: '收下',
  vUnlockButtonDialog: 'buttonSure',
  vSign7Dialog: 'buttonClose',
  vTimesNewsQuickReportDialog: 'buttonClose',
};
/** Scenes of the night that go on with a tap. */
const LISTENS = ['vBlackDescDialog/buttonClose', 'v2DreamDialog'] as const;
/** Whether a dialog is a dream in which the player meets another self. */
export const isDream = (dialog = ''): boolean => /WorkingRoadSpecialDialog$/.test(dialog);

/** A patient newcomer, who listens, walks by tapping, talks, works, eats and goes to bed. */
export class Townsman {
  constructor(
    private readonly stage: Stage,
    /** Whether scenes in the street are skipped and waits are shorter. For tests that play many days. */
    private readonly bHurried = false,
  ) {}

  private pause(seconds: number): Promise<void> {
    return this.stage.live({ seconds: this.bHurried ? seconds / 3 : seconds });
  }
  async tapWhere(path: string): Promise<boolean> {
    for (let tries = 1; await this.stage.shows(path); tries++) {
      try {
        await this.stage.tap(path);
        return true;
      } catch (error) {
        // In a slow browser the button may still be moving to its place.
        if (tries === 4) throw error;
        await this.stage.live({ seconds: 0.5 });
      }
    }
    return false;
  }

  private async tapOneOf(paths: readonly string[]): Promise<boolean> {
    for (const path of paths) if (await this.tapWhere(path)) return true;
    return false;
  }

  /** Reads a story or a chat to its end. Chooses one of `answers` if it is offered, otherwise the first answer, and pays when asked for money. */
  async readStory(dialog = 'vStoryDialog', answers: readonly string[] = []): Promise<void> {
    const { stage } = this;
    await stage.appears(dialog, 60);
    for (let turns = 0; (await stage.dialogs()).includes(dialog); turns++) {
      if (turns > 200) throw new Error(`${dialog} does not end: ${(await stage.texts()).slice(-6).join(' | ')}`);
      const answered =
        (await this.tapWhere('vShowItemInConversationDialog/buttonSure')) ||
        (await this.tapOneOf(answers.map((answer) => `${dialog}/${answer}`))) ||
        (await this.tapWhere('vChatDialog/这就给')) ||
        (await this.tapWhere('vStoryOption/button')) ||
        (await this.tapWhere('vChatOption/button')) ||
        (await this.tapWhere('nodeTransfer/buttonSure'));
      // If an answer has opened the phone, a tap would close it.
      if (!answered && !(await stage.shows('vPhoneDialog'))) await stage.tap({ x: 512, y: 100 });
      await this.pause(0.5);
    }
  }

  /** Answers the call, and reads it to its end. */
  async answerCall(): Promise<void> {
    await this.stage.appears('vMobileDialog/nodeCall', 60);
    // The phone can't be answered before it rings, and its sound may still be loading.
    for (let taps = 0; taps < 5 && !(await this.stage.dialogs()).includes('vChatDialog'); taps++) {
      await this.stage.live({ seconds: 1 });
      await this.tapWhere('vMobileDialog/nodeCall');
    }
    await this.readStory('vChatDialog');
  }

  /** Follows the guide until it ends. */
  async followGuide(): Promise<void> {
    await this.stage.live({ seconds: 1 });
    for (let taps = 0; (await this.stage.look()).bGuided; taps++) {
      if (taps > 20) throw new Error(`the guide does not let go: ${(await this.stage.texts()).at(-1)}`);
      if (!(await this.tapWhere('buttonSure'))) await this.stage.tap('noderockeClickRange');
      await this.stage.live({ seconds: 0.5 });
    }
  }

  /** Called when a neighbour invites the player. Refuses unless a test sets something else. */
  onAsked: () => Promise<unknown> = () => this.tapWhere('vSeriesTaskReceiveDialog/改天吧');
  /** Closes or answers dialogs that open while the player is on the way. */
  private async takeNote(): Promise<void> {
    const { stage } = this;
    // Several dialogs may lie on top of each other.
    for (let notes = 0; notes < 10; notes++) {
      const top = (await stage.dialogs()).at(-1) ?? '';
      // The dialog may still be opening.
      if (NEWS[top]) await stage.live({ seconds: 1 });
      if (top === 'vSeriesTaskReceiveDialog') await this.onAsked();
      // A friend has come running with a story.
      else if (top === 'vStoryDialog') await this.readStory();
      // The phone rings on the way.
      else if (top === 'vMobileDialog') await this.answerCall();
      else if (!NEWS[top] || !(await this.tapWhere(`${top}/${NEWS[top]}`))) return;
      await stage.live({ seconds: 1 });
    }
  }

  /** Waits while a scene is played in the street. */
  async watch(): Promise<void> {
    for (let seconds = 0; await this.stage.shows('vHud/buttonSkipPerform'); seconds += 5) {
      if (seconds > 300) throw new Error('the scene in the street does not end');
      // The scene may end just before the tap.
      if (this.bHurried) await this.stage.tap('vHud/buttonSkipPerform').catch(() => {});
      await this.stage.live({ seconds: this.bHurried ? 1 : 5 });
    }
  }
  /** Walks with the stick from corner to corner. */
  async walkTo(place: string): Promise<void> {
    for (let legs = 0; legs < 150; legs++) {
      await this.watch();
      await this.takeNote();
      // A scene in the street may follow the story at once.
      if (await this.stage.shows('vHud/buttonSkipPerform')) continue;
      const { at, goal, way } = await this.stage.look(place);
      const next = way.slice(1).find(({ x, y }) => Math.hypot(x - at.x, y - at.y) > 8) ?? goal!;
      const far = Math.hypot(next.x - at.x, next.y - at.y);
      if (Math.hypot(goal!.x - at.x, goal!.y - at.y) < 30) return;
      const pull = { x: (60 * (next.x - at.x)) / far, y: (60 * (next.y - at.y)) / far };
      await this.stage.pull('noderockeClickRange', pull, Math.min(BEFORE_RUNNING, far / 170));
    }
    throw new Error(`no way to ${place}; open: ${(await this.stage.dialogs()).join(', ')}`);
  }

  /**
   * Talks to the person at a place until `words` are offered as an answer, and chooses them. `isTold`: whether the wanted story has begun without
   * `words`.
   */
  async ask(place: string, words: string, isTold: () => boolean = () => false): Promise<void> {
    const { stage } = this;
    for (let talks = 0; talks < 6; talks++) {
      await this.walkTo(place);
      await this.pause(1);
      await this.watch();
      await this.takeNote();
      // A scene may begin where the player stops. It is watched first.
      const bFree = await stage.appears('vHud/buttonAction', 5).then(
        () => true,
        () => false,
      );
      // A dialog has just opened: it is answered first.
      if (!bFree || (await stage.dialogs()).length > 0) continue;
      // The large button talks to the nearest person. Every other try taps the name over the wanted person's head, who may not be the nearest.
      const bSign = talks % 2 === 1 && (await this.tapWhere(`title ${place}`));
      if (!bSign) await stage.tap('vHud/buttonAction');
      for (let seconds = 0; (await stage.dialogs()).includes('vStoryDialog'); seconds++) {
        if (seconds > 200) throw new Error(`the talk at ${place} does not end: ${(await stage.texts()).slice(-6).join(' | ')}`);
        if (await this.tapWhere(`vStoryOption/${words}`)) {
          await stage.live({ seconds: 2 });
          // The game may first ask for a yes: to the pay of a job, to buying an item, or to spending money that is needed tonight.
          for (const yes of ['开工', '买下', '不管了']) if (await this.tapWhere(`vPromptDialog/${yes}`)) break;
          return;
        }
        // `words` aren't offered: after eight seconds the last of the other answers ends the talk.
        if (seconds > 8 && !(await this.tapWhere('vStoryOption/button'))) await stage.tap({ x: 512, y: 100 });
        await this.pause(1);
      }
      if (isTold()) return;
    }
    throw new Error(`nobody at ${place} says ${words}`);
  }

  /** Walks up to the person in a dream, and listens to the end. */
  async dream(): Promise<void> {
    for (let turns = 0; !(await this.tapWhere('buttonPao')); turns++) {
      if (turns > 20) throw new Error(`nobody to talk to in the dream: ${(await this.stage.texts()).slice(-6).join(' | ')}`);
      if (await this.stage.shows('noderockeClickRange')) await this.stage.pull('noderockeClickRange', { x: 60, y: 0 }, 1);
      else await this.stage.live({ seconds: 1 });
    }
    await this.readStory();
  }

  async sleep(): Promise<void> {
    const { day } = await this.stage.look();
    for (let turns = 0; (await this.stage.look()).day === day; turns++) {
      if (turns > 300) throw new Error(`the day does not end: ${(await this.stage.dialogs()).join(', ')}`);
      for (const way of ['vPromptDialog/button2', 'vPromptDialog/button1', 'vLightEventDialog/buttonOk', 'v2LightEventDialog/buttonOk', ...LISTENS])
        if (await this.tapWhere(way)) break;
      await this.takeNote();
      const open = await this.stage.dialogs();
      if (open.some(isDream)) await this.dream();
      else if (open.includes('vMobileDialog')) await this.answerCall();
      // The son writes to his mother from his bed.
      else if (open.includes('vChatDialog')) await this.readStory('vChatDialog');
      // Nothing is open, so the evening is still some time away.
      else await this.stage.live({ seconds: open.length ? 2 : 20 });
    }
    await this.stage.live({ seconds: 3 });
  }

  /** Plays from the title screen to the end of the first tutorial. `seen` is called at each stage. */
  async arrive(slot: 1 | 2, seen: (stage: string) => Promise<void> = async () => {}): Promise<void> {
    const { stage } = this;
    await stage.tap(`vGameRoleSelectDialog/buttonNewGame${slot}`);
    if (slot === 2) {
      await stage.appears('v2GameStartShowDialog/buttonSkip', 30);
      await stage.tap('v2GameStartShowDialog/buttonSkip');
    }
    await stage.appears('vStoryDialog', 30);
    await seen('road');
    await this.readStory();
    await stage.appears('vMobileDialog', 60);
    await seen('call');
    await this.answerCall();
    await this.followGuide();
    await seen('town');
  }

  /** Plays from the title screen to the third evening, with simple jobs. `seen` is called at each stage. */
  async liveThreeDays(slot: 1 | 2, seen: (stage: string) => Promise<void> = async () => {}): Promise<void> {
    const { stage } = this;
    await this.arrive(slot, seen);
    // The sister arrives in the evening.
    if (slot === 2) await this.sleep();
    for (let day = (await stage.look()).day; day <= 3; day++) {
      await this.ask('BuildingBath', '看澡堂');
      while ((await stage.dialogs()).includes('vOddJobDialog')) await this.readStory();
      await this.ask('BuildingRestaurantChina', '吃顿热的[16块]');
      if (day === 3) break;
      await this.ask('BuildingHotel', '订今晚的房');
      await stage.appears('room1/buttonBook');
      await stage.tap('room1/buttonBook');
      await seen(`day ${day}`);
      await this.sleep();
    }
    while ((await stage.look()).hour < 20) {
      await this.takeNote();
      if ((await stage.dialogs()).includes('vMobileDialog')) await this.answerCall();
      else await stage.live({ seconds: 20 });
    }
    await seen('third evening');
  }
}
