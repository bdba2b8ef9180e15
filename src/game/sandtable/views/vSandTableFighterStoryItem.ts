/*
 * Draws a chapter's button as open, chosen or locked, and passes a tap on only if the chapter is
 * open.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vSandTableFighterStoryItem.prefab';

export class vSandTableFighterStoryItem extends view<typeof prefab>() {
  /**
   * Result of the last `fillData`, which a tap relies on without asking again.
   */
  private bOpen = false;
  private select = (): void => {};

  @requireResourceLoaded
  fillData(fighterId: number, storyId: number, bSelected: boolean, select: (storyId: number) => void): void {
    const row = cfg.get_sand_table_emotion_fighter_biography_db(storyId)!;
    this.bOpen = game.mgrSandTable.isBiographyUnlock(fighterId, storyId);
    this.select = () => select(storyId);
    this.labelLock.string = `${row.unlockLevel}级解锁`;
    this.labelOpen.string = row.title;
    this.labelSelct.string = row.title;
    // Just one of the three looks is active. Locked goes before chosen: a first chapter that is
    // selected but not unlocked shows the lock.
    this.nodeSelect.active = this.bOpen && bSelected;
    this.nodeOpen.active = this.bOpen && !bSelected;
    this.nodeLock.active = !this.bOpen;
  }
  onTouchButtonChapter(): void {
    if (this.bOpen) this.select();
    else game.mgrTip.showMsgTip('尚未解锁！');
  }
}
