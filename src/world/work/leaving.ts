import { game } from '@/zvframework/game';

interface Leaving {
  title?: string;
  /** What becomes of the work, and what it has taken: `tellToll`. */
  says: string;
  stay?: string;
  leave?: string;
  onLeave: () => void;
}
/**
 * Asks whoever wants to go in the middle of his work. In every work it is the same: staying stands on the left and is the inviting answer, for a
 * thumb hits the close button sooner than one thinks.
 * @piece work
 */
export function askToLeave({ title = '提示', says, stay = '取消', leave = '确定', onLeave }: Leaving): void {
  game.mgrTip.alertLoss(title, says, stay, leave, onLeave);
}
