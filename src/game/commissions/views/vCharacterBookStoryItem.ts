/*
 * Fills one line from a story id and the id of the open story, and lets a touch through to
 * fOnClick only if the story is open to the player.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCharacterBookStoryItem.prefab';

/** A line in the list of a person's stories. */
export class vCharacterBookStoryItem extends view<typeof prefab>() {
  fOnClick: (storyId: number) => void = () => {};
  private storyId = 0;

  @requireResourceLoaded
  fillData(storyId: number, openStoryId: number): void {
    this.storyId = storyId;
    const row = cfg.get_character_story_db(storyId);
    const open = game.mgrCharacterStory.isOpen(storyId);
    this.labelTitle.string = row?.title ?? '';
    // A story without a row shows neither of these two cards, and its line ignores touches.
    this.nodeUnlock.active = row !== undefined && open;
    this.nodeLock.active = row !== undefined && !open;
    this.nodeRedPoint.active = !game.mgrCharacterStory.isCharacterStoryClick(storyId);
    // Comes on top of the card chosen above and does not replace it.
    this.nodeChoose.active = storyId === openStoryId;
  }
  onTouchNodeTouch(): void {
    const row = cfg.get_character_story_db(this.storyId);
    if (!row) return;
    // A locked story explains which tasks open it instead of calling fOnClick.
    if (game.mgrCharacterStory.isOpen(this.storyId)) this.fOnClick(this.storyId);
    else game.mgrTip.showMsgTip(`完成系列任务 ${row.unlockDesc} 即可开始当前传记`);
  }
}
