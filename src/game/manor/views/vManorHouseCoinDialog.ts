/*
 * Shows the house coins gathered so far and lets the player empty the jar or fill it through a
 * video. The ceiling, speed and picture come from the comfort table by way of the current comfort
 * level. A timer keeps reading the amount, while the texts of the level change only in fillData. A
 * watched video comes back as a message, which fills the jar and brings the advert button up to
 * date.
 */
import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { SOUND } from '@/zvframework/sounds';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vManorHouseCoinDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_extra_house_coin;

/** House coins: the comfort level, the coins in the jar, and how fast they come. */
export class vManorHouseCoinDialog extends dialog<typeof prefab>() {
  /**
   * Limits the report about the shown advert button to one for each dialog object, however often
   * the button is refreshed.
   */
  bStatised = false;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_AD_EVENT_SUCCESSD: this.onVideoSeen });
    this.fillData();
    // Fills the count at once, without waiting for the first turn of the timer.
    this.refreshCoinAmount();
    Timer.callLoop(0.1, () => this.refreshCoinAmount(), this);
  }
  private get level() {
    return cfg.get_manor_comfort_level_db(game.mgrHouseManor.getComfortLevel())!;
  }
  fillData(): void {
    const { id, icon, manorCoinCeiling, manorCoinGenerateSpeed } = this.level;
    const prosperity = game.mgrHouseManor.getProsperity();
    this.labelMaxCoin.string = `/${manorCoinCeiling}`;
    this.labelMaxCoin2.string = String(manorCoinCeiling);
    this.labelGenerateSpeed.string = String(manorCoinGenerateSpeed);
    this.labelComfortValue.string = String(prosperity);
    if (icon) this.spriteIcon.loadSpriteFrameAndKeepSize(icon);
    const next = cfg.get_manor_comfort_level_db(id + 1);
    this.nodeNextComfort.active = next !== undefined;
    // What is missing to the start of the next range: from 85 to a range that begins at 100 it is
    // 15.
    if (next) this.labelNextComfortValue.string = String(next.prosperousRange[0] - prosperity);
    this.refreshAdBtn();
  }
  refreshCoinAmount(): void {
    const coins = game.mgrHouseManor.getStoreHouseCoin();
    this.labelGeneratedCoin.string = String(coins);
    // With a ceiling of 50, 0 coins show the first jar, 1 to 24 the second, and 25 or more the
    // third.
    const bHalf = coins >= this.level.manorCoinCeiling / 2;
    this.nodelevel1.active = coins <= 0;
    this.nodelevel2.active = coins > 0 && !bHalf;
    this.nodelevel3.active = coins > 0 && bHalf;
  }
  refreshAdBtn(): void {
    const rest = game.mgrHouseManor.getRestAdHouseCoinCount();
    const bShown = game.mgrAd.preCheckCanTriggerAdEvent(VIDEO) && rest > 0;
    this.buttonAd.node.active = bShown;
    this.nodeAdCount.active = bShown;
    if (!bShown) return;
    this.labelRestAdCount.string = String(rest);
    this.labelMaxAdCount.string = `/${game.mgrHouseManor.baseConfig.adHouseCoinCount}`;
    if (this.bStatised) return;
    this.bStatised = true;
    game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
  }

  onTouchButtonReceive(): void {
    if (this.bClosing || !game.mgrHouseManor.receiveHouseCoin()) return;
    game.mgrSound.play(SOUND.coins);
    this.keeper.say('再来一遍！从一开始！', 'happy');
    // The level and the advert button are read again here; the count itself follows on the timer's
    // next turn.
    this.fillData();
  }
  onTouchButtonAd(): void {
    if (this.bClosing) return;
    // A full jar must not cost one of the day's few videos.
    if (game.mgrHouseManor.getStoreHouseCoin() >= this.level.manorCoinCeiling) game.mgrTip.showMsgTip('罐子满了！先倒出来吧');
    else game.mgrAd.triggerAdEvent(VIDEO, {}, true);
  }
  private onVideoSeen({ adEventId }: VideoSeen): void {
    // The message names its video, and one for another video must not fill the jar.
    if (adEventId !== VIDEO) return;
    game.mgrHouseManor.addAdHouseCount();
    game.mgrHouseManor.fullHouseCoin();
    this.refreshAdBtn();
  }
}
