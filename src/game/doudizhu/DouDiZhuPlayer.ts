import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { type Thinking, type Thought, think } from '@/kit/thinking';
import { game } from '@/zvframework/game';
import { beats, POKER_TYPE, type PokerObj, type Seat, type Table } from './DouDiZhu';
import { type ClassifyObj, type ComputerSeat, DouDiZhuAI } from './DouDiZhuAI';
import { type DouDiZhuBroke, poke_v2k } from './DouDiZhuBroke';
import { DouDiZhuPoker } from './DouDiZhuPoker';

/** Alignment of a row of cards on its node. */
export enum POKER_SORT {
  center,
  left,
  right,
}

/** Design units between two cards of a row: the visible part of each covered card. */
const CARD_SPACING = 30;
const MOVE_TIME = 0.2;
/** Least seconds before the computer plays, even if it knows its play at once. */
const MIN_THINK_TIME = 1;

/** The controller of a game: knows whose turn it is, and is told of each play. */
export interface CardTable extends Table {
  readonly currentPlayer: DouDiZhuPlayer | null;
  readonly aiBroke: DouDiZhuBroke;
  someOneSendPoker(play: PokerObj): void;
}

interface Place {
  nodeHand: Node;
  nodeOut: Node;
  nodePass: Node;
  handSort?: POKER_SORT;
  outSort?: POKER_SORT;
  /** Ids of `poke_db`. A repeated id means the same rank in the next suit. */
  cardIds: readonly number[];
  isRobot: boolean;
  type: Seat['type'];
  game: CardTable;
}

const pass = (): PokerObj => ({ type: POKER_TYPE.pass, poker: [] });
const brokeOf = ({ dbData }: DouDiZhuPoker): number => dbData.brokeValue;

/** The person or the computer at the table, with their cards. */
export class DouDiZhuPlayer implements ComputerSeat {
  pokers: DouDiZhuPoker[] = [];
  isRobot = false;
  type: Seat['type'] = 'nongmin';
  next!: DouDiZhuPlayer;
  last!: DouDiZhuPlayer;
  /** The latest play of this player, which may be a pass. */
  lastSendObj: PokerObj | null = null;
  classifyObj!: ClassifyObj;
  /** Called as soon as the computer knows whether it will win, which is before it plays. */
  fOnInsight: (bWins: boolean) => void = () => {};
  readonly ai = new DouDiZhuAI();
  private place!: Place;
  private thinking: Thinking | null = null;

  init(place: Place): this {
    this.place = place;
    this.isRobot = place.isRobot;
    this.type = place.type;
    this.ai.init({ game: place.game, player: this });
    const held = new Map<number, number>();
    this.pokers = place.cardIds.map((rank) => {
      const copies = held.get(rank) ?? 0;
      held.set(rank, copies + 1);
      return new DouDiZhuPoker().init({ parent: place.nodeHand, id: 13 * copies + rank });
    });
    this.layOut();
    return this;
  }
  private layOut(): void {
    DouDiZhuPlayer.sortCards(this.pokers);
    DouDiZhuPlayer.moveToNewPos(this.pokers, this.place.handSort);
  }

  /** Sorts by rank: the highest card is at the left, below the others. */
  static sortCards(cards: DouDiZhuPoker[]): void {
    cards.sort((a, b) => DouDiZhuPoker.sortFunction(a, b) || a.cardId - b.cardId);
    for (const [i, { nodeRoot }] of cards.entries()) if (nodeRoot) nodeRoot.zIndex = cards.length - i;
  }
  static moveToNewPos(cards: readonly DouDiZhuPoker[], sort = POKER_SORT.center): void {
    const last = cards.length - 1;
    const from = { [POKER_SORT.center]: last / 2, [POKER_SORT.left]: last, [POKER_SORT.right]: 0 }[sort];
    for (const [i, { nodeRoot }] of cards.entries()) {
      if (!nodeRoot) continue;
      stopTweens(nodeRoot);
      tween(nodeRoot)
        .to(MOVE_TIME, { x: CARD_SPACING * (from - i), y: 0 }, ease.quadOut)
        .start();
    }
  }

  // ——— the player's own plays

  playPokerList(): boolean {
    const selected = this.pokers.filter(({ bSelect }) => bSelect);
    const why = this.place.game.currentPlayer !== this ? '请等待' : selected.length === 0 ? '你没有选中任何牌' : null;
    if (why === null) return this.handleList(selected);
    return game.mgrTip.refuse(why);
  }
  playPass(): void {
    this.sendPoker(pass());
  }
  /** Returns the play that has to be beaten, or null when leading. */
  getLastObj(): PokerObj | null {
    return [this.last, this.next].map(({ lastSendObj }) => lastSendObj).find((play) => play && play.type !== POKER_TYPE.pass) ?? null;
  }
  handleList(cards: DouDiZhuPoker[]): boolean {
    const play = this.read(cards);
    if (typeof play !== 'string') this.sendPoker(play);
    else game.mgrTip.showMsgTip(play);
    return typeof play !== 'string';
  }
  /** Returns the cards as a play, or the reason why they can't be played now. */
  private read(cards: DouDiZhuPoker[]): PokerObj | string {
    const play = DouDiZhuPoker.getObjByPokerList(cards);
    if (!play) return '牌型错误';
    const old = this.getLastObj();
    return play.type === POKER_TYPE.pass || !old || beats(play, old) ? play : '不符合规则';
  }

  // ——— played cards

  sendPoker(play: PokerObj): void {
    play.player = this;
    this.lastSendObj = play;
    const { nodeOut, nodePass, outSort, game: table } = this.place;
    if (play.type === POKER_TYPE.pass) nodePass.active = true;
    else {
      const sent = [...play.poker];
      this.pokers = this.pokers.filter((card) => !sent.includes(card));
      for (const card of sent) card.addToNewNode(nodeOut);
      DouDiZhuPlayer.sortCards(sent);
      DouDiZhuPlayer.moveToNewPos(sent, outSort);
      this.layOut();
    }
    table.someOneSendPoker(play);
  }
  /** Plays cards without checking the rules: the callers have done that. */
  deleteFromPokerListAndSendByObj(play: PokerObj): boolean {
    this.sendPoker(play);
    return true;
  }
  /** Removes the latest play from the table. `lastSendObj` keeps it, because it may still have to be beaten. */
  clearLastObj(): void {
    this.place.nodePass.active = false;
    for (const card of this.lastSendObj?.poker ?? []) card.destoyNodes();
  }

  // ——— the computer

  getClassifyObj(): void {
    this.classifyObj = this.ai.getClassifyObj(this.pokers);
  }
  /** Plays what the solver says, or chooses by rules of thumb if the solver finds no win. */
  playByAI(): void {
    this.getClassifyObj();
    this.thinking = think(this.place.nodeHand, MIN_THINK_TIME, this.ponder(), (move) => move());
  }
  /** Stops thinking, so that the computer makes no further play. */
  stop(): void {
    this.thinking?.stop();
  }
  private *ponder(): Thought<() => void> {
    const old = this.getLastObj();
    const [own, other] = [this.pokers.map(brokeOf), this.next.pokers.map(brokeOf)];
    const { aiBroke } = this.place.game;
    const [advice] = yield* aiBroke.ponder(own, other, old ? this.changeToOutCards(old) : []);
    const play = this.read(this.take(advice));
    // The solver also knows plays that aren't allowed at this table.
    const bWins = advice.length > 0 && typeof play !== 'string';
    // Sometimes a game can only be won by passing.
    const bWinsByPassing = !bWins && old !== null && (yield* aiBroke.ponderPass(own, other));
    this.fOnInsight(bWins || bWinsByPassing);
    if (bWins) return () => this.sendPoker(play);
    if (bWinsByPassing) return () => this.playPass();
    return () => (old ? this.ai.playByObj(old) : this.ai.playByAllType());
  }
  /** Returns the cards of the hand that have these numbers in the solver. */
  private take(numbers: readonly number[]): DouDiZhuPoker[] {
    const left = [...numbers];
    return this.pokers.filter((card) => {
      const at = left.indexOf(brokeOf(card));
      if (at >= 0) left.splice(at, 1);
      return at >= 0;
    });
  }
  /** Returns a play as numbers for the solver, its main cards first. */
  changeToOutCards({ type, poker, three, four, list }: PokerObj): number[] {
    const bPlane = type === POKER_TYPE.threeWithOneList || type === POKER_TYPE.threeWithTwoList;
    const main = (bPlane ? list!.flatMap((step) => step.three!) : (four ?? three ?? [])).map(brokeOf);
    return [...main, ...poker.map(brokeOf).filter((card) => !main.includes(card))];
  }
  /** For testers: writes the winning play to the console. */
  showBroke(): void {
    const old = this.getLastObj();
    const [play] = this.place.game.aiBroke.tryPutIn(this.pokers.map(brokeOf), this.next.pokers.map(brokeOf), old ? this.changeToOutCards(old) : []);
    console.log(`${DouDiZhuPoker.pokerListToString(this.pokers)} tryPutIn please select:${poke_v2k(play)}`);
  }
}
