import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { POKER_TYPE, type PokerObj } from './DouDiZhu';
import { DouDiZhuBroke } from './DouDiZhuBroke';
import { type CardTable, DouDiZhuPlayer, POKER_SORT } from './DouDiZhuPlayer';

/** The nodes for a player's hand, latest play and pass sign. */
export interface CardPlaces {
  nodeHand: Node;
  nodeOut: Node;
  nodePass: Node;
}

/** Events sent on the controller's node. `bFirst`: the farmer leads, and has nothing to beat. */
export interface CardEvents {
  farmerTurn: { bFirst: boolean };
  landlordTurn: undefined;
  farmerHandOut: PokerObj;
  landlordHandOut: PokerObj;
  gameOver: { bWin: boolean };
}

/** Plays one ending. The player is the farmer and leads; the landlord's computer knows both hands. */
export class DouDiZhuHopeLessCtrl extends Component implements CardTable {
  readonly aiBroke = new DouDiZhuBroke();
  readonly oldPokerList: PokerObj[] = [];
  deskPokerObj: PokerObj | null = null;
  currentPlayer: DouDiZhuPlayer | null = null;
  /** Whether the landlord passes after the farmer's next play, whatever that is. The player gets this for a video. */
  bAdMoreTurn = false;
  readonly farmer = new DouDiZhuPlayer();
  readonly landlord = new DouDiZhuPlayer();
  private _bGameOver = false;

  listen<E extends keyof CardEvents>(event: E, heard: (what: CardEvents[E]) => void): void {
    this.node.on(event, heard);
  }
  private tell<E extends keyof CardEvents>(event: E, what: CardEvents[E]): void {
    this.node.emit(event, what);
  }

  startGame(own: CardPlaces, other: CardPlaces): void {
    const { farmerCards, landlordCards } = cfg.get_doudizhu_hopeless_db(game.mgrDouDiZhu.getCurHopelessId())!;
    const { farmer, landlord } = this;
    Object.assign(farmer, { next: landlord, last: landlord });
    Object.assign(landlord, { next: farmer, last: farmer });
    farmer.init({ ...own, cardIds: farmerCards, isRobot: false, type: 'nongmin', game: this });
    landlord.init({
      ...other,
      cardIds: landlordCards,
      isRobot: true,
      type: 'dizhu',
      game: this,
      handSort: POKER_SORT.left,
      outSort: POKER_SORT.left,
    });
    this.giveTurn(farmer);
  }

  /** Whether the game is over, so that neither side can move. */
  get bGameOver(): boolean {
    return this._bGameOver;
  }
  set bGameOver(bOver: boolean) {
    this._bGameOver = bOver;
    if (!bOver) return;
    this.currentPlayer = null;
    this.landlord.stop();
  }

  get bFarmerTurn(): boolean {
    return this.currentPlayer === this.farmer;
  }
  farmerClickHandOut(): void {
    this.farmer.playPokerList();
  }
  framerClickPass(): void {
    if (this.bFarmerTurn && this.farmer.getLastObj()) this.farmer.playPass();
  }

  private giveTurn(player: DouDiZhuPlayer): void {
    this.currentPlayer = player;
    player.clearLastObj();
    if (player === this.farmer) {
      if (game.mgrDouDiZhu.debugId > 0) player.showBroke();
      this.tell('farmerTurn', { bFirst: player.getLastObj() === null });
      return;
    }
    this.tell('landlordTurn', undefined);
    player.playByAI();
  }

  someOneSendPoker(play: PokerObj): void {
    if (this.bGameOver) return;
    const { farmer, landlord } = this;
    const bFarmer = play.player === farmer;
    this.oldPokerList.push(play);
    if (play.type !== POKER_TYPE.pass) this.deskPokerObj = play;
    this.tell(bFarmer ? 'farmerHandOut' : 'landlordHandOut', play);
    if (play.player!.pokers.length === 0) {
      this.bGameOver = true;
      this.tell('gameOver', { bWin: bFarmer });
    } else if (bFarmer && this.bAdMoreTurn && play.type !== POKER_TYPE.pass) {
      this.bAdMoreTurn = false;
      this.currentPlayer = landlord;
      landlord.clearLastObj();
      landlord.playPass();
    } else this.giveTurn(bFarmer ? landlord : farmer);
  }
}
