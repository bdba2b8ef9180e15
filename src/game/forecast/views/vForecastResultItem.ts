/*
 * Fills a card with the poster that won a turn, taking the dates from the turn's row and the texts
 * from the poster's row.
 */
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vForecastResultItem.prefab';

export class vForecastResultItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ turn, itemId }: { turn: number; itemId: number }): void {
    const row = game.mgrForecast.getRankBatchInNextTurnDb(turn);
    const item = game.mgrForecast.getItemInfoInNextForecastDb(itemId);
    // If either row is missing, the card keeps the texts it had.
    if (!row || !item) return;
    // The parts aren't padded: [2026, 11, 1] becomes 2026.11.1.
    this.labelTurnBatch.string = `${row.startTime.join('.')} - ${row.turnEndTime.join('.')}`;
    this.labelName.string = item.name;
    this.labelDesc.string = item.describe;
  }
}
