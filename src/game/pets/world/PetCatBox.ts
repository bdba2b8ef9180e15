import { NPCBase } from '@/world/actors/NPCBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { game } from '@/zvframework/game';

/** Beside the cat, not under it. */
const BESIDE = 25;
const title: TitlePlace = { interactiveDisX: 130, interactiveDisY: 90, titleOffsetX: 0, titleOffsetY: 56 };

/** What the player's own cat has brought today. It stands there until it is opened, or until the day is over. */
class PetCatBox extends NPCBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.setContentSize(50, 40);
  }
  override updateLazy(): void {
    const { mgrNewPet, mgrPerform } = game;
    const place = mgrNewPet.getCatBoxPos();
    this.opacity = place && mgrNewPet.isShowCatBox() && !mgrPerform.isPerforming() ? 255 : 0;
    if (!place || this.opacity === 0) {
      this.hideInteractiveTitle();
      return;
    }
    this.setPosition(place.x + BESIDE, place.y);
    this.showSpecialInteractiveTitle({ label: '打开', kind: 'gift', deed: 'wrapped-gift', place: title, onClick: () => this.open() });
  }
  private open(): void {
    for (const { itemId, amount } of game.mgrNewPet.getCatBoxItem() || []) game.mgrTip.addGotItemTip(itemId, amount);
    this.updateLazy();
  }
}
NPCBase.registerNpcLogicEntity('petCatBox', PetCatBox);
