import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { type Thinking, think } from '@/kit/thinking';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { random } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { GoBangAI, type Reply } from './GoBangAI';
import { SCORE, SIZE } from './SearchBoard';

/** The sides: white is the opponent, and black the player. */
export const GO_BANG_CAMP_WHITE = -1;
export const GO_BANG_CAMP_NONE = 0;
export const GO_BANG_CAMP_BLACK = 1;
export type Camp = -1 | 0 | 1;

/** `LINE_GAP`: design units between two lines. `TAP_RANGE`: how far from a crossing a tap still counts. */
const LINE_GAP = 34;
const TAP_RANGE = 20;
/** Seconds that the opponent thinks at least. */
const MIN_THINKING = 0.5;
/** Seconds between two stones of a winning row, which light up one after the other. */
const STONE_DELAY = 0.18;
const DIM = 100;

/** What the opponent says at the beginning, by the number of moves that they think ahead. */
const difficultyDesc: Record<number, string> = {
  1: '昨天没睡好，没办法思考',
  2: '今天怎么老是走神',
  3: '状态一般，不过也够赢你了',
  4: '今天谁会是那个和我下棋的倒霉蛋',
  5: '我今天想了一个奇招，正好拿你练练手',
  6: '我现在打遍天下无敌手',
  7: '今天谁会是那个和我下棋的倒霉蛋',
  8: '我今天想了一个奇招，正好拿你练练手',
  9: '我现在打遍天下无敌手',
};

/** Pictures of the stones, in `game/gomoku`. */
export interface Stones {
  black: string;
  white: string;
  /** Whether the stones are umbrellas. The people under them look out when their row has won. */
  bPeople?: boolean;
}
export const pebbles: Stones = { black: 'black', white: 'white' };
export const umbrellas: Stones = { black: 'umbrellaBlack', white: 'umbrellaWhite', bPeople: true };

interface GoBangPiece {
  camp: Camp;
  node: Node;
}
const middle = (SIZE - 1) / 2;
const lines = [
  [0, 1],
  [1, 0],
  [1, 1],
  [-1, 1],
] as const;

/** One game of five in a row on a node of 15 × 15 crossings. The player has black and begins. */
export class GoBangPlay {
  /** Whether the player may place a stone. */
  bPlaying = false;
  /** Whether the player's next stone gets no reply. */
  bAdPiece = false;
  /** Called after each stone with the length of the longest row through it. */
  fOnRow: (camp: Camp, length: number) => void = () => {};
  /** Called when it is the player's turn again. */
  fOnTurn: () => void = () => {};
  depth = 0;
  private ai!: GoBangAI;
  private settlementCallback: (camp: Camp) => void = () => {};
  private readonly showingBoard = new Map<number, GoBangPiece>();
  private thinking: Thinking | null = null;
  /** Whether the opponent may still say how the game will end: they do it once a game. */
  private shouldPop = true;
  private readonly markers: Record<Exclude<Camp, 0>, Node>;

  constructor(
    private readonly node: Node,
    private readonly stones = pebbles,
  ) {
    this.markers = { [GO_BANG_CAMP_BLACK]: this.marker('selectBlack'), [GO_BANG_CAMP_WHITE]: this.marker('selectWhite') };
    registerTouchHandler(node, (touch) => {
      if (!touch.isClick() || !this.bPlaying) return;
      const { x, y } = node.toLocal(touch.getLocation());
      // A tap beyond the edge means the outermost line.
      const line = (at: number) => clamp(Math.round(at), 0, SIZE - 1);
      const [row, col] = [line(middle - y / LINE_GAP), line(x / LINE_GAP + middle)];
      const at = this.getPiecePos(row, col);
      const bNear = Math.abs(at.x - x) <= TAP_RANGE && Math.abs(at.y - y) <= TAP_RANGE;
      if (bNear && !this.getPiece(row, col)) this.playerPlaces(row, col);
    });
  }
  private marker(which: string): Node {
    const marker = this.node.addChild(picture(`game/gomoku/${which}`), 2);
    marker.active = false;
    tween(marker).to(0.5, { scaleX: 1.05, scaleY: 1.05 }).to(0.5, { scaleX: 0.95, scaleY: 0.95 }).repeat().start();
    return marker;
  }

  /**
   * Starts a game, from the stones `laid` if there are any. Calls back once with the winner, or with neither side when the board is full. `depth`:
   * moves that the opponent thinks ahead; 0: at random.
   */
  tryStart(callback: (camp: Camp) => void, depth = 0, laid: readonly number[] = []): void {
    this.stop();
    this.clearBoard();
    this.depth = depth || random(2, 4);
    this.ai = new GoBangAI(this.depth);
    this.settlementCallback = callback;
    for (const stone of laid) {
      const camp = stone > 0 ? GO_BANG_CAMP_BLACK : GO_BANG_CAMP_WHITE;
      const at = Math.abs(stone) - 1;
      const [row, col] = [Math.floor(at / SIZE), at % SIZE];
      if (at >= SIZE * SIZE || this.getPiece(row, col)) continue;
      this.ai.lay(row, col, camp === GO_BANG_CAMP_WHITE);
      this.placePiece(row, col, camp);
    }
    this.bPlaying = true;
  }
  /** The stones on the board, for a saved game: their crossings, counted from 1, and negative for the opponent's. */
  get laid(): number[] {
    return [...this.showingBoard].map(([at, { camp }]) => camp * (at + 1));
  }
  /** Lets the opponent think at most two moves ahead for the rest of the game. */
  setLowerSearchDepth(): void {
    this.ai.setConfig({ searchDeep: 2, countLimit: null });
  }
  getDifficultyDesc(): string {
    return difficultyDesc[this.depth] ?? '';
  }
  /** Ends the game on the board: the player can't move, and the opponent stops thinking. */
  stop(): void {
    this.bPlaying = false;
    this.thinking?.stop();
  }
  /** Whether there are two stones to take back. */
  get bCanRegret(): boolean {
    return this.showingBoard.size > 1;
  }
  /** Takes back the opponent's reply and the player's stone before it. */
  regret(): void {
    if (!this.bPlaying) return;
    for (const { row, col } of this.ai.backward()) this.removePiece(row, col);
    this.hideMarkers();
    this.fOnTurn();
  }
  private hideMarkers(): void {
    for (const marker of Object.values(this.markers)) marker.active = false;
  }
  private clearBoard(): void {
    for (const { node } of this.showingBoard.values()) node.destroy();
    this.showingBoard.clear();
    this.hideMarkers();
    this.bAdPiece = false;
    this.shouldPop = true;
  }

  private getPiecePos(row: number, col: number) {
    return { x: (col - middle) * LINE_GAP, y: (middle - row) * LINE_GAP };
  }
  private getPiece(row: number, col: number): GoBangPiece | undefined {
    return col >= 0 && col < SIZE ? this.showingBoard.get(row * SIZE + col) : undefined;
  }
  private removePiece(row: number, col: number): void {
    this.getPiece(row, col)?.node.destroy();
    this.showingBoard.delete(row * SIZE + col);
  }
  private placePiece(row: number, col: number, camp: Exclude<Camp, 0>): void {
    const node = this.node.addChild(picture(`game/gomoku/${camp === GO_BANG_CAMP_BLACK ? this.stones.black : this.stones.white}`), 1);
    node.position = this.getPiecePos(row, col);
    node.scale = 0.4;
    tween(node).to(0.18, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
    game.mgrSound.play(SOUND.piece);
    this.showingBoard.set(row * SIZE + col, { camp, node });
    for (const [side, marker] of Object.entries(this.markers)) marker.active = Number(side) === camp;
    this.markers[camp].position = node.position;
  }

  private playerPlaces(row: number, col: number): void {
    this.placePiece(row, col, GO_BANG_CAMP_BLACK);
    this.bPlaying = false;
    if (this.checkFinised(row, col, GO_BANG_CAMP_BLACK)) return;
    if (this.bAdPiece) {
      this.ai.set(row, col);
      this.bAdPiece = false;
      this.bPlaying = true;
      return;
    }
    this.thinking = think(this.node, MIN_THINKING, this.ai.turn(row, col), (reply) => {
      this.bPlaying = true;
      this.placePiece(reply.row, reply.col, GO_BANG_CAMP_WHITE);
      this.checkWin(reply);
      if (!this.checkFinised(reply.row, reply.col, GO_BANG_CAMP_WHITE)) this.fOnTurn();
    });
  }

  /** Lets the opponent say once a game that they or the player will win soon. */
  private checkWin({ score, step }: Reply): void {
    if (!this.shouldPop || Math.abs(score) < SCORE.FIVE / 2 || step < 2 || step > 6) return;
    this.shouldPop = false;
    game.mgrTip.showMsgTip(score > 0 ? '不要挣扎了!' : '下得不错!');
  }
  private checkFinised(row: number, col: number, camp: Exclude<Camp, 0>): boolean {
    const rows = lines.map((line) => this.rowThrough(row, col, camp, line));
    const winPieces = rows.find(({ length }) => length >= 5);
    this.fOnRow(camp, Math.max(...rows.map(({ length }) => length)));
    if (winPieces) this.settlement(camp, winPieces);
    else if (this.showingBoard.size === SIZE * SIZE) this.settlement(GO_BANG_CAMP_NONE, []);
    else return false;
    return true;
  }
  /** Returns the unbroken row of one side through a stone, from one end to the other. */
  private rowThrough(row: number, col: number, camp: Camp, [dr, dc]: readonly [number, number]): GoBangPiece[] {
    const walk = (by: number): GoBangPiece[] => {
      const met: GoBangPiece[] = [];
      for (let i = by; this.getPiece(row + dr * i, col + dc * i)?.camp === camp; i += by) met.push(this.getPiece(row + dr * i, col + dc * i)!);
      return met;
    };
    return [...walk(-1).reverse(), this.getPiece(row, col)!, ...walk(1)];
  }
  private settlement(camp: Camp, winPieces: readonly GoBangPiece[]): void {
    this.stop();
    for (const [i, { node }] of winPieces.entries()) {
      node.opacity = DIM;
      const blink = () => tween(node).set({ opacity: 255 }).to(1, { opacity: DIM }).repeat().start();
      tween(node)
        .delay(i * STONE_DELAY)
        .call(this.stones.bPeople ? () => this.lookOut(node, i) : blink)
        .start();
    }
    this.settlementCallback(camp);
  }
  private lookOut(stone: Node, i: number): void {
    stone.opacity = 255;
    const face = this.node.addChild(picture(`game/gomoku/lookout${(i % 5) + 1}`), 3);
    face.position = stone.position;
    face.scale = 0.2;
    tween(face).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
  }
}
