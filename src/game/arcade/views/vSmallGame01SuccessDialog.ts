import { game } from '@/zvframework/game';
import { DoorEnd } from '../doorEnd';

export class vSmallGame01SuccessDialog extends DoorEnd {
  override onResourceLoaded(): void {
    // Nothing else tells that the prize can be taken in the next game.
    if (game.mgrSmallGame01.canObtainReward()) this.ge.say('六回，一回没倒。头套归你了：再来一车，点一下上面就拿走。', 'happy');
  }
}
