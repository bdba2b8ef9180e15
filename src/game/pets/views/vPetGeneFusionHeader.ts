import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { PetId } from '../rows';
import type prefab from './vPetGeneFusionHeader.prefab';

const STRANGER = 110;

/** A pet to choose; pets not owned yet are pale. */
export class vPetGeneFusionHeader extends view<typeof prefab, { fOnClick?: (petId: PetId) => void }>() {
  private petId: PetId | 0 = 0;

  @requireResourceLoaded
  fillData(petId: PetId, chosen: PetId | 0): void {
    this.petId = petId;
    this.spritePet.loadSpriteFrameAdaptDouble(cfg.get_pet_skin_db(cfg.get_pet_db(petId)!.skinId)!.icon);
    this.spritePet.node.opacity = game.mgrNewPet.isHavePet(petId) ? 255 : STRANGER;
    this.nodeSelect.active = petId === chosen;
  }
  onTouchButtonPet(): void {
    if (this.petId) this.context.fOnClick?.(this.petId);
  }
}
