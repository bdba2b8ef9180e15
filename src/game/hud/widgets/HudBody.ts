import { eye } from '@/engine/text/legible';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { formatHeld } from '@/zvframework/tools/texts';
import type { vHud } from '../views/vHud';

/** Least filling of a bar. */
const LEAST = 0.01;
/** Widths of a bar and of the number beside it, and what a small screen takes from one for the other. */
const [BAR, READING, ROOM] = [56, 46, 12] as const;
/** Speed of counting: the part of the remaining difference in a second. */
const COUNTING = 8;

/** The stage of the flood from which titles are hidden. */
const FLOODED = 3;

/** Mood, fullness, health, money and the player's title. */
export class HudBody {
  private shownGold = Number.NaN;

  constructor(private readonly hud: vHud) {}

  refresh(): void {
    this.refreshMentalityInfo();
    this.refreshTitle();
  }
  private refreshTitle(): void {
    const bAsked = game.mgrGameRole.gameRoleId === 1 && game.mgrCataclysm.getCataclysmStage() < FLOODED;
    const title = bAsked ? game.mgrRank.getTitleName() : '';
    this.hud.nodeTitle.active = title !== '';
    this.hud.labelTitle.string = title;
  }
  private refreshMentalityInfo(): void {
    const { barFeel, labelFeel, barFull, labelFull, barHealthy, labelHealthy } = this.hud;
    const { feel, full, healthy } = E_PLAYER_STATE;
    const readings = [
      [feel, barFeel, labelFeel],
      [full, barFull, labelFull],
      [healthy, barHealthy, labelHealthy],
    ] as const;
    for (const [state, bar, label] of readings) {
      const value = game.mgrPlayerState.getStateNumByType(state);
      bar.progress = Math.max(LEAST, value / game.mgrPlayerState.getStateMaxNumByType(state));
      label.string = `${value}%`;
      // Where its letters are larger, the bar leaves them some of its room.
      const more = eye.wants > 0 ? ROOM : 0;
      label.node.width = READING + more;
      bar.node.scaleX = (BAR - more) / BAR;
    }
  }

  /** Counts the money up or down to its real sum. */
  count(dt: number): void {
    const gold = game.mgrBag.gold;
    if (gold === this.shownGold) return;
    const next = this.shownGold + (gold - this.shownGold) * Math.min(1, dt * COUNTING);
    // The last step, and the first sum, are shown at once.
    this.shownGold = Math.abs(gold - next) < 0.5 || Number.isNaN(next) ? gold : next;
    this.hud.labelMoney.string = formatHeld(this.shownGold);
  }
}
