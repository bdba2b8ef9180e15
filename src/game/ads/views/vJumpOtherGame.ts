/*
 * Shows one random game as a button. The button stays hidden until the list comes, then takes the
 * picture of the chosen entry and leads there.
 */
import { randomOne } from '@/zvframework/tools/random';
import { view } from '@/zvframework/view/view';
import { askForGames, type JumpEntry, jumpTo } from '../jumpList';
import type prefab from './vJumpOtherGame.prefab';

/** A button that leads to another game, which the channel names. */
export class vJumpOtherGame extends view<typeof prefab>() {
  private entry: JumpEntry | null = null;

  override onResourceLoaded(): void {
    this.buttonIcon.node.active = false;
    askForGames(this, (games) => {
      // The first answer decides. A later one would otherwise swap the game under the player's
      // finger.
      if (this.entry) return;
      this.entry = randomOne(games)!;
      this.buttonIcon.node.active = true;
      this.spriteIcon.loadSpriteFrameAndKeepSize(this.entry.url);
    });
  }
  onTouchButtonIcon(): void {
    if (this.entry) jumpTo(this.entry);
  }
}
