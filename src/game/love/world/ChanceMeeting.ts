import { Acting } from '@/world/actors/Acting';
import type { Actor } from '@/world/actors/Actor';
import { isTapping } from '@/world/busy';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { hasJustArrived } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { pDistance } from '@/zvframework/tools/geometry';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { LoveMeetEventRow } from '../rows';

/** `CHECK_EVERY`: seconds between two checks. `SETS_OUT`: seconds from a reason for a meeting until the heroine sets out. `HURRY`: her speed. */
const CHECK_EVERY = 1;
const SETS_OUT = 6;
const HURRY = 250;
/** `BESIDE`: distance at which the heroine stops. `MISSED_DISTANCE`: distance at which she has missed the player. */
const BESIDE = 62;
const MISSED_DISTANCE = 150;
/** How often the heroine runs after a player who walks on. */
const MAX_TRIES = 4;
const FADE = 0.6;

/** The world in which a heroine is running up to the player. Other heroines wait meanwhile. */
const running = slot.memory(() => ({ in: null as GameController | null }));

/** Lets a heroine run up to the player: with an umbrella in the rain, or with a drink after work. */
export class ChanceMeeting {
  private looked = 0;
  /** When the reason for a meeting began; null without one. */
  private since: number | null = null;

  constructor(
    private readonly actor: Actor,
    private readonly npcId: number,
  ) {}

  /** Checks for a meeting. Called less often while the heroine is far away. */
  update(): void {
    const now = GameController.ins?._curTime_ ?? 0;
    if (now - this.looked < CHECK_EVERY) return;
    this.looked = now;
    const meeting = this.isFree() ? game.mgrLove.findMeeting(this.npcId) : undefined;
    this.since = meeting ? (this.since ?? now) : null;
    if (meeting && now - this.since! >= SETS_OUT) this.begin(meeting);
  }
  /** Whether the heroine and the player have time, and no other heroine is coming. */
  private isFree(): boolean {
    const world = GameController.ins;
    const role = world?.role;
    return (
      Boolean(role) &&
      running.in !== world &&
      !role!.acting &&
      !this.actor.acting &&
      !game.mgrGuide.isGuiding() &&
      trips.hudState === 'bDefault' &&
      this.canSpeak()
    );
  }

  private begin(meeting: LoveMeetEventRow): void {
    const world = GameController.ins!;
    const acting = new Acting(this.actor);
    const stopLeading = world.registerCallback((dt) => acting.update(dt));
    const leave = (): void => {
      acting.fadeOut();
      world.after(FADE, () => {
        stopLeading();
        acting.end();
        running.in = null;
      });
    };
    const runUp = (tries: number): void => {
      const { x, y } = world.role!.position;
      const side = Math.sign(this.actor.x - x) || 1;
      acting.walkTo({ x: x + side * BESIDE, y }, '', () => {
        const role = world.role!;
        // The reason for the meeting may be over by now, such as the player's meal with another heroine.
        if (game.mgrLove.findMeeting(this.npcId) !== meeting) leave();
        // Waits while the player taps, or has just reached another person: the talk would take that tap, or cover that person's words.
        else if (hasJustArrived() || world.bGreeting || (isTapping() && tries > 0)) world.after(CHECK_EVERY, () => runUp(tries - 1));
        else if (pDistance(role, this.actor) < MISSED_DISTANCE && this.canSpeak()) this.speak(meeting, leave);
        else if (tries > 0) runUp(tries - 1);
        else leave();
      });
    };
    running.in = world;
    this.since = null;
    acting.moveAnim = 'run';
    acting.moveSpeed = HURRY;
    runUp(MAX_TRIES);
    acting.say(meeting.calls, 2.5);
  }
  private canSpeak(): boolean {
    const bBusy = DialogBase.hasDialogExists() || game.mgrPerform.isPerforming() || trips.bQuiet || trips.busyTip !== undefined;
    return !bBusy && !game.mgrDay.bInLight;
  }
  /** Plays the heroine's story, and lets her leave afterwards. */
  private speak(meeting: LoveMeetEventRow, leave: () => void): void {
    const role = GameController.ins!.role!;
    this.actor.forward(role.x - this.actor.x);
    role.forward(this.actor.x - role.x);
    game.mgrLove.noteMeeting(this.npcId, meeting);
    game.mgrStory.playStory(meeting.storyId, null, null, null, this.actor.interactiveName);
    // Checks repeatedly whether the story is over, because the evening can end it as well.
    const stop = GameController.ins!.registerCallback(() => {
      if (DialogBase.hasDialogExists()) return;
      stop();
      leave();
    }, CHECK_EVERY / 2);
  }
}
