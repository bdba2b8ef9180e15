/*
 * Lists the winners of earlier turns, or shows the empty page if there are none. It asks
 * mgrForecast for the first of each turn, and onBoard turns the answer into pairs of turn and
 * poster for the cells.
 */
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { BOARD, type BoardAnswer, FIRST } from '../mgrForecast';
import type { vForecastResultItem } from './vForecastResultItem';
import type prefab from './vNextForecastResultDialog.prefab';

export class vNextForecastResultDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.scrollViewResultShow.setCells('vForecastResultItem', (item: vForecastResultItem, winner: { turn: number; itemId: number }) =>
      item.fillData(winner),
    );
    // Registered before the request below, so that an early answer isn't lost.
    MsgHandler.registerListeners(this, { SDK_GET_RANK_USER_INFO_LIST_RESULT: (answer?: BoardAnswer) => this.onBoard(answer) });
    game.mgrForecast.requireEveryBatchFirst();
  }
  private onBoard(answer?: BoardAnswer): void {
    if (!answer) {
      console.log('DATA IS NULL');
      return;
    }
    // Answers for other boards and other requests come with the same message; the rank id and the
    // user data pick out this one.
    if (answer.rankId !== BOARD || answer.userData !== FIRST) return;
    const { mgrForecast } = game;
    // Entries run backwards from the current turn: if it is 4, entries 0 to 3 belong to turns 4,
    // 3, 2 and 1, and further ones are dropped.
    const now = mgrForecast.caclCurTurnBatch();
    // The current turn has no winner while the vote goes on.
    const winners = mgrForecast
      .entriesOf(answer)
      .map((entry, i) => ({ turn: now - i, itemId: mgrForecast.getItemId(entry) }))
      .filter(({ turn }) => turn >= 1 && !(turn === now && mgrForecast.isVoteDate()));
    this.scrollViewResultShow.setDatas(winners);
    this.nodeHave.active = winners.length > 0;
    this.emptyPage.node.active = winners.length === 0;
  }
  /** Closes this dialog, because the posters are right behind it. */
  onTouchButtonFill(): void {
    this.closeDialog();
  }
  onTouchButtonCloseRankResult(): void {
    this.closeDialog();
  }
}
