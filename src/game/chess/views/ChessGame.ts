import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { readBoard } from '../ChessCommon';
import { ChessPlay } from '../ChessPlay';
import type { chessScreen } from './chessScreen';

export interface ChessContext {
  /** The endgame that is played; any of them without it. */
  mapName?: string;
  /** Once: whether the player has won. */
  fOnSettlement?(bWin: boolean): void;
}
export interface ChessPlayer {
  name: string;
  portrait: string;
}

const VIDEO = { regret: 'video_chess_regrat', enemy: 'video_chess_restart' } as const;
/** Other games, where the host shows them: between the player and his buttons. */
const GRID_AD = { x: 0.83, y: 0.6, id: 'vChineseChessDialog', type: 'single', copStr: 'gridAdRadio2', advId: '10002' };
/** Game seconds that a game takes, and seconds to see how it ended. */
const LASTS = 2400;
const LOOKS = 1.5;

/** One game against somebody of the town. */
export abstract class ChessGame<C extends ChessContext = ChessContext> extends dialog<typeof chessScreen, ChessContext>() {
  declare readonly context: C & DialogContext;
  protected board!: ChessPlay;
  private bOver = false;

  constructor(context: C & DialogContext) {
    super(Object.assign(context, { bImmediately: true }));
  }

  /** Who has black, and who has red. */
  protected abstract players(): readonly [black: ChessPlayer, red: ChessPlayer];
  /** What a game brings, once it has ended. */
  protected abstract settle(bWin: boolean): void;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.bFullScreen = true;
    const [black, red] = this.players();
    show(this.spritePlayer1, black.portrait);
    show(this.spritePlayer2, red.portrait);
    this.labelNamePlayer1.string = black.name;
    this.labelNamePlayer2.string = red.name;
    this.board = new ChessPlay(this.nodeChess);
    this.board.tryStart(readBoard(this.drawBoard()), (bWin) => this.end(bWin));
    this.addChild(game.mgrDirector.createView('vGridAd', GRID_AD));
    this.buttonRegret.node.active = this.offers(VIDEO.regret);
    this.buttonRestart.node.active = this.offers(VIDEO.enemy);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }: { adEventId: string }) => {
        if (this.bOver) return;
        if (adEventId === VIDEO.regret) this.board.regret();
        else if (adEventId === VIDEO.enemy) this.board.chessEnemy();
      },
    });
  }
  private drawBoard(): string {
    const boards = Object.values(cfg.get_chess_bishop_ending_db_map());
    const named = boards.find(({ name }) => name === this.context.mapName);
    return (named ?? boards[game.mgrGame.randomOneChessIndex(boards.length)]!).board;
  }
  private offers(video: string): boolean {
    if (!game.mgrAd.preCheckCanTriggerAdEvent(video)) return false;
    game.mgrSdk.statisVideoPointEvent(video, 1);
    return true;
  }

  override update(): void {
    if (this.isResourceLoaded()) this.labelThinks.string = this.board.bCanOpenrateBlack ? '这一步，你替他走' : this.board.bThinks ? '想一想……' : '';
  }

  onTouchButtonRegret(touch: Touch): void {
    if (touch.isClick()) game.mgrAd.triggerAdEvent(VIDEO.regret, {}, true);
  }
  onTouchButtonRestart(touch: Touch): void {
    if (touch.isClick()) game.mgrAd.triggerAdEvent(VIDEO.enemy, {}, true);
  }
  onTouchButtonGiveUp(touch: Touch): void {
    if (touch.isClick()) game.mgrTip.alertPrompt2('放弃', '是否认输?', '认输', '不认输', () => this.end(false));
  }

  private end(bWin: boolean): void {
    if (this.bOver) return;
    this.bOver = true;
    this.board.stop();
    this.nodeUi.active = false;
    this.nodeChess.opacity = 200;
    const banner = bWin ? this.nodeWin : this.nodeLose;
    banner.active = true;
    game.mgrTip.playNodeGhost(banner);
    game.mgrTip.showMsgTip(bWin ? '恭喜你,取得了胜利！' : '很遗憾，你输了！');
    this.settle(bWin);
    game.mgrGameTimer.trySkipTime(LASTS);
    Timer.callLater(LOOKS, () => this.closeDialog(), this);
    this.context.fOnDialogClose = () => this.context.fOnSettlement?.(bWin);
  }
  /** Whoever is called away from the board before it is decided has lost. */
  override onForcedClose(): void {
    this.end(this.board.bWon);
  }
}
