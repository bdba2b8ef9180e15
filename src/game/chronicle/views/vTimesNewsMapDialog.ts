/*
 * Shows the town as a draggable map and describes the house that the player taps. onResourceLoaded
 * gives each button from the prefab's lists its place on the picture, or hides it, and collects
 * the usable ones in places. A tap on any button is compared with that whole collection, and the
 * house found goes to choose, which fills the text panel and moves the pointer.
 */
import { ASSET } from '@/engine/assets';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Touch } from '@/engine/touch';
import { pop } from '@/kit/bite';
import { picture } from '@/kit/build';
import { TownPicture } from '@/world/TownPicture';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vTimesNewsMapDialog.prefab';
import { buildings, people } from './vTimesNewsMapDialog.prefab';

const HERE = 'BuildingZhongLou';

/** The view from the bell tower: a map of the town with a text for each house. */
export class vTimesNewsMapDialog extends dialog<typeof prefab>() {
  private town!: TownPicture;
  /**
   * Filled while the buttons are set up. The callbacks read it later, at the tap, so the early
   * buttons know the later houses too.
   */
  private readonly places: { name: string; at: Point }[] = [];
  private readonly pictures = TownPicture.halves();

  override _getPreloadRess() {
    return this.pictures.map((path) => ({ path, assetType: ASSET.spriteFrame }));
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.town = new TownPicture(this.nodeRoot, [this.spriteBg1, this.spriteBg2], this.pictures, () => engine);
    const move = (touch: Touch) => {
      if (touch.bMove) this.town.moveTo(this.nodeRoot.x + touch.getDeltaX(), this.nodeRoot.y + touch.getDeltaY());
    };
    // Covers drags beside the houses; the buttons call the same function in their own callbacks.
    registerTouchHandler(this.nodeRoot, move);
    for (const field of [...buildings.map((one) => `Building${one}`), ...people.map((one) => `NPC${one}`)]) {
      // The field names are put together from the lists, so the type of the dialog doesn't know
      // them and the cast is needed.
      const button = Reflect.get(this, `button${field}`) as ScleableButton;
      // Keepers of a house are shown at the house, not where they stand.
      const house = field.replace(/^NPC|^BuildingBuilding/, 'Building');
      // NPCHotel becomes BuildingHotel if the picture has a position for it, and stays NPCHotel
      // otherwise. BuildingBuildingParkBig, which comes from a list entry that has the prefix
      // already, becomes BuildingParkBig.
      const name = this.town.placeOf(house) ? house : field;
      const at = this.town.placeOf(name);
      // A name without any position keeps its button but hides it, and gets no callback.
      button.node.active = at !== undefined;
      if (!at) continue;
      this.places.push({ name, at });
      button.node.setPosition(at.x, at.y + TownPicture.ABOVE);
      button.registerOnTouchCallback((touch) => {
        move(touch);
        // The end of a drag isn't a click, so it chooses nothing. The place found may be a
        // neighbour of the tapped button.
        const place = touch.isClick() && this.town.touched(this.places, touch);
        if (place) this.choose(place);
      });
    }
    this.town.lookAt(this.town.placeOf(HERE) ?? { x: 0, y: 0 });
  }
  private choose({ name, at: { x, y } }: { name: string; at: Point }): void {
    const { mgrGame, mgrTimeNews } = game;
    // The name of a person comes first, then the sign of the place; if neither is known, the title
    // stays empty.
    this.labelPlace.string = mgrGame.getNpcFeedbackConfig(name)?.npcName ?? mgrGame.placeNames.find((place) => place.name === name)?.sign ?? '';
    // Leaves out the first sentence, which serves as a title in the main dialog. A text of one
    // sentence therefore gives an empty description.
    this.labelDesc.string = mgrTimeNews.getCurNamePlaceDesc(name)?.desc.split('。').slice(1).join('。') ?? '';
    // Makes the pointer at the first tap and reuses it afterwards, so there is one pointer that
    // moves.
    this.nodeChosen.children[0] ?? this.nodeChosen.addChild(picture('2d/ui/kit/pointer'));
    this.nodeChosen.setPosition(x, y + 60);
    this.nodePlace.active = true;
    pop(this.nodePlace);
  }
  onTouchButtonMapClose(): void {
    this.closeDialog();
  }
}
