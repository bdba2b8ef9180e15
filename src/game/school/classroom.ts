import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { bubble, say } from '@/kit/words';
import { isAround } from '@/zvframework/absences';

/** Whether 雨烟, the player's neighbour in class, has left the town. 宋姐 then sits in that place and says the same lines. */
export const isAlone = (): boolean => !isAround('NPCGuDaVuz');
export const benchMate = (): string => (isAlone() ? 'NPCHotel' : 'NPCGuDaVuz');
const speakerOf = (name: string): string => (name === '顾雨烟' && isAlone() ? '宋姐' : name);

/** Returns a line of the class for the chat beside the board. */
export function chatLine(name: string, msg: string, bMine: boolean): Node {
  const [who, says] = [
    say(speakerOf(name), 'note', { color: bMine ? color.mood : color.sun, size: 14 }),
    say(msg, 'label', { color: bMine ? color.sun : color.white, size: 15 }),
  ];
  return bubble('toast', [who, says], { row: true, gap: 8, padding: { left: 12, right: 12, top: 4, bottom: 7 } }).build();
}
