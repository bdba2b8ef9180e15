import { CHALLENGE_DAYS } from '@/world/clock/challenge';
import { game } from '@/zvframework/game';
import type { vHud } from '../views/vHud';

/** Seven days for a place on the board: how many have gone, and the way out. */
export class HudChallenge {
  constructor(private readonly hud: vHud) {
    const giveUp = () => game.mgrGameTimer.finishChallenge(false);
    hud.buttonGiveUpChallenge.registerOnTouchCallback((touch) => {
      if (touch.isClick()) game.mgrTip.alertPrompt2('放弃挑战', '挑战中的这几天会作废，原来的生活原样等着你。', '继续挑战', '放弃', null, giveUp);
    });
  }
  refresh(): void {
    const { mgrGameTimer } = game;
    this.hud.buttonGiveUpChallenge.node.active = mgrGameTimer.isInChallenge();
    this.hud.labelChallengeDay.string = `挑战第${mgrGameTimer.getCurDayIndex()}/${CHALLENGE_DAYS}天`;
  }
}
