import { cfg } from '@/cfg';
import { isAfterSomething, somebodyCalls } from '@/world/busy';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { isOnErrand, leadTo } from '@/zvframework/leadTo';
import type { vHud } from '../views/vHud';

/** Looks, one each second, after which he has read it. */
const READ = 4;

/** The tip that a story can begin. Whoever has read it and gone on to something else hears it again on another day. */
export class HudSeriesTip {
  private curShowingSeriesTaskId = 0;
  /** The day on which it was heard. */
  private heardOn = 0;
  private read = { id: 0, looks: 0 };
  private readonly passedBy = new Set<number>();

  constructor(private readonly hud: vHud) {
    hud.nodeSeriesTaskTip.registerOnTouchCallback(() => {
      const place = cfg.get_task_trigger_condition_db(this.curShowingSeriesTaskId)?.param1;
      this.read.looks = 0;
      if (place) leadTo(place);
    });
  }

  updateSeriesTaskTip(): void {
    // Ask all of them: for some stories the question itself begins them, when the player is in the right place.
    const open = Object.values(game.mgrPlot.npcTag2SeriesTaskIds)
      .flat()
      .filter((id) => game.mgrPlot.isSeriesTaskCanStart(id, true));
    const day = game.mgrGameTimer.getCurDayIndex();
    // Whoever walks on has heard it all the same, and may still turn round today.
    const bCalls = this.heardOn === day && game.mgrPlot.isSeriesTaskCanStart(this.curShowingSeriesTaskId);
    if (open.length > 0 && this.heardOn !== day) {
      this.heardOn = day;
      this.passedBy.clear();
    }
    const next = open.findLast((id) => !this.passedBy.has(id)) ?? (bCalls ? this.curShowingSeriesTaskId : 0);
    this.curShowingSeriesTaskId = this.passedBy.has(next) ? 0 : next;
    const words = cfg.get_plot_main_task_db(this.curShowingSeriesTaskId)?.firstTaskReceiveTip ?? '';
    // Hidden where the player has no time to read it, reads other words there, or is on his way to somebody else.
    const bEvents = game.mgrNewYear2024.bInAreaGala || game.mgrCataclysm2.isInCountDown();
    const busy = isOnErrand() || isAfterSomething() || game.mgrTip.isTelling() || GameController.ins?.isTelling() || bEvents;
    const { node } = this.hud.nodeSeriesTaskTip;
    node.active = words !== '' && !busy && !this.hud.nodeEmergency.active;
    somebodyCalls(node.active);
    this.hud.richTextSeriesTaskTip.string = words;
    const { id, looks } = this.read;
    if (looks >= READ && (!node.active || id !== this.curShowingSeriesTaskId)) this.passedBy.add(id);
    this.read = node.active ? { id: this.curShowingSeriesTaskId, looks: id === this.curShowingSeriesTaskId ? looks + 1 : 1 } : { id: 0, looks: 0 };
  }
}
