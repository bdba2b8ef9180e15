import { cfg } from '@/cfg';
import { type BoardPlayer, type BoardSide, boardGame } from '@/kit/BoardGame';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialogOn } from '@/zvframework/view/view';
import type { Move } from '../ChessAI';
import { type Board, readBoard } from '../ChessCommon';
import { ChessPlay } from '../ChessPlay';
import type { chessScreen } from './chessScreen';

export interface ChessContext {
  /** Name of the endgame. Without a name, any endgame is played. */
  mapName?: string;
  /** Whether a hard endgame is drawn, if none is named. */
  bChallenge?: boolean;
  /** `moves`: moves made so far, if an earlier game goes on. `fOnTurn`: called with all moves each time it is the player's turn again. */
  moves?: readonly Move[];
  fOnTurn?(moves: readonly Move[]): void;
  /** Called once, with whether the player has won. */
  fOnSettlement?(bWin: boolean): void;
}

const red: BoardSide = { mark: 'game/chess/r_j', says: '红方' };
const black: BoardSide = { mark: 'game/chess/b_j', says: '黑方' };
/** What black says after losing a piece, by the kind of that piece, and after taking one of red's. */
const cries = ['', '', '我的士！', '我的象！', '我的马！', '我的车！！', '我的炮！', '一个卒，不心疼。'];
const thanks = ['这个我收下了。', '承让，承让。', '你没看见吧？', '谢谢啊。'];
/** Seconds for which black's words stay. */
const EXCLAIM_SECONDS = 2.5;
/** Seconds between the end of the game and its result. */
const RESULT_DELAY = 0.5;

/** A game of Chinese chess against a person of the town. */
export abstract class ChessGame<C extends ChessContext = ChessContext> extends boardGame<ReturnType<typeof chessScreen>, ChessContext>() {
  declare readonly context: C & DialogContext;
  protected board!: ChessPlay;
  private calm: Timer | null = null;

  /** The players with black and with red. */
  protected abstract players(): readonly [black: BoardPlayer, red?: BoardPlayer];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.seat(...this.players());
    this.board = new ChessPlay(this.nodeChess);
    this.board.fOnTake = (piece) => this.react(piece);
    this.board.fOnTurn = () => this.context.fOnTurn?.(this.board.moves);
    this.board.tryStart(this.firstBoard(), (bWin) => this.finish(bWin, RESULT_DELAY), this.context.moves);
  }
  protected sellMoves(): void {
    this.sell(
      this.buttonRegret,
      'video_chess_regrat',
      () => this.board.regret(),
      () => (this.board.bCanRegret ? null : '还没有棋可以悔呢！'),
    );
    this.sell(
      this.buttonRestart,
      'video_chess_restart',
      () => this.board.chessEnemy(),
      () => (this.board.bCanOpenrateBlack ? '先替他走了这一步！' : null),
    );
  }
  protected get mapName(): string | undefined {
    return this.context.mapName;
  }
  protected firstBoard(): Board {
    const all = Object.values(cfg.get_chess_bishop_ending_db_map());
    const named = all.find(({ name }) => name === this.mapName);
    if (named) return readBoard(named.board);
    const boards = all.filter(({ bHard = false }) => bHard === Boolean(this.context.bChallenge));
    return readBoard((this.context.bChallenge ? randomOne(boards)! : boards[game.mgrGame.randomOneChessIndex(boards.length)]!).board);
  }
  private react(piece: number): void {
    if (piece < 0) this.exclaim(cries[-piece]!, 'cry');
    else this.exclaim(randomOne(thanks)!, 'happy');
  }
  /** Shows words of the opponent for some seconds. */
  protected exclaim(words: string, face: 'cry' | 'happy' | 'talk'): void {
    this.opponent.say(words, face);
    this.calm?.stop();
    this.calm = Timer.callLater(EXCLAIM_SECONDS, () => this.bOver || this.opponent.say('', 'smile'), this);
  }

  override update(): void {
    if (!this.isResourceLoaded()) return;
    if (this.board.bCanOpenrateBlack) this.takeSides(red, black);
    else this.takeSides(black, red);
  }
  onTouchButtonGiveUp(): void {
    this.askGiveUp();
  }

  protected override settle(_bWin: boolean): void {
    this.board.stop();
  }
}

/** Returns the base class for a chess dialog with more than the common prefab. */
export const chessGame = <P, C extends ChessContext = ChessContext>() => dialogOn<ChessGame<C>, P, C>(ChessGame);
