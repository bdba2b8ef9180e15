/*
 * Shows one game and leads to it on a tap. `fillData` stores the entry that the tap handler reads.
 */
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type JumpEntry, jumpTo } from '../jumpList';
import type prefab from './vGuessYouLikeItem.prefab';

/** A game in a list of other games. */
export class vGuessYouLikeItem extends view<typeof prefab>() {
  private entry: JumpEntry | null = null;

  override onResourceLoaded(): void {
    // Registered once, it reads the entry at the moment of the tap, so a cell that is filled again
    // leads to its newest game.
    this.nodeResource!.addComponent(ScleableButton).registerOnTouchCallback(() => this.entry && jumpTo(this.entry));
  }
  @requireResourceLoaded
  fillData(entry: JumpEntry): void {
    this.entry = entry;
    this.spriteIcon.loadSpriteFrameAndKeepSize(entry.url);
    this.labelName.string = entry.appName ?? '';
  }
}
