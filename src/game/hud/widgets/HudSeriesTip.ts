import { cfg } from '@/cfg';
import { isAfterSomething, noteCall } from '@/world/busy';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { isOnErrand, leadTo } from '@/zvframework/leadTo';
import type { vHud } from '../views/vHud';

/** Updates, one a second, after which the player has read the tip. */
const READ_AFTER = 4;

/**
 * Shows the tip that a person in the street calls the player to begin a story. If the player has read it and gone on, it comes again on another day.
 */
export class HudSeriesTip {
  private curShowingSeriesTaskId = 0;
  /** The day on which a call was last heard. */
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
    // Asks for all stories, because for some the question itself begins them if the player is in the right place.
    const open = Object.values(game.mgrPlot.npcTag2SeriesTaskIds)
      .flat()
      .filter((id) => game.mgrPlot.isSeriesTaskCanStart(id, true));
    const day = game.mgrGameTimer.getCurDayIndex();
    // The call stays for today, even if the player has walked on.
    const bCalls = this.heardOn === day && game.mgrPlot.isSeriesTaskCanStart(this.curShowingSeriesTaskId);
    if (open.length > 0 && this.heardOn !== day) {
      this.heardOn = day;
      this.passedBy.clear();
    }
    const next = open.findLast((id) => !this.passedBy.has(id)) ?? (bCalls ? this.curShowingSeriesTaskId : 0);
    this.curShowingSeriesTaskId = this.passedBy.has(next) ? 0 : next;
    const words = cfg.get_plot_main_task_db(this.curShowingSeriesTaskId)?.firstTaskReceiveTip ?? '';
    // Hidden while the player has no time to read it, reads something else there, or is on the way to another person.
    const bEvents = game.mgrNewYear2024.bInAreaGala || game.mgrCataclysm2.isInCountDown();
    const busy = isOnErrand() || isAfterSomething() || game.mgrTip.isTelling() || GameController.ins?.isTelling() || bEvents;
    const { node } = this.hud.nodeSeriesTaskTip;
    node.active = words !== '' && !busy && !this.hud.nodeEmergency.active;
    noteCall(node.active);
    this.hud.richTextSeriesTaskTip.string = words;
    const { id, looks } = this.read;
    if (looks >= READ_AFTER && (!node.active || id !== this.curShowingSeriesTaskId)) this.passedBy.add(id);
    this.read = node.active ? { id: this.curShowingSeriesTaskId, looks: id === this.curShowingSeriesTaskId ? looks + 1 : 1 } : { id: 0, looks: 0 };
  }
}
