/*
 * Adds three ways onward to the common radio dialog: other news for a video, the walk to the
 * pasture, and another station. `show` hides the last two and `radioNewOver` brings them back
 * where they apply. The video only reports its success by message, upon which new news is drawn
 * and the dialog begins again.
 */
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { splashTo } from '@/kit/splash';
import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { leadTo, wayTo } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { radioDialog } from '../RadioDialog';
import type prefab from './vRadioStationDialog.prefab';

const VIDEO = AD_EVENT_DB_ID.kvideo_refresh_radio_news;
const CHRONICLE = 'vTimesNewsMainDialog';
const PASTURE = 'BuildingCrazyCattleArea';

/** The radio of ordinary weeks, with other news for a video. */
export class vRadioStationDialog extends radioDialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // The message comes for other videos, too.
        if (adEventId !== VIDEO) return;
        game.mgrRadioStation.refreshNewsNow();
        this.begin();
      },
    });
  }
  protected override show(): void {
    this.buttonChange.node.active = false;
    this.buttonGo.node.active = false;
    // The offer is counted only when the button is really shown.
    const bOffered = game.mgrAd.preCheckAdNoCd(VIDEO);
    this.buttonRefreshNows.node.active = bOffered;
    if (bOffered) game.mgrSdk.statisVideoPointEvent(VIDEO, 1);
    super.show();
  }
  protected override radioNewOver(): void {
    super.radioNewOver();
    this.buttonChange.node.active = isSonsLife();
    // Offered only while cattle are about and a way to the pasture exists.
    this.buttonGo.node.active = game.mgrRadioStation.bCattleAbroad && wayTo(PASTURE) !== undefined;
  }

  onTouchButtonGo(): void {
    // A second tap while the dialog closes must not set off again.
    if (this.bClosing) return;
    this.closeDialog();
    leadTo(PASTURE);
  }
  onTouchButtonRefreshNows(): void {
    game.mgrAd.triggerAdEvent(VIDEO, undefined, true);
  }
  onTouchButtonChange(): void {
    splashTo(this, CHRONICLE);
  }
}
