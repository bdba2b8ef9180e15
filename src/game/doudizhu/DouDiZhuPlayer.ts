import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { type Thinking, type Thought, think } from '@/kit/thinking';
import { game } from '@/zvframework/game';
import { beats, POKER_TYPE, type PokerObj, type Seat, type Table } from './DouDiZhu';
import { type ClassifyObj, type ComputerSeat, DouDiZhuAI } from './DouDiZhuAI';
import { type DouDiZhuBroke, poke_v2k } from './DouDiZhuBroke';
import { DouDiZhuPoker } from './DouDiZhuPoker';

/** Where a row of cards stands on its node. */
export enum POKER_SORT {
  center,
  left,
  right,
}

/** From card to card: as much as is seen of each but the last. */
const STEP = 30;
const MOVE_TIME = 0.2;
/** Seconds for which the computer thinks at least, also when it knows at once. */
const THINKS = 1;

/** The leader of a game: says whose turn it is, and hears of each play. */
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
  /** Cards of `poke_db`. One that stands there again is the same card of the next suit. */
  cardIds: readonly number[];
  isRobot: boolean;
  type: Seat['type'];
  game: CardTable;
}

const pass = (): PokerObj => ({ type: POKER_TYPE.pass, poker: [] });
const brokeOf = ({ dbData }: DouDiZhuPoker): number => dbData.brokeValue;

/** Somebody at the table, with his hand and what he has laid down. */
export class DouDiZhuPlayer implements ComputerSeat {
  pokers: DouDiZhuPoker[] = [];
  isRobot = false;
  type: Seat['type'] = 'nongmin';
  next!: DouDiZhuPlayer;
  last!: DouDiZhuPlayer;
  /** The player's latest play, a pass too. */
  lastSendObj: PokerObj | null = null;
  classifyObj!: ClassifyObj;
  /** The computer has seen how this will end, long before he moves. */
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

  /** By value, the highest to the left and below the others. */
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
        .to(MOVE_TIME, { x: STEP * (from - i), y: 0 }, ease.quadOut)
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
  /** The play that has to be beaten; null when leading. */
  getLastObj(): PokerObj | null {
    return [this.last, this.next].map(({ lastSendObj }) => lastSendObj).find((play) => play && play.type !== POKER_TYPE.pass) ?? null;
  }
  handleList(cards: DouDiZhuPoker[]): boolean {
    const play = this.read(cards);
    if (typeof play !== 'string') this.sendPoker(play);
    else game.mgrTip.showMsgTip(play);
    return typeof play !== 'string';
  }
  /** Cards as a play, or why they can't be laid down now. */
  private read(cards: DouDiZhuPoker[]): PokerObj | string {
    const play = DouDiZhuPoker.getObjByPokerList(cards);
    if (!play) return '牌型错误';
    const old = this.getLastObj();
    return play.type === POKER_TYPE.pass || !old || beats(play, old) ? play : '不符合规则';
  }

  // ——— what happens to the cards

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
  /** Plays cards without asking the rules: for callers that know them. */
  deleteFromPokerListAndSendByObj(play: PokerObj): boolean {
    this.sendPoker(play);
    return true;
  }
  /** The player's latest play is taken off the table; what it was still counts. */
  clearLastObj(): void {
    this.place.nodePass.active = false;
    for (const card of this.lastSendObj?.poker ?? []) card.destoyNodes();
  }

  // ——— the computer

  getClassifyObj(): void {
    this.classifyObj = this.ai.getClassifyObj(this.pokers);
  }
  /** Wins where it can be won, and plays by rules of thumb where it can't. */
  playByAI(): void {
    this.getClassifyObj();
    this.thinking = think(this.place.nodeHand, THINKS, this.ponder(), (move) => move());
  }
  /** What he is thinking of will not be played. */
  stop(): void {
    this.thinking?.stop();
  }
  private *ponder(): Thought<() => void> {
    const old = this.getLastObj();
    const [own, other] = [this.pokers.map(brokeOf), this.next.pokers.map(brokeOf)];
    const { aiBroke } = this.place.game;
    const [advice] = yield* aiBroke.ponder(own, other, old ? this.changeToOutCards(old) : []);
    const play = this.read(this.take(advice));
    // Not everything that he thinks of is a play at this table.
    const bWins = advice.length > 0 && typeof play !== 'string';
    // Sometimes a game can only be won by passing.
    const bWinsByPassing = !bWins && old !== null && (yield* aiBroke.ponderPass(own, other));
    this.fOnInsight(bWins || bWinsByPassing);
    if (bWins) return () => this.sendPoker(play);
    if (bWinsByPassing) return () => this.playPass();
    return () => (old ? this.ai.playByObj(old) : this.ai.playByAllType());
  }
  /** Cards of the hand with these numbers. */
  private take(numbers: readonly number[]): DouDiZhuPoker[] {
    const left = [...numbers];
    return this.pokers.filter((card) => {
      const at = left.indexOf(brokeOf(card));
      if (at >= 0) left.splice(at, 1);
      return at >= 0;
    });
  }
  /** A play as numbers, its main cards first. */
  changeToOutCards({ type, poker, three, four, list }: PokerObj): number[] {
    const bPlane = type === POKER_TYPE.threeWithOneList || type === POKER_TYPE.threeWithTwoList;
    const main = (bPlane ? list!.flatMap((step) => step.three!) : (four ?? three ?? [])).map(brokeOf);
    return [...main, ...poker.map(brokeOf).filter((card) => !main.includes(card))];
  }
  /** For testers: what would win here. */
  showBroke(): void {
    const old = this.getLastObj();
    const [play] = this.place.game.aiBroke.tryPutIn(this.pokers.map(brokeOf), this.next.pokers.map(brokeOf), old ? this.changeToOutCards(old) : []);
    console.log(`${DouDiZhuPoker.pokerListToString(this.pokers)} tryPutIn please select:${poke_v2k(play)}`);
  }
}
