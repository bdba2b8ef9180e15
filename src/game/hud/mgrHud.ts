import type { Point, Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { hasRoom } from './hudStates';
import { buttonOf, flyIcon } from './iconFlight';

/** What can be done with somebody or something near the player. */
export interface HudAction {
  /** `icon/<name>` */
  icon: string;
  /** Two or three signs: 说话, 摇一摇. */
  says: string;
  /** The player was sent to him, and so he comes before all others. */
  bGoal?: boolean;
  /** Has something to do with a task: comes next. */
  bTask?: boolean;
  /** Comes after all others: who walks by must not push in front of a door. */
  bYields?: boolean;
  /** It lies on the ground: whoever stands on it means it, and not the door or the stall behind it. */
  bLies?: boolean;
  run(): void;
}

/** Nobody farther away offers anything. */
const SIGHT = 2000;
/** So near a thing lies at one's feet, as it is drawn. */
const AT_FEET = 50;

/** What features ask of the screen over the town. */
export class mgrHud {
  private static readonly actions = new Map<Readonly<Point>, HudAction>();

  /** For what lies over the town beside its own buttons. */
  static hasRoom(): boolean {
    return hasRoom(trips.hudState);
  }

  /** Puts it on the large button by the thumb, as long as nobody nearer offers something. A second offer of the same one replaces the first. */
  static offerAction(who: Readonly<Point>, action: HudAction): void {
    mgrHud.actions.set(who, action);
  }
  static withdrawAction(who: Readonly<Point>): void {
    mgrHud.actions.delete(who);
  }
  static actionOf(who: Readonly<Point>): HudAction | undefined {
    return mgrHud.actions.get(who);
  }
  /**
   * That of the nearest; whoever the player was sent to comes first, then whoever has a task. After them what lies at his feet comes before all
   * that is farther away. While he is led somewhere, doors that he passes don't change it under his finger.
   */
  static get action(): HudAction | undefined {
    const role = GameController.ins?.role;
    const { x, y } = role ?? game.mgrGame.getRolePos();
    let first: HudAction | undefined;
    let least = Number.POSITIVE_INFINITY;
    let away = 0;
    let lying: HudAction | undefined;
    let reach = AT_FEET;
    for (const [who, action] of mgrHud.actions) {
      if (role?.isLed && !action.bGoal && who !== role) continue;
      const distance = Math.hypot(who.x - x, who.y - y);
      const turn = distance + (action.bGoal ? -2 * SIGHT : action.bTask ? -SIGHT : action.bYields ? SIGHT : 0);
      if (turn < least) {
        first = action;
        least = turn;
        away = distance;
      }
      if (action.bLies && distance < reach) {
        lying = action;
        reach = distance;
      }
    }
    const bWaits = first?.bGoal || first?.bTask;
    return lying && !bWaits && reach < away ? lying : first;
  }
  /** While the player is in the town. */
  static screen: (Node & { placeOf(button: string): Point; readonly readings: readonly Rect[]; readonly buttons: readonly Rect[] }) | null = null;
  /** Under the left thumb nobody reads anything. */
  static stick: Node | null = null;
  static moveIconToButton(from: Point, buttonId: number): void {
    const { screen } = mgrHud;
    if (screen) flyIcon(screen, buttonId, from, screen.placeOf(buttonOf(buttonId)));
    else game.mgrGame.setLockButtonssTate(buttonId);
  }

  /** Everybody has left the world. */
  static forgetActions(): void {
    mgrHud.actions.clear();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrHud: typeof mgrHud;
  }
}
