import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Touch } from '@/engine/touch';
import { boardGame } from '@/kit/BoardGame';
import { tellFestivals } from '@/world/work/tellFestivals';
import { Const } from '@/zvframework/Const';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { nextOf } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { POKER_TYPE, type PokerObj } from '../DouDiZhu';
import { DouDiZhuHopeLessCtrl } from '../DouDiZhuHopeLessCtrl';
import type { DouDiZhuPoker } from '../DouDiZhuPoker';
import { CardEffects, playCard } from './CardEffects';
import type prefab from './vDouDiZhuHopelessDialog.prefab';

const MORE_TURN = AD_EVENT_DB_ID.kvideo_doudizhu_more_turn;
/** 元 for a won ending. */
const PAY_PER_WIN = 50;
const REASON = ITEM_REASON_DB_ID.cardsWon;
const RULES = '你先出，谁的牌先出完谁赢。两家都摊开，我不偷看。';
/** Seconds for which the first line is shown, before 葛老爷子 gives his hint. */
const FIRST_LINE_TIME = 5;
/** Seconds for which 葛老爷子 is shown without his hat when he passes. */
const HATLESS_TIME = 1;
/** Seconds between the last play and the end of the game, so that the player can look at it. */
const LAST_PLAY_TIME = 0.9;
const scales = { own: 1.16, other: 0.84, out: 0.84 } as const;

/** Lines of 葛老爷子, by situation. */
const says = {
  passes: ['要不起！', '要不起……我再看看。要不起！', '这个也要不起！'],
  sure: ['要得起！', '你看，要得起吧！', '要得起，还有得剩！'],
  worried: ['要……要得起吧。', '要得起。后面的先不说。'],
  beaten: ['……你刚才先出的什么？', '十分钟！我再想一副！', '我老伴都没赢过我。她不打牌。'],
  wins: ['要得起吧！再看一眼？', '牌没动，还是这副，还等你。', '我输的时候也这么站着。'],
};

interface Context {
  /** Whether the ending is played at a stall of 永兴节, which pays tickets in place of money. */
  bAnniversary?: boolean;
}

/** The table at which the player plays an ending against 葛老爷子. Both hands lie open. */
export class vDouDiZhuHopelessDialog extends boardGame<typeof prefab, Context>() {
  protected override readonly fade = 255;
  private ctrl!: DouDiZhuHopeLessCtrl;
  private effects!: CardEffects;
  /** Whether the solver has found that the landlord wins. */
  private bSure = false;
  /** The cards of the current swipe, from the one on which it began. */
  private touched: DouDiZhuPoker[] = [];

  private get tickets(): number {
    return this.context.bAnniversary ? game.mgrAnniversary2023.config.rewardDoudizhu : 0;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const id = game.mgrDouDiZhu.getCurHopelessId();
    const bShowId = game.mgrSdk.getCopNumberValueByKey('b_driving_douyin_switch') === 1;
    this.seat({ name: '葛老爷子', who: 'NPCGodizhulaotou' }, { name: bShowId ? `自己:${id}` : '自己', who: 'role' });
    const round = '一二三四'[game.mgrDouDiZhu.getTodayWinCount()] ?? '一';
    this.takeSides({ mark: 'game/doudizhu/landlord', says: `地主，第${round}副` }, { mark: 'game/doudizhu/farmer', says: '农民' });
    this.showGridAd('vDouDiZhuHopelessDialog', 'gridAdRadio3', '10003');
    game.mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    if (this.context.bAnniversary) this.showReward(this.tickets, ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET);
    else this.showReward(PAY_PER_WIN);
    this.layTable();
    const hint = cfg.get_doudizhu_hopeless_db(id)!.says;
    this.opponent.say(game.mgrDouDiZhu.getTotalWinCount() > 0 ? hint : RULES, 'smile');
    // Newcomers are told the rules first, so the hint follows some seconds later.
    Timer.callLater(FIRST_LINE_TIME, () => this.bOver || this.ctrl.oldPokerList.length > 0 || this.opponent.say(hint, 'smile'), this);
    this.sell(
      this.buttonMoreTurn,
      MORE_TURN,
      () => {
        this.ctrl.bAdMoreTurn = true;
        game.mgrTip.showMsgTip('接下来你可以连续下两轮!');
      },
      () => (this.ctrl.bAdMoreTurn ? '你已经可以连出两轮了!' : null),
    );
  }

  /** Offers the video even during the break after the last one, because a game lasts longer than that break. */
  protected override isOffered(film: string): boolean {
    return game.mgrAd.preCheckAdNoCd(film);
  }

  private layTable(): void {
    this.nodeHandSelf.scale = scales.own;
    this.nodeHandNpc.scale = scales.other;
    for (const node of [this.nodeOutSelf, this.nodeOutNpc]) node.scale = scales.out;
    this.effects = new CardEffects(this.nodeEffects, this.nodeBoard);
    for (const mark of [this.nodeNpcRound, this.nodeRoleRound]) CustomTween.scaleForever(mark, 0.5, 0.16);

    this.ctrl = this.nodeCtrl.addComponent(DouDiZhuHopeLessCtrl);
    this.ctrl.listen('farmerTurn', ({ bFirst }) => {
      this.nodeBtns.active = true;
      this.buttonPass.node.active = !bFirst;
      this.showTurn(true);
    });
    this.ctrl.listen('landlordTurn', () => {
      this.nodeBtns.active = false;
      this.showTurn(false);
    });
    this.ctrl.listen('farmerHandOut', (play) => this.showPlay(play, true));
    this.ctrl.listen('landlordHandOut', (play) => this.showPlay(play, false));
    this.ctrl.listen('gameOver', ({ bWin }) => this.finish(bWin, LAST_PLAY_TIME));
    // The landlord's face shows whether he can win before he plays.
    this.ctrl.landlord.fOnInsight = (bWins) => {
      this.bSure = bWins;
      this.opponent.say('', bWins ? 'happy' : 'angry');
    };
    this.ctrl.startGame(
      { nodeHand: this.nodeHandSelf, nodeOut: this.nodeOutSelf, nodePass: this.nodePassSelf },
      { nodeHand: this.nodeHandNpc, nodeOut: this.nodeOutNpc, nodePass: this.nodePassNpc },
    );
    registerTouchHandler(this.nodeTouch, (touch) => this.touchCards(touch));
  }
  private showTurn(bOwn: boolean): void {
    this.nodeRoleRound.active = bOwn;
    this.nodeNpcRound.active = !bOwn;
    this.nodeNpcThinking.active = !bOwn;
  }

  private showPlay(play: PokerObj, bOwn: boolean): void {
    if (play.type !== POKER_TYPE.pass) {
      this.effects.show(play, bOwn ? { x: this.nodeOutSelf.x, y: this.nodeOutSelf.y } : { x: this.nodeOutNpc.x + 50, y: this.nodeOutNpc.y });
      if (!bOwn) this.opponent.say(nextOf(this.bSure ? says.sure : says.worried)!, this.bSure ? 'happy' : 'talk');
      return;
    }
    playCard('pass');
    if (bOwn) return;
    this.opponent.say(nextOf(says.passes)!, 'wow');
    this.opponent.strike('game/doudizhu/hatless');
    const { x, y, height } = this.opponent.node;
    this.effects.throwHat({ x, y: y + height * 0.3 });
    Timer.callLater(HATLESS_TIME, () => this.opponent.strike(), this);
  }

  // ——— touches on the cards

  /** A tap raises or lowers a card, and a swipe all cards between its ends. A tap beside the cards lowers all of them. */
  private touchCards(touch: Touch): void {
    const { pokers } = this.ctrl.farmer;
    if (touch.bBegin) this.touched = [];
    const at = this.cardAt(touch);
    if (at >= 0) {
      const from = this.touched[0] ? pokers.indexOf(this.touched[0]) : at;
      const between = pokers.slice(Math.min(from, at), Math.max(from, at) + 1);
      this.touched = from > at ? between.reverse() : between;
    }
    const bEnds = touch.bEnded || touch.bCancled;
    for (const card of pokers) card.setTouched(!bEnds && this.touched.includes(card));
    if (!touch.bEnded) return;
    if (this.touched.length > 0) playCard('rise');
    else if (touch.isClick()) for (const card of pokers) card.doNoSelect();
    for (const card of this.touched) card.doSelectInvert();
  }
  /** Returns the place of the card under the finger, or −1. Once a swipe has begun on a card, its height no longer counts. */
  private cardAt(touch: Touch): number {
    const { x, y } = this.nodeHandSelf.toLocal(touch.getLocation());
    const { pokers } = this.ctrl.farmer;
    return pokers.findIndex((card, i) => {
      const rect = card.getTouchRect(pokers[i - 1]);
      return x >= rect.x && x < rect.x + rect.width && (this.touched.length > 0 || (y >= rect.y && y < rect.y + rect.height));
    });
  }

  // ——— buttons

  onTouchButtonHandOut(): void {
    this.ctrl.farmerClickHandOut();
  }
  onTouchButtonPass(): void {
    this.ctrl.framerClickPass();
  }
  onTouchButtonGiveUp(): void {
    this.askGiveUp();
  }

  // ——— end of the game

  protected override settle(bWin: boolean): void {
    this.ctrl.bGameOver = true;
    for (const node of [this.nodeBtns, this.nodeRoleRound, this.nodeNpcRound, this.nodeNpcThinking]) node.active = false;
    game.mgrTask.commitData('MSG_JOIN_DOUDIZHU', 1);
    if (!bWin) {
      game.mgrTask.commitData('MSG_WIN_DOUDIZHU', 0);
      return;
    }
    game.mgrDouDiZhu.addWinCount();
    if (!this.context.bAnniversary) game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, PAY_PER_WIN, REASON);
    else game.mgrAnniversary2023.payWin('rewardDoudizhu');
  }
  protected override lastWords(bWin: boolean): string {
    return nextOf(bWin ? says.beaten : says.wins)!;
  }
  protected override leave(bWin: boolean): void {
    this.closeDialog();
    if (!bWin) return;
    if (this.context.bAnniversary) game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_ANNIVERSARY_GOOD_TICKET, this.tickets);
    tellFestivals({ bWell: true });
    // The won hand may have unlocked a prize on the washing line.
    if (!this.context.bAnniversary) game.mgrDirector.openDialog('vDouDizhuWarOrderDialog');
  }
}
