/*
 * Shows what a customer says about money and passes the vendor's answer back. Offers and refusals
 * both go through `ask`, which remembers the customer, sets the texts and fades the buttons in.
 * `answer` then hides them and lets the caller pick the method to call on that customer.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { SOUND, tone } from '@/zvframework/sounds';
import { whisper, whisperStay } from '../haggling';
import type { vStallDialog } from '../views/vStallDialog';
import { showOffers } from './offerTags';
import type { StallCustomer } from './StallCustomer';

const BULK = AD_EVENT_DB_ID.kvideo_stall_bulk;
/** Most pieces that a customer takes at once. */
const MOST_AT_ONCE = 3;

/** The talk with a customer: their prices, advice for the vendor, and the buttons to answer. */
export class StallTalk {
  /** The customer who has asked for goods or named a price. */
  curTalkingCustomer: StallCustomer | null = null;
  /**
   * Prices named so far in this talk. The first round starts the list afresh, so offers of 100 and
   * then 110 show as both.
   */
  private offers: number[] = [];
  bulkCount = 1;

  constructor(private readonly panel: vStallDialog) {}

  hearOffer(customer: StallCustomer): void {
    const { talk, spineId } = customer;
    if (talk.round === 1) this.offers = [];
    this.offers.push(talk.price);
    // Rounds count from 1 and tones from 0.
    game.mgrSound.play(tone(SOUND.offers, talk.round - 1));
    tween(this.panel.nodeBulbs).by(0.12, { y: 4 }).by(0.12, { y: -4 }).start();
    const bKnown = talk.round === 1 && game.mgrStall.isKnownBargainer(spineId);
    // A known bargainer's habit is revealed at the first price only; later rounds get the ordinary
    // hint.
    this.ask(customer, '再加点吧', '成交', bKnown ? talk.who.habit : whisper(talk));
    if (this.panel.nodeAdMore.active) game.mgrSdk.statisVideoPointEvent(BULK, 1);
  }
  hearRefusal(customer: StallCustomer): void {
    // Adds no price, so the offers heard before stay on show.
    this.ask(customer, '不要算了', '算了,给你吧', whisperStay(customer.talk));
  }
  private ask(customer: StallCustomer, no: string, yes: string, hint: string): void {
    const { panel } = this;
    const itemId = customer.getGoodsItemId();
    this.curTalkingCustomer = customer;
    // With 5 pieces in the bag the bulk offer is for 3, with 2 it is for 2, and with 1 the bulk
    // button stays hidden.
    this.bulkCount = Math.min(MOST_AT_ONCE, Math.floor(game.mgrBag.getItemAmount(itemId)));
    panel.labelAdMore.string = `批发${this.bulkCount}个`;
    panel.labelButtonRefuse.string = no;
    panel.labelButtonAgree.string = yes;
    panel.labelWhisper.string = hint;
    show(panel.spriteOffer, cfg.get_stall_item_db(itemId)!.icon);
    showOffers(panel.nodeOffers, this.offers);
    panel.nodeAdMore.active = this.bulkCount > 1 && game.mgrAd.preCheckAdNoCd(BULK);
    for (const node of [panel.nodeTalk, panel.nodeRefuse, panel.nodeAgree]) node.active = true;
    for (const node of this.buttons) {
      // Ends a fade that is still running before the new one starts from invisible.
      stopTweens(node);
      tween(node).set({ opacity: 0 }).to(0.3, { opacity: 255 }).start();
    }
  }

  private get buttons() {
    const { nodeTalk, nodeRefuse, nodeAgree, nodeAdMore } = this.panel;
    return [nodeTalk, nodeRefuse, nodeAgree, nodeAdMore];
  }
  hideAnswers(): void {
    for (const node of this.buttons) node.active = false;
  }
  /** Gives an answer to the customer. Each price gets only one. */
  answer(say: (customer: StallCustomer) => void): void {
    const customer = this.curTalkingCustomer;
    if (!customer) return;
    // Hidden before `say` runs, so that buttons which `say` may bring up are not hidden again.
    this.hideAnswers();
    say(customer);
    game.mgrGuide.trySendMsg('stallAnswer');
  }
  /** Called when the customer has gone. */
  end(customer: StallCustomer): void {
    // The departure of some other customer must not close the talk that is going on.
    if (this.curTalkingCustomer !== customer) return;
    this.curTalkingCustomer = null;
    this.hideAnswers();
  }
}
