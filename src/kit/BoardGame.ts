import { cfg } from '@/cfg';
import { Const } from '@/zvframework/Const';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { DialogBase, DialogContext } from '@/zvframework/view/DialogBase';
import { dialog, dialogOn } from '@/zvframework/view/view';
import type { boardScreen } from './boardScreen';
import { show } from './build';

export interface BoardPlayer {
  name: string;
  /** Name of the portrait; `role` is the player's. */
  who: string;
}
/** A side of the game: the picture of its pieces, and its name. */
export interface BoardSide {
  mark: string;
  says: string;
}

/**
 * A game for two on a `boardScreen`.
 * A view extends `boardGame<typeof prefab>()`. It names the players (`seat`, `takeSides`), offers help for videos (`sell`), and calls `finish` once
 * the game is decided. `settle` then gives the reward at once, `lastWords` says what the opponent says, and `stays` keeps the board open.
 * @piece screens
 */
export class BoardGame<C extends object = object> extends dialog<ReturnType<typeof boardScreen<[], []>>>() {
  declare readonly context: C & DialogContext;
  /** Seconds of game time that one game takes. */
  protected readonly lasts: number = 0;
  /** Real seconds for which the result stays on the screen, after a win and after a loss. */
  protected readonly looks = { won: 1.5, lost: 1.5 };
  /** Opacity of the board once the game is decided. With pieces that lie on each other it has to be 255, or the lower ones would show through. */
  protected readonly fade: number = 200;
  /** Whether the game is decided. */
  protected bOver = false;
  private readonly films = new Map<string, () => void>();

  constructor(context?: C & DialogContext) {
    super(Object.assign(context ?? {}, { bImmediately: true }));
  }

  // ——— for subclasses

  /** Gives the reward or takes the stake as soon as the game is decided, so that closing the page changes nothing. */
  protected settle(_bWin: boolean): void {}
  /** Whether the player can act now: it is their turn, and nothing covers the board. */
  protected mayAct(): boolean {
    return true;
  }
  /** Whether the board stays open after the result, because the player still has something to do on it. */
  protected stays(_bWin: boolean): boolean {
    return false;
  }
  /** Returns the opponent's words at the end. */
  protected lastWords(_bWin: boolean): string {
    return '';
  }
  /** Called when the result has been shown long enough. */
  protected leave(_bWin: boolean): void {
    this.closeDialog();
  }

  // ——— the players

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (!this.bOver) this.films.get(adEventId)?.();
      },
    });
  }
  protected seat(opponent: BoardPlayer, self: BoardPlayer = { name: '你', who: 'role' }): void {
    this.opponent.meet({ who: opponent.who, says: '', face: 'smile' });
    this.self.meet({ who: self.who, says: '', face: 'smile' });
    this.labelNamePlayer1.string = opponent.name;
    this.labelNamePlayer2.string = self.name;
  }
  /** Shows which side each player has, and highlights a side that has changed. */
  protected takeSides(opponent: BoardSide, self: BoardSide): void {
    if (this.labelSide2.string === self.says) return;
    for (const [sprite, label, { mark, says }] of [
      [this.spriteSide1, this.labelSide1, opponent],
      [this.spriteSide2, this.labelSide2, self],
    ] as const) {
      show(sprite, mark);
      label.string = says;
      game.mgrTip.playNodeGhost(sprite.node, 5);
    }
  }

  /** Shows what a win brings. */
  protected showReward(amount: number, itemId = Const.ITEM_ID_GOLD): void {
    this.spriteReward.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    this.labelRewardAmount.string = formatNumToStr(amount);
  }

  // ——— videos and giving up

  /**
   * Lets a button play a video, after which `deed` happens on the board. The button is shown if the video is available now, and then stays for the
   * whole game.
   * `refused`: returns why `deed` isn't possible now, or null. With a reason no video is played, so that the player doesn't watch it in vain.
   */
  protected sell(button: ScleableButton, film: string, deed: () => void, refused: () => string | null = () => null): void {
    button.node.active = this.isOffered(film);
    if (button.node.active) game.mgrSdk.statisVideoPointEvent(film, 1);
    button.registerOnTouchCallback(() => {
      if (this.bOver || !this.mayAct()) return;
      const why = refused();
      if (why) game.mgrTip.showMsgTip(why);
      else game.mgrAd.triggerAdEvent(film, {}, true);
    });
    this.films.set(film, deed);
  }
  /** Whether the button for a video is shown: by default only if the video can be seen at once. */
  protected isOffered(film: string): boolean {
    return game.mgrAd.preCheckCanTriggerAdEvent(film);
  }
  /** Shows an advertisement for other games at the right, between the player's portrait and the buttons, if the host wants one. */
  protected showGridAd(id: string, copStr: string, advId: string): void {
    this.addChild(game.mgrDirector.createView('vGridAd', { x: 0.83, y: 0.6, id, type: 'single', copStr, advId }));
  }
  protected askGiveUp(): void {
    if (!this.bOver && this.mayAct()) this.question = game.mgrTip.alertLoss('放弃', '是否认输?', '不认输', '认输', () => this.finish(false));
  }
  /** The dialog that asks whether the player gives up. The opponent plays on meanwhile, so the dialog closes if the game is decided. */
  private question: DialogBase | null = null;

  // ——— end of the game

  /** Ends the game; only the first result counts. `after`: seconds for which the board can still be seen. */
  protected finish(bWin: boolean, after = 0): void {
    if (!this.decide(bWin)) return;
    game.mgrShift.owe(this.lasts);
    if (after > 0) Timer.callLater(after, () => this.showResult(bWin), this);
    else this.showResult(bWin);
  }
  private decide(bWin: boolean): boolean {
    if (this.bOver) return false;
    this.bOver = true;
    this.question?.closeDialog(true);
    this.settle(bWin);
    return true;
  }
  private showResult(bWin: boolean): void {
    this.nodeBoard.opacity = this.fade;
    this.opponent.say(this.lastWords(bWin), bWin ? 'cry' : 'happy');
    this.self.say('', bWin ? 'happy' : 'cry');
    const banner = bWin ? this.nodeWin : this.nodeLose;
    banner.active = true;
    game.mgrTip.playNodeGhost(banner);
    game.mgrTip.showMsgTip(bWin ? '恭喜你,取得了胜利！' : '很遗憾，你输了！');
    game.mgrShift.passHours();
    if (this.stays(bWin)) return;
    this.nodeUi.active = false;
    Timer.callLater(bWin ? this.looks.won : this.looks.lost, () => this.leave(bWin), this);
  }
  /** A game counts as lost if something else closes it, such as the end of the day. */
  override onForcedClose(): void {
    if (this.isResourceLoaded()) this.decide(false);
  }
}

/** The base class of a game for two: `class vChessDialog extends boardGame<typeof prefab, Context>() { … }`. */
export const boardGame = <P, C extends object = object>() => dialogOn<BoardGame<C>, P, C>(BoardGame);
