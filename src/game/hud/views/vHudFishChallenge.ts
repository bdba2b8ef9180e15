import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { formatTime } from '@/zvframework/tools/texts';
import type prefab from './vHudFishChallenge.prefab';

/** The fishing challenge: time left, score, and the player's record. */
export class vHudFishChallenge extends hudPart<typeof prefab>() {
  protected override refresh(): void {
    const rod = GameController.ins?.role?.parts.fishing;
    if (!rod) return;
    const [score, best] = [rod.getFishChallengeScore(), game.mgrFishing.getFishChallengeHighestScore()];
    this.labelFishCountDown.string = formatTime(rod.getFishChallengeRestTime(), '%M:%S');
    this.labelFishCurScore.string = String(score);
    this.labelFishHighestScore.string = String(best);
    this.nodeFishNewScore.active = score > best;
    this.labelFishNewScore.string = score > best ? String(score) : '';
  }
}
