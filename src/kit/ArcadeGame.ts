import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { ViewName } from '@/zvframework/view/view';
import { dialogOn } from '@/zvframework/view/view';
import { isInterrupted } from './isInterrupted';
import type { RunEndContext } from './RunEnd';

const TICKET = ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET;

/** What an arcade game gives. Hosts may have it give tenfold. */
export function payTickets(tickets: number): void {
  if (!(tickets > 0)) return;
  game.mgrBag.addItemAmount(TICKET, tickets, '');
  if (game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1) game.mgrBag.addItemAmount(TICKET, 9 * tickets, '');
}

/**
 * A game of one run after the other: `step(dt)` never leaps, and stands still under whatever lies over it. `endRun` shows the score and asks how
 * to go on, once for a video (`RunEnd`). Each run is paid once, however it is closed.
 * @piece screens
 */
export abstract class ArcadeGame<C extends object = object> extends DialogBase<C> {
  /** One may go on once in a run, for a video. */
  protected bRevived = false;
  /** Tickets of the runs that are over for good, which he has and hasn't heard of, and of the one whose end is on the screen. */
  private won = 0;
  private lately = 0;

  /** Goes on by so many seconds, a tenth at most. */
  protected abstract step(dt: number): void;
  /** A new run. */
  protected abstract restart(): void;
  /** The same run goes on after its end. */
  protected revive(): void {}

  override update(dt: number): void {
    super.update?.(dt);
    if (this.isResourceLoaded() && !this.bClosing && !isInterrupted(this)) this.step(Math.min(dt, LONGEST_FRAME));
  }

  /** Shows what the run has come to, in a `RunEnd`, which asks how to go on. A run that goes on gives its tickets when it ends again. */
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

  /** Hears what the run on the screen has won and not yet given: a game that keeps it in mind can give it after the page was closed. */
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
  /** The day or the player closes everything: nobody is there to read what he got. */
  override onForcedClose(): void {
    this.addReward(false);
  }
  override closeDialog(flag = false): void {
    this.addReward();
    super.closeDialog(flag);
  }
}
/** The base of an arcade game: `class vFlyingHomeDialog extends arcadeGame<typeof prefab>() { … }`. */
export const arcadeGame = <P, C extends object = object>() => dialogOn<ArcadeGame<C>, P, C>(ArcadeGame);
