/*
 * Counts the results of a stream up from its context, while the totals beside them come from
 * `mgrOutdoorLive`. A random viewer from the config then says goodbye. The OK button closes the
 * dialog and, during a trial, leaves the trial as well.
 */
import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import { tween } from '@/engine/tween';
import { BarrageLine } from '@/kit/barrage';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { convertCoinString } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vOutdoorLiveOverDialog.prefab';

const COUNTS = 0.8;
/** Last lines, from viewers who stayed to the end. */
const LAST = ['明天还来', '路上小心', '今天的街，谢谢', '杆子擦一擦'];
const EVENING = 18;
/**
 * Joins the choice from hour 18 on; at 17 only `LAST` is used.
 */
const BY_NIGHT = ['我关灯了，晚安', '吃点热的再睡'];

export class vOutdoorLiveOverDialog extends dialog<typeof prefab, { liveIncome: number; fansAddNum: number; heatAddValue: number }>() {
  override onResourceLoaded(): void {
    const { liveIncome, fansAddNum, heatAddValue } = this.context;
    this.count(this.labelFansAdd, fansAddNum, '+');
    this.count(this.labelPopAdd, heatAddValue, '+');
    this.count(this.labelMoney, liveIncome);
    this.labelFans.string = `共${convertCoinString(game.mgrOutdoorLive.getFansNum())}`;
    this.labelPop.string = `共${convertCoinString(game.mgrOutdoorLive.getHeatValue())}`;
    const who = randomOne(Object.values(cfg.get_outdoor_live_audience_db_map()));
    // With an empty audience table the numbers still show, and only the goodbye is left out.
    if (!who) return;
    const last = game.mgrGameTimer.getHour() < EVENING ? LAST : [...LAST, ...BY_NIGHT];
    const line = this.nodeLastLine.addChild(new BarrageLine({ name: who.name, title: who.iconType, says: randomOne(last)! }));
    line.x = -line.width / 2;
  }
  private count(label: Label, to: number, sign = ''): void {
    tween(label.node)
      .over(COUNTS, (part) => {
        // Rounding keeps the label whole: half of 25 shows as 13.
        label.string = `${sign}${Math.round(part * to)}`;
      })
      .start();
  }
  onTouchButtonOk(): void {
    // A second tap during closing must not leave the trial again.
    if (this.bClosing) return;
    this.closeDialog();
    if (game.mgrZevEduRovAdido.isOnTrialOutDoorLive()) game.mgrZevEduRovAdido.leaveModeOnTrial();
  }
}
