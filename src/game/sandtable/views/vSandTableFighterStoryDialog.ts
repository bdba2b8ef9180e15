/*
 * Shows a fighter's chapters as a list, with the text of the chosen one beside it. Choosing a
 * chapter, at the start or by a tap, goes through `selectStory`, which updates the text and then
 * the cells.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { showFighter } from '../showFighter';
import type prefab from './vSandTableFighterStoryDialog.prefab';
import type { vSandTableFighterStoryItem } from './vSandTableFighterStoryItem';

/** Tells the life of a fighter, chapter by chapter. */
export class vSandTableFighterStoryDialog extends dialog<typeof prefab, { fighterId: number }>() {
  curSelectStoryId = 0;

  override onResourceLoaded(): void {
    const { fighterId = 1 } = this.context;
    const { biographyIds, name, spine } = cfg.get_sand_table_emotion_fighter_db(fighterId)!;
    this.labelTitle.string = name;
    this.nodeList
      .setCells('vSandTableFighterStoryItem', (cell: vSandTableFighterStoryItem, id: number) =>
        cell.fillData(fighterId, id, id === this.curSelectStoryId, (storyId) => this.selectStory(storyId)),
      )
      .setDatas(biographyIds);
    showFighter(this.figureFighter, spine);
    // Comes after the list has its cells and data, because `selectStory` refreshes them.
    this.selectStory(biographyIds[0]!);
  }
  private selectStory(storyId: number): void {
    // Set before the refresh below, since each cell compares its id with this field.
    this.curSelectStoryId = storyId;
    const bOpen = game.mgrSandTable.isBiographyUnlock(this.context.fighterId, storyId);
    const { title, content } = cfg.get_sand_table_emotion_fighter_biography_db(storyId)!;
    this.labelName.string = title;
    this.labelContent.string = content;
    // The text of a locked chapter is filled in too, but hidden, and the lock takes its place.
    for (const node of [this.labelName.node, this.labelContent.node, this.nodetitile]) node.active = bOpen;
    this.nodeLock.active = !bOpen;
    this.nodeList.refreshActiveCells();
  }
}
