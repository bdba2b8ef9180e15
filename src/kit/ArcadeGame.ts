import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { dialogOn } from '@/zvframework/view/view';
import { isInterrupted } from './isInterrupted';
import type { RunEndContext } from './RunEnd';

const TICKET = ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET;

/** Gives the player the tickets that an arcade game has brought. A setting of the host makes them ten times as many. */
export function payTickets(tickets: number): void {
  if (!(tickets > 0)) return;
  game.mgrBag.addItemAmount(TICKET, tickets, '');
  if (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1) game.mgrBag.addItemAmount(TICKET, 9 * tickets, '');
}

/**
 * The base of an arcade game that is played in short runs, each with a score.
 * `step(dt)` moves the game on, and isn't called while something covers the game. `endRun` opens a `RunEnd`: there the player stops, begins a new
 * run, or goes on with the same run for a video, which is possible once. The tickets of a run are given once, however the game closes.
 * @piece screens
 */
export abstract class ArcadeGame<C extends object = object> extends DialogBase<C> {
  /** Whether the player has already gone on with this run for a video, which is possible once. */
  protected bRevived = false;
  /**
   * `won`: tickets that the player has received, for the message when the game closes. `lately`: tickets of the run that has just ended, which aren't
   * given yet.
   */
  private won = 0;
  private lately = 0;

  /** Moves the game on by `dt` seconds, at most a tenth. */
  protected abstract step(dt: number): void;
  /** Begins a new run. */
  protected abstract restart(): void;
  /** Goes on with the run that has just ended, after the player has watched a video. */
  protected revive(): void {}

  override update(dt: number): void {
    super.update?.(dt);
    if (this.isResourceLoaded() && !this.bClosing && !isInterrupted(this)) this.step(Math.min(dt, LONGEST_FRAME));
  }

  /**
   * Shows the result of the run in a `RunEnd`, which asks how to go on. If the player goes on with the same run, its tickets are given only when it
   * ends again.
   */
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
   * Called with the tickets that the player has won but not yet received, and with 0 once they are given. A game can save the number, so that closing
   * the page loses no tickets.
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
  /** Called if the game closes all dialogs, as at the end of a day. The player gets the tickets, but no message about them. */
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
