/*
 * Shows the manager's current offers and sells the right to ask about one. A tap runs `choose`,
 * which checks the visit, the offer and the room, and passes `takeTime` either a question or the
 * purchase itself; `take` then buys and opens the asking dialog, and its closing redraws the
 * counter. `refresh` spends one of the limited changes and has new offers generated. Once those
 * are used up, a video can reset the count, and its success event refreshes at once.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { watchPurse } from '@/kit/purse';
import { takeTime } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { LOOKS } from '../mgrAntique';
import { twinkle } from '../treasureList';
import type prefab from './vAntiqueSelectDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_refresh_antique;
/** Id of this screen in the statistics. */
const STAGE = '76202';
/** Id in the statistics: the player asked for other things. */
const REFRESHED = 76_201;
/** Id in the statistics: the player paid a fee. */
const BOUGHT = 76_203;
/** Highest level with the small stars. */
const LOW = 3;

/** Three things on a counter. The fee for one of them buys the right to ask about it. */
export class vAntiqueSelectDialog extends dialog<typeof prefab>() {
  /** Whether the player has agreed to a fee before: then they are asked again only if the money could run short. */
  private bShowedTip = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    game.mgrSdk.statisOnStageStart(STAGE, '');
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId !== VIDEO) return;
        // Has to come before `refresh`, which gives up if no change is left to spend.
        game.mgrAntique.resetRefreshAntiqueCount();
        this.refresh();
      },
    });
    CustomTween.scaleForever(this.nodePointer, 0.5, 0.05);
    for (const stars of [this.nodeLowStars, this.nodeHighStars]) twinkle(stars);
    watchPurse(this.labelMoney);
    this.fillData();
  }
  override onDestroy(): void {
    game.mgrSdk.statisOnStageEnd(STAGE, 1, '');
    super.onDestroy?.();
  }

  private fillData(): void {
    const offers = game.mgrAntique.getCurAntiqueInfo();
    for (const n of [1, 2, 3] as const) {
      const offer = offers[n - 1];
      const row = cfg.get_antique_item_db(offer?.antiqueId ?? 0);
      // A place whose id finds no row is hidden and skipped below.
      this[`buttonItem${n}`].node.active = row !== undefined;
      if (!offer || !row) continue;
      this[`spriteItem${n}`].loadSpriteFrameAdaptDouble(row.icon);
      this[`labelName${n}`].string = cfg.get_treasure_identification_item_db(row.id)?.name ?? '';
      // `choose` takes its fee from the same `priceOf`, so the card and the question agree.
      this[`labelPrice${n}`].string = formatNumToStr(game.mgrGameVip.priceOf(offer.price));
      this[`goodNum${n}`].string = String(offer.goodFlawIds.length);
      this[`badNum${n}`].string = String(offer.badFlawIds.length);
      this[`nodeBuyed${n}`].active = offer.bBuyed;
    }
    // The first offer sets the title and stars for the whole counter, or level 1 if there is none.
    // The level table must have a row for it, as the lookup is not checked.
    const level = cfg.get_antique_item_db(offers[0]?.antiqueId ?? 0)?.level ?? 1;
    this.spriteTitle.loadSpriteFrame(cfg.get_antique_item_level_db(level)!.titleIcon);
    this.nodeLow.active = level <= LOW;
    this.nodeHigh.active = level > LOW;
    this.nodePointer.active = offers.some(({ bBuyed }) => !bBuyed);
    this.showRefresh();
  }
  private showRefresh(): void {
    const left = game.mgrAntique.getRefreshAntiqueCount();
    // With no change left and no video to offer, the refresh button stays and shows 0; a tap then
    // gets the keeper's refusal.
    const bVideo = left <= 0 && game.mgrAd.preCheckCanTriggerAdEvent(VIDEO);
    // Reports the video button only when it newly appears, not on each redraw. The test needs the
    // old state, so it has to stand before the line that sets it.
    if (bVideo && !this.buttonAd.node.active) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    this.labelRefresh.string = `看看别的(${left})`;
    this.buttonRefresh.node.active = !bVideo;
    this.buttonAd.node.active = bVideo;
  }
  private refresh(): void {
    const { mgrAntique, mgrSdk } = game;
    const before = mgrAntique.getCurAntiqueInfo();
    const level = cfg.get_antique_item_db(before[0]?.antiqueId ?? 0)?.level ?? 1;
    if (!mgrAntique.tryUseRefreshAntiqueCounr()) {
      this.keeper.say('今天就这些。明天，说不定……', 'tired');
      return;
    }
    // The level and this number describe the offers being turned down, so both are worked out
    // before new ones are generated. Bad marks of 1, 3 and 2 give 3; the leading 0 keeps an empty
    // counter from giving -Infinity.
    const most = Math.max(0, ...before.map(({ badFlawIds }) => badFlawIds.length));
    mgrSdk.statisCommonEvent(REFRESHED, `level:${level} maxBadFlawNum:${most}`);
    mgrAntique.generateAntiqueInfo();
    this.keeper.say('这几件，我本来是想留着……', 'smile');
    this.fillData();
  }

  private choose(index: number): void {
    const { mgrAntique, mgrTip } = game;
    const offer = mgrAntique.getCurAntiqueInfo()[index];
    const late = mgrAntique.whyNoVisit();
    if (late) mgrTip.showMsgTip(late);
    // A reason against the visit is shown first and stops everything; an empty place or a bought
    // antique stops without a message.
    if (late || !offer || offer.bBuyed) return;
    const full = mgrAntique.whyNoRoom();
    const fee = game.mgrGameVip.priceOf(offer.price);
    const rise = mgrAntique.mostRise(fee);
    const rest = game.mgrBag.gold - fee;
    // True if the fee can be paid but the highest later rise cannot: with 1000 gold, a fee of 800
    // and a rise of 300, the rest of 200 is short. With 500 gold the rest is -300, which does not
    // count as short here; the fee itself goes to `takeTime` as the price.
    const bShort = rest >= 0 && rest < rise;
    const take = () => this.take(offer.antiqueId);
    const ask = () => {
      const owes = bShort ? `你只剩${formatNumToStr(rest)}，不够的先欠着。` : '';
      const text = `需要支付费用${fee},确定要对该古董进行鉴宝吗？\n问得它值钱了，最多再补${rise}。${owes}`;
      mgrTip.alertPrompt2('提示', text, '不了', '确定', null, take);
    };
    if (full) mgrTip.showMsgTip(full);
    else takeTime({ minutes: LOOKS, price: fee, bTrade: true }, this.bShowedTip && !bShort ? take : ask);
  }
  private take(antiqueId: number): void {
    const { mgrAntique, mgrDirector, mgrSdk, mgrTip } = game;
    const refused = mgrAntique.buyAntique(antiqueId);
    if (refused) mgrTip.showMsgTip(refused);
    // Only null means that the antique was bought.
    if (refused !== null) return;
    // Set after the purchase, so that declining or being refused does not silence the next
    // question. It lasts as long as this dialog.
    this.bShowedTip = true;
    mgrSdk.statisCommonEvent(BOUGHT, `id:${antiqueId} badFlawNum:${mgrAntique.getAntiqueInfo(antiqueId)?.badFlawIds.length ?? 0}`);
    // Read after `buyAntique`, since the deal belongs to the purchase just made.
    const { fee = 0, uuid = 0 } = mgrAntique.getDeal() ?? {};
    const context = { originPrice: fee, itemId: antiqueId, buyedItem: mgrAntique.getTreasure(uuid), fOnDialogClose: () => this.fillData() };
    mgrDirector.openDialog('vAntiqueAskDialog', context);
  }

  onTouchButtonItem1(): void {
    this.choose(0);
  }
  onTouchButtonItem2(): void {
    this.choose(1);
  }
  onTouchButtonItem3(): void {
    this.choose(2);
  }
  onTouchButtonRefresh(): void {
    this.refresh();
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  onTouchButtonExplain(): void {
    this.nodeExplain.active = !this.nodeExplain.active;
  }
}
