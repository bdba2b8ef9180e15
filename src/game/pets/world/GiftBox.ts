import { depthOf } from '@/world/actors/Actor';
import type { Animal } from '@/world/actors/Animal';
import { NPCBase } from '@/world/actors/NPCBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';

/** Distance of the box from the cat. */
export const BESIDE = 25;
/** Moves the box forward in depth, so that the cat neither hides it nor takes its touches. */
const BEFORE = 30;
const title: TitlePlace = { interactiveDisX: 130, interactiveDisY: 90, titleOffsetX: 0, titleOffsetY: 56 };

/** A cat's box for the player. */
export abstract class GiftBox extends NPCBase {
  protected abstract readonly isThere: boolean;
  protected abstract open(): void;

  override loadBaseData(): void {
    super.loadBaseData();
    this.bGlobalUpdate = true;
    this.setContentSize(50, 40);
  }
  override tryUpdateZIndex(): void {
    this.zIndex = depthOf(this.y - BEFORE);
  }
  override updateLazy(): void {
    this.opacity = this.isThere && !game.mgrPerform.isPerforming() ? 255 : 0;
    const onClick = () => {
      this.open();
      this.updateLazy();
    };
    if (this.opacity > 0) this.showSpecialInteractiveTitle({ label: '打开', kind: 'gift', deed: 'wrapped-gift', place: title, onClick });
    else this.hideInteractiveTitle();
  }
}

/**
 * Puts a cat near the player, with a box in its mouth. A cat's picture loads only where it can be seen, so the cat appears first and then waits for
 * the picture.
 */
export function appearWithBox(cat: Animal): void {
  const role = GameController.ins!.role!;
  const place = { x: role.x + random(-200, -100), y: role.y - random(0, 100) };
  const free = game.mgrGame.nearestFree(place) ?? role.position;
  cat.setPosition(free.x, free.y);
  cat.carry('icon/wrapped-gift');
}
