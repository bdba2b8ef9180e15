import { E_PLAYER_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { countMoney, formatMoney } from '@/zvframework/tools/texts';
import type { vHud } from '../views/vHud';

/** A bar is never quite empty. */
const LEAST = 0.01;
/** How much of the way to a new sum of money is counted in a second. */
const COUNTING = 8;

/** From this stage of the flood on nobody asks for titles. */
const FLOODED = 3;

/** Mood, fullness, health, money, and what the player is called. */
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
    }
  }

  /** Money is counted up and down before the player's eyes. */
  count(dt: number): void {
    const gold = game.mgrBag.gold;
    if (gold === this.shownGold) return;
    const next = this.shownGold + (gold - this.shownGold) * Math.min(1, dt * COUNTING);
    // The last step, and the first sight of the purse.
    this.shownGold = Math.abs(gold - next) < 0.5 || Number.isNaN(next) ? gold : next;
    this.hud.labelMoney.string = formatMoney(countMoney(this.shownGold));
  }
}
