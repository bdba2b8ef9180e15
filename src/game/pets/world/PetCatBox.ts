import { NPCBase } from '@/world/actors/NPCBase';
import { game } from '@/zvframework/game';
import { BESIDE, GiftBox } from './GiftBox';

/** Today's box of the player's own cat. It stays until it is opened or the day ends. */
class PetCatBox extends GiftBox {
  protected get isThere(): boolean {
    return game.mgrNewPet.isShowCatBox();
  }
  override updateLazy(): void {
    const place = game.mgrNewPet.getCatBoxPos();
    if (place) this.setPosition(place.x + BESIDE, place.y);
    super.updateLazy();
  }
  protected open(): void {
    for (const { itemId, amount } of game.mgrNewPet.getCatBoxItem() || []) game.mgrTip.addGotItemTip(itemId, amount);
  }
}
NPCBase.registerNpcLogicEntity('petCatBox', PetCatBox);
