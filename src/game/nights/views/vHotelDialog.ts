/*
 * Shows the four grades of room as cards and closes once one is booked. `refresh` rebuilds the
 * purse text and the cards at the start and whenever an item amount changes, so prices and
 * refusals stay current.
 */
import { ASSET, type AssetKind } from '@/engine/assets';
import { purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { hotelLook } from '../roomLooks';
import type prefab from './vHotelDialog.prefab';
import { vHotelRoomCard } from './vHotelRoomCard';

const GRADES = [1, 2, 3, 4];
/** The landlady's words, one each day. */
const praises = [
  '住不住？不住也坐。',
  '大通铺四张床，三种呼噜，总有一种合你。',
  '标准间，牙刷是新的，镜子见过世面。',
  '大床房？翻三个身才掉得下来。',
  '大套房的地毯，鞋见了自己会脱。',
];

/** The hotel's rooms for tonight. */
export class vHotelDialog extends dialog<typeof prefab>() {
  /**
   * The cards use the day pictures of the rooms, so these are loaded before the cards are built.
   */
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return hotelLook.scenes.map((scene) => ({ path: `scene/${scene}Day`, assetType: ASSET.spriteFrame }));
  }
  override onResourceLoaded(): void {
    this.keeper.say(praises[game.mgrGameTimer.getCurDayIndex() % praises.length]!);
    this.refresh();
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: () => this.refresh() });
  }
  private refresh(): void {
    this.labelMoney.string = purseText();
    if (game.mgrHotel.getTodaySelectType() > 0 && game.mgrGameTimer.getHour() < game.mgrDay.BEDTIME)
      this.keeper.say('床给你铺好了。下午五点以后，随时来睡。', 'smile');
    // Old cards go first, otherwise each refresh would add four more.
    this.nodeRooms.removeAllChildren();
    for (const grade of GRADES) {
      const card = new vHotelRoomCard({ grade, fOnBooked: () => this.closeDialog() });
      card.name = `room${grade}`;
      // Centres the row: grades 1 to 4 lie at −291, −97, 97 and 291, which leaves 10 between cards
      // 184 wide.
      card.setPosition((grade - 2.5) * 194, 0);
      this.nodeRooms.addChild(card);
    }
  }
}
