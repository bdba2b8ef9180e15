/*
 * Fills one face of the book and hands its id to fOnClick on a touch. The list may fill the same
 * cell again, which also updates the hearts and the new mark.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCharacterBookNpcItem.prefab';

const TILT = 4;

export class vCharacterBookNpcItem extends view<typeof prefab>() {
  fOnClick: (characterId: number) => void = () => {};
  private characterId = 0;

  @requireResourceLoaded
  fillData(characterId: number): void {
    const row = cfg.get_character_book_db(characterId);
    if (!row) return;
    this.characterId = characterId;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.header);
    this.labelName.string = row.name;
    this.labelFroviteAmount.string = String(game.mgrSocialize.getFavorite(row.npcTag));
    this.nodeNew.active = game.mgrCharacterStory.showTipInNpcItem(characterId);
    // Varies the tilt by id, so it stays the same at each refresh: ids 1 and 3 lean by 4, id 2 by
    // -4.
    const tilt = characterId % 3 === 2 ? -TILT : TILT;
    this.nodeRoot.angle = tilt;
    // The mark hangs inside nodeRoot; turning it back by the same angle keeps it upright.
    this.nodeNew.angle = -tilt;
  }
  onTouchButtonFace(): void {
    this.fOnClick(this.characterId);
  }
}
