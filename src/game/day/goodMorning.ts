import { firstWords } from '#content/goods/goodNight';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { pDistance } from '@/zvframework/tools/geometry';

/** Until this hour one says it, from so near, and it is read for so many seconds. */
const [LATE, NEAR, SECONDS] = [8, 260, 4];
/** Nobody knows the player on the day of his arrival. */
const greeted = slot.memory(() => ({ on: 1 }));

/** Whether her brother is with her in the evening and when she gets up. */
export const isBrotherThere = (): boolean => game.mgrGameRole.gameRoleId === 2 && !game.mgrBrother.isMissing() && !game.mgrBrother.isInClass();

/** Before anybody wants something of him, whoever is beside him says good morning. Asked now and then. */
export function sayGoodMorning(): void {
  const world = GameController.ins;
  const day = game.mgrGameTimer.getCurDayIndex();
  if (!world?.role || day <= 1 || day === greeted.on || game.mgrGameTimer.getHour() >= LATE) return;
  const { role, brother, allNpcs } = world;
  const { NPCBrother: his, ...others } = firstWords;
  const people = isBrotherThere() ? [[brother, his] as const] : Object.entries(others).map(([name, words]) => [allNpcs[name]?.[0], words] as const);
  const [who, words] = people.find(([one]) => one && one.opacity > 0 && pDistance(role, one) < NEAR) ?? [];
  if (!who || !words) return;
  greeted.on = day;
  who.playBubble(words[(day - 2) % words.length]!, 'normal', { seconds: SECONDS, bUpdate: true });
}
