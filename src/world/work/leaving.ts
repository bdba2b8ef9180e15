import { game } from '@/zvframework/game';
import { type Toll, tellToll } from './toll';

interface Leaving {
  title?: string;
  /** What becomes of the work. */
  says: string;
  /** What has been worked, which is all that leaving costs: it is named below. */
  took?: Toll;
  stay?: string;
  leave?: string;
  onLeave: () => void;
}
/**
 * Asks whoever wants to go in the middle of his work. In every work it is the same: staying stands on the left and is the inviting answer, for a
 * thumb hits the close button sooner than one thinks.
 * @piece work
 */
export function askToLeave({ title = '提示', says, took, stay = '取消', leave = '确定', onLeave }: Leaving): void {
  const toll = took && tellToll(took);
  game.mgrTip.alertLoss(title, toll ? `${says}\n干到现在：${toll}。` : says, stay, leave, onLeave);
}
