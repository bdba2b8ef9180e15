/*
 * Links the controls over the wood to the game. A tap on an axe goes out through the context, a
 * tap on a video button triggers an ad event, and the success message for that event hides the
 * button. The selected id is kept here, so that a change of item amounts can refill the list
 * without a new choice.
 */
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { vFellingToolItem } from './vFellingToolItem';
import type prefab from './vFellingUiNode.prefab';

/** Videos that help until the end of the shift. */
export const HELP = { speed: 'video_felling_add_speed', power: 'video_felling_powerful_axe' } as const;

/** The controls over the wood: the axes, and videos that help. */
export class vFellingUiNode extends view<typeof prefab, { fOnChoose?: (axeId: number) => void }>() {
  private curSelectToolId = 0;
  private listTool!: ReuseList<number, vFellingToolItem>;

  override onResourceLoaded(): void {
    this.listTool = this.nodeToolList.setCells('vFellingToolItem', (cell: vFellingToolItem, axeId: number) => {
      // fOnChoose is looked up at the tap, so the owner may set or replace it after the list is
      // made.
      cell.context.fOnClick = (chosen) => this.context.fOnChoose?.(chosen);
      cell.fillData(axeId, this.curSelectToolId);
    });
    this.fillAd();
    MsgHandler.registerListeners(this, {
      MSG_ITEM_AMOUNT_CHANGED: () => this.showTools(this.curSelectToolId),
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        // The message names the ad that succeeded; an id that matches neither video changes
        // nothing here.
        if (adEventId === HELP.speed) this.nodeAddSpeed.active = false;
        if (adEventId === HELP.power) this.nodePowerfulAxe.active = false;
      },
    });
  }
  @requireResourceLoaded
  showTools(selectedId: number): void {
    this.curSelectToolId = selectedId;
    this.listTool.setDatas(game.mgrFelling.getAxes());
  }
  private fillAd(): void {
    const offer = (video: string) => {
      const bOffered = game.mgrAd.preCheckAdNoCd(video);
      // Only an offer that passes the check is reported, so a button that stays hidden adds
      // nothing to the statistics.
      if (bOffered) game.mgrSdk.statisVideoPointEvent(video, 1);
      return bOffered;
    };
    this.nodeAddSpeed.active = offer(HELP.speed);
    this.nodePowerfulAxe.active = offer(HELP.power);
  }

  onTouchButtonAddSpeed(): void {
    game.mgrAd.triggerAdEvent(HELP.speed, {}, true);
  }
  onTouchButtonPowerfulAxe(): void {
    game.mgrAd.triggerAdEvent(HELP.power, {}, true);
  }
  /** Opens the shop. The shift pauses meanwhile. */
  onTouchButtonSuperMarket(): void {
    game.mgrDirector.openDialog('vSuperMarketDialog');
  }
}
