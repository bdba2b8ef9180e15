import { cfg } from '@/cfg';
import { eye } from '@/engine/text/legible';
import { hudPart } from '@/world/HudPart';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type prefab from './vHudNews.prefab';

/** Design units from the middle of the radio button down to that of the bubble. */
const BELOW = 50;
/** Design units from the middle of the radio button to the bubble's right edge: 更多, below the radio, is larger on a small screen and stays free. */
const aside = (): number => (eye.wants > 0 ? 66 : 42);

/** Shows in the street that there is news, until the player has opened the radio or has had time to read it. */
export class vHudNews extends hudPart<typeof prefab>() {
  override get signs() {
    return this.isResourceLoaded() ? [this.nodeNews] : [];
  }
  protected override refresh(): void {
    const { mgrGuide, mgrHud, mgrPlayerState, mgrRadioStation, mgrTip } = game;
    const bBusy =
      DialogBase.hasDialogExists() || mgrPlayerState.bInEmergency || mgrGuide.isGuiding() || mgrTip.shownCard !== undefined || trips.bQuiet;
    const button = mgrHud.screen?.placeOf('buttonRadioStation');
    this.nodeNews.active = !bBusy && button !== undefined;
    if (bBusy || !button) return;
    this.labelNews.string = cfg.get_radio_station_news_db(mgrRadioStation.curNewId)?.tip ?? '';
    const { x, y } = this.nodeNews.parent!.toLocal(button);
    this.nodeNews.setPosition(x - aside() - this.nodeNews.width / 2, y - BELOW);
    mgrRadioStation.showNewsInforFor(this.every);
  }
}
