import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { type Thinking, think } from '@/kit/thinking';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { ChessAI, type Move } from './ChessAI';
import { addTargets, BLACK, type Board, type Camp, KING, pictureOf, placeOf, RED } from './ChessCommon';

/** Design units between two lines of the board. */
const STEP = 54;
/** Seconds before the computer moves, and seconds that a piece slides. */
const ANSWER_DELAY = 0.5;
const SLIDING_SECONDS = 0.3;

const pointOf = (square: number): Point => {
  const { column, row } = placeOf(square);
  return { x: (column - 4) * STEP, y: (4.5 - row) * STEP };
};

/** One game of Chinese chess on a node of 9 × 10 squares. The player has red; a game ends when a king is taken. */
export class ChessPlay {
  /** Whether the player makes the next move for black. */
  bCanOpenrateBlack = false;
  /** Whether the computer plays both sides. */
  bDebug = false;
  /** Moves that the computer looks ahead. */
  depth = 4;
  /** Called when a piece is taken, with the number of its kind; below 0 for a black one. */
  fOnTake: (piece: number) => void = () => {};
  /** Called when it is red's turn again. */
  fOnTurn: () => void = () => {};
  private bPlaying = false;
  private camp: Camp = RED;
  private initMap: Board = new Int8Array();
  private map: Board = new Int8Array();
  private pace: Move[] = [];
  private endCallback: (bWin: boolean) => void = () => {};
  /** Runs while the computer thinks, and while its piece slides. */
  private AITimer: Timer | Thinking | null = null;

  private readonly mans = new Map<number, Node>();
  private chosen = -1;
  private targets: number[] = [];
  private readonly marks: Node[] = [];

  constructor(private readonly node: Node) {
    registerTouchHandler(node, (touch) => {
      const { x, y } = node.toLocal(touch.getLocation());
      const [column, row] = [Math.round(x / STEP + 4), Math.round(4.5 - y / STEP)];
      if (touch.isClick() && column >= 0 && column < 9 && row >= 0 && row < 10) this.clickCanvas(row * 9 + column);
    });
  }

  /** Whether the computer is to move. */
  get bThinks(): boolean {
    return this.bPlaying && this.camp === BLACK && !this.bCanOpenrateBlack;
  }

  /** Begins a game. `endCallback`: called once, when a king is taken. `moves`: moves made so far, if an earlier game goes on. */
  tryStart(board: Board, endCallback: (bWin: boolean) => void, moves: readonly Move[] = []): void {
    this.initMap = board;
    this.endCallback = endCallback;
    this.pace = [...moves];
    this.createAllMans();
  }
  get moves(): readonly Move[] {
    return this.pace;
  }
  /** Begins again with the first position. */
  restart(): void {
    this.pace = [];
    this.createAllMans();
  }
  get bCanRegret(): boolean {
    return this.pace.length > 0;
  }
  /** Takes back the player's last move, and black's answer if black has moved already. */
  regret(): void {
    if (!this.bPlaying) return;
    const last = this.pace.at(-1);
    const bAnswered = last !== undefined && this.map[last.to]! < 0;
    const bOwed = this.bCanOpenrateBlack;
    this.pace.splice(bAnswered ? -2 : -1);
    this.createAllMans();
    // A player who may make black's next move keeps this right.
    if (bOwed) this.chessEnemy();
    else this.fOnTurn();
  }
  /** Lets the player make the next move of the other side. */
  chessEnemy(): void {
    if (!this.bPlaying) return;
    this.AITimer?.stop();
    this.choose(-1);
    this.camp = BLACK;
    this.bCanOpenrateBlack = true;
  }
  /** Ends the game. */
  stop(): void {
    this.bPlaying = false;
    this.AITimer?.stop();
  }

  /** Puts up the board as it is after all moves so far, with red to move. */
  private createAllMans(): void {
    this.AITimer?.stop();
    this.choose(-1);
    for (const piece of this.mans.values()) piece.destroy();
    this.mans.clear();
    this.map = this.initMap.slice();
    for (const { from, to } of this.pace) {
      this.map[to] = this.map[from]!;
      this.map[from] = 0;
    }
    for (const [square, piece] of this.map.entries()) {
      if (piece) this.mans.set(square, this.put(`game/chess/${pictureOf(piece)}`, square, 1));
    }
    this.camp = RED;
    this.bCanOpenrateBlack = false;
    this.bPlaying = true;
  }
  private put(path: string, square: number, zIndex: number): Node {
    const node = this.node.addChild(picture(path), zIndex);
    node.position = pointOf(square);
    return node;
  }

  private clickCanvas(square: number): void {
    if (!this.bPlaying || (this.camp === BLACK && !this.bCanOpenrateBlack)) return;
    if (this.map[square]! * this.camp > 0) this.choose(square);
    else if (this.targets.includes(square)) this.playerMoves({ from: this.chosen, to: square });
    else if (this.chosen >= 0 && this.map[square] === 0) game.mgrTip.showMsgTip('不能这么走哦！');
  }
  /** Selects a piece and marks the squares to which it may move; −1: selects none. */
  private choose(square: number): void {
    this.chosen = square;
    this.targets = [];
    for (const mark of this.marks.splice(0)) mark.destroy();
    if (square < 0) return;
    addTargets(this.map, square, this.targets);
    this.marks.push(this.put('game/chess/chosen', square, 2), ...this.targets.map((to) => this.put('game/chess/target', to, 2)));
  }

  private playerMoves(move: Move): void {
    if (this.map[move.to]) game.mgrSound.play(SOUND.capture);
    if (!this.move(move)) return;
    if (this.camp === RED) {
      this.camp = BLACK;
      this.letThink(ANSWER_DELAY);
    } else {
      this.camp = RED;
      this.bCanOpenrateBlack = false;
    }
  }
  /** Lets the computer make the next move, for either side; with `bDebug` also all later moves. */
  letThink(seconds = 0): void {
    const ai = new ChessAI(this.map.slice());
    const begun = platform.ticks();
    this.AITimer = think(this.node, seconds, ai.findMove(this.depth, this.camp), (move) => {
      const ms = Math.round(platform.ticks() - begun);
      if (move) console.log(`搜索深度:${ai.treeDepth}\n搜索分支:${ai.branchNum}\n最佳着法评估:${ai.value}分\n搜索用时: ${ms}ms`);
      this.AIPlay(move);
    });
  }
  private AIPlay(move: Move | null): void {
    if (!move) this.settlement(this.camp === BLACK);
    else if (this.move(move)) {
      this.marks.push(this.put('game/chess/came', move.from, 0));
      this.AITimer = Timer.callLater(
        SLIDING_SECONDS,
        () => {
          this.camp = this.camp === RED ? BLACK : RED;
          if (this.bDebug) this.letThink();
          else if (this.camp === RED) this.fOnTurn();
        },
        this.node,
      );
    }
  }

  /** Makes a move. Returns whether the game goes on. */
  private move(move: Move): boolean {
    const { from, to } = move;
    const taken = this.map[to]!;
    this.choose(-1);
    this.pace.push(move);
    this.map[to] = this.map[from]!;
    this.map[from] = 0;
    if (taken) this.takeOff(to);
    const piece = this.mans.get(from)!;
    this.mans.delete(from);
    this.mans.set(to, piece);
    tween(piece)
      .to(SLIDING_SECONDS, pointOf(to))
      .call(() => game.mgrSound.play(SOUND.piece))
      .start();
    if (Math.abs(taken) === KING) this.settlement(taken < 0);
    else if (taken) this.fOnTake(taken);
    return this.bPlaying;
  }
  /** A taken piece flies off the board, to its own side. */
  private takeOff(square: number): void {
    const piece = this.mans.get(square)!;
    const side = this.map[square]! > 0 ? -1 : 1;
    piece.zIndex = 3;
    tween(piece)
      .parallel(tween(piece).jump(0.5, { x: side * -330, y: piece.y - 60 }, 120), tween(piece).to(0.5, { angle: side * 220, opacity: 0 }))
      .removeSelf()
      .start();
  }
  private settlement(bWin: boolean): void {
    this.stop();
    this.endCallback(bWin);
  }
}
