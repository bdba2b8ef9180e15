import { eye } from '@/engine/text/legible';
import { isSonsLife } from '@/world/role/whoseLife';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { formatHeld } from '@/zvframework/tools/texts';
import type { vHud } from '../views/vHud';

/** Smallest filling of a bar, so that it stays visible. */
const MIN_FILLING = 0.01;
/** Widths of a bar and of the number beside it. On a small screen the number gets `ROOM` units of the bar. */
const [BAR, READING, ROOM] = [56, 46, 12] as const;
/** Share of the remaining difference that the shown money makes up in a second. */
const COUNTING = 8;

/** From this stage of the flood on no title is shown. */
const FLOODED = 3;

/** Shows mood, fullness, health, money and the player's title. */
export class HudBody {
  private shownGold = Number.NaN;

  constructor(private readonly hud: vHud) {}

  refresh(): void {
    this.refreshMentalityInfo();
    this.refreshTitle();
  }
  private refreshTitle(): void {
    const bAsked = isSonsLife() && game.mgrCataclysm.getCataclysmStage() < FLOODED;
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
      bar.progress = Math.max(MIN_FILLING, value / game.mgrPlayerState.getStateMaxNumByType(state));
      label.string = `${value}%`;
      // On a small screen the letters are larger and need more room.
      const more = eye.wants > 0 ? ROOM : 0;
      label.node.width = READING + more;
      bar.node.scaleX = (BAR - more) / BAR;
    }
  }

  /** Lets the shown money count up or down to the real sum. */
  count(dt: number): void {
    const gold = game.mgrBag.gold;
    if (gold === this.shownGold) return;
    const next = this.shownGold + (gold - this.shownGold) * Math.min(1, dt * COUNTING);
    // The first sum and the last difference are shown at once.
    this.shownGold = Math.abs(gold - next) < 0.5 || Number.isNaN(next) ? gold : next;
    this.hud.labelMoney.string = formatHeld(this.shownGold);
  }
}
