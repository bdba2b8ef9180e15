/*
 * Fills the cell of one trial from its row and its saved state. The cell decides nothing about
 * entering or rewards: it passes its `timeId` to the callbacks that its owner puts into the
 * context. It has to be filled again after the state changes, because it doesn't watch for that.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { feastTime } from '@/zvframework/feasts';
import { game } from '@/zvframework/game';
import { getTimeByParam } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { ZevEduRovAdidoState } from '../mgrZevEduRovAdido';
import { showThings } from '../trialThings';
import type prefab from './vZevEduRovAdido.prefab';

interface Context {
  fOnClickTake?(timeId: number): void;
  fOnClickGoto?(timeId: number): void;
}
/** Milliseconds. */
const A_DAY = 86_400_000;
const NEAR_END = 3 * A_DAY;

export class vZevEduRovAdido extends view<typeof prefab, Context>() {
  private timeId = 0;

  @requireResourceLoaded
  fillData(timeId: number): void {
    const row = cfg.get_zevedurovadido_time_db(timeId);
    // An unknown id leaves the cell as it was, including the `timeId` that its buttons report.
    if (!row) return;
    this.timeId = timeId;
    // A trial ends on a real date, and not on one of the town.
    const left = getTimeByParam(...row.endTime) - feastTime();
    if (row.icon) show(this.spriteIcon, row.icon);
    this.labelName.string = row.name;
    this.labelDesc.string = row.desc;
    // Rounds up, so 2.2 days left are shown as 3, and never shows less than 1.
    this.labelEnd.string = `还有${Math.max(1, Math.ceil(left / A_DAY))}天`;
    this.nodeNearEnd.active = left < NEAR_END;
    const { mgrZevEduRovAdido } = game;
    const state = mgrZevEduRovAdido.getTimeState(timeId);
    showThings(
      this,
      row.rewards.map(([, itemId, amount]) => [itemId, amount]),
    );
    this.nodeTaked.active = state === ZevEduRovAdidoState.taked;
    // While the player is inside this trial, the note takes the place of the buttons. Otherwise
    // the state picks exactly one: 0 to enter, 1 to fetch the reward, 2 to go again.
    const bInside = mgrZevEduRovAdido.modeOnTrialInfo.timeId === timeId;
    this.nodeTrialIng.active = bInside;
    this.buttonGoto.node.active = !bInside && state === ZevEduRovAdidoState.none;
    this.buttonTakeReward.node.active = !bInside && state === ZevEduRovAdidoState.did;
    this.buttonGotoAgain.node.active = !bInside && state === ZevEduRovAdidoState.taked;
  }

  onTouchButtonTakeReward(): void {
    this.context.fOnClickTake?.(this.timeId);
  }
  onTouchButtonGoto(): void {
    this.context.fOnClickGoto?.(this.timeId);
  }
  onTouchButtonGotoAgain(): void {
    this.onTouchButtonGoto();
  }
}
