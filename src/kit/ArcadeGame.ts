import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { dialogOn } from '@/zvframework/view/view';
import { isInterrupted } from './isInterrupted';
import type { RunEndContext } from './RunEnd';

const TICKET = ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET;

/** Gives the tickets that an arcade game has brought. With a setting of the host there are ten times as many. */
export function payTickets(tickets: number): void {
  if (!(tickets > 0)) return;
  game.mgrBag.addItemAmount(TICKET, tickets, '');
  if (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1) game.mgrBag.addItemAmount(TICKET, 9 * tickets, '');
}

/**
 * The base of an arcade game that is played in single runs. `step(dt)` never gets a long frame, and isn't called while something covers the game.
 * `endRun` shows the score and asks how to go on, once for a video (`RunEnd`). Each run is paid once, however it is closed.
 * @piece screens
 */
export abstract class ArcadeGame<C extends object = object> extends DialogBase<C> {
  /** Whether this run has already gone on for a video, which is possible once. */
  protected bRevived = false;
  /** `won`: tickets that the player has got but not been told about. `lately`: tickets of the run whose end is on the screen. */
  private won = 0;
  private lately = 0;

  /** Moves the game on by this many seconds, at most a tenth. */
  protected abstract step(dt: number): void;
  /** Begins a new run. */
  protected abstract restart(): void;
  /** Goes on with the same run after its end. */
  protected revive(): void {}

  override update(dt: number): void {
    super.update?.(dt);
    if (this.isResourceLoaded() && !this.bClosing && !isInterrupted(this)) this.step(Math.min(dt, LONGEST_FRAME));
  }

  /** Shows the result of the run in a `RunEnd`, which asks how to go on. A run that goes on gives its tickets only when it ends again. */
  protected endRun(endView: ViewName, curScore: number, tickets: number): void {
    this.owe(tickets);
    game.mgrDirector.openDialog(endView, {
      curScore,
      bRevived: this.bRevived,
      fCloseDialog: () => this.bClosing || this.closeDialog(true),
      fOnRestartGame: () => {
        this.give();
        this.bRevived = false;
        this.restart();
      },
      fOnReviveRole: () => {
        this.owe(0);
        this.bRevived = true;
        this.revive();
      },
    } satisfies RunEndContext);
  }

  /**
   * Called with the tickets that the run on the screen has won and not yet given. A game that stores them can give them after the page was closed.
   */
  protected remember(_tickets: number): void {}
  private owe(tickets: number): void {
    this.lately = tickets;
    this.remember(tickets);
  }
  private give(): void {
    payTickets(this.lately);
    this.won += this.lately;
    this.owe(0);
  }
  private addReward(bTip = true): void {
    this.give();
    if (bTip && this.won > 0) game.mgrTip.addGotItemTip(TICKET, this.won);
    this.won = 0;
  }
  /** Here the day or the player closes everything, so no text tells about the tickets. */
  override onForcedClose(): void {
    this.addReward(false);
  }
  override closeDialog(flag = false): void {
    this.addReward();
    super.closeDialog(flag);
  }
}
/** The base class of an arcade game: `class vFlyingHomeDialog extends arcadeGame<typeof prefab>() { … }`. */
export const arcadeGame = <P, C extends object = object>() => dialogOn<ArcadeGame<C>, P, C>(ArcadeGame);
