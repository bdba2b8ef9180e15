import { game } from '@/zvframework/game';
import { type Toll, tellToll } from './toll';

interface Leaving {
  title?: string;
  /** What happens to the job if the player leaves. */
  says: string;
  /** Time and effort of the work done so far, shown below `says`. Leaving costs nothing else. */
  took?: Toll;
  stay?: string;
  leave?: string;
  onLeave: () => void;
}
/**
 * Asks before the player leaves a job early. Staying is always the highlighted answer, on the left: the close button is easily hit by mistake.
 * @piece work
 */
export function askToLeave({ title = '提示', says, took, stay = '取消', leave = '确定', onLeave }: Leaving): void {
  const toll = took && tellToll(took);
  game.mgrTip.alertLoss(title, toll ? `${says}\n干到现在：${toll}。` : says, stay, leave, onLeave);
}
