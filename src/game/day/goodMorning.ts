import { afterCall, firstWords } from '#content/goods/goodNight';
import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { pDistance } from '@/zvframework/tools/geometry';
import { calledIn } from './calledIn';

/** Until this hour one says it, from so near, and it is read for so many seconds. */
const [LATE, NEAR, SECONDS] = [8, 260, 4];
/** Nobody knows the player on the day of his arrival. */
const greeted = slot.memory(() => ({ on: 1 }));

/** No word before the person has appeared. */
const isBeside = (role: Readonly<Point>, one: Actor): boolean =>
  one.opacity > 0 && one.isResLoaded() && !one.resNode?.spine?.skeleton.isComing && pDistance(role, one) < NEAR;

/** Who has seen him get up: his brother, or whoever keeps the hotel or the benches on which he has slept. */
function findHost(): keyof typeof firstWords | undefined {
  const { staysAt, hasBed } = game.mgrNight;
  if (game.mgrBrother.isWithHer()) return 'NPCBrother';
  if (staysAt === live_type.hotel) return 'NPCHotel';
  return staysAt || hasBed() ? undefined : 'NPCChessCommunicationPart';
}

/** Before anybody wants something of him, whoever is beside him says good morning. Asked now and then. */
export function sayGoodMorning(): void {
  const world = GameController.ins;
  const day = game.mgrGameTimer.getCurDayIndex();
  if (!world?.role || day <= 1 || day === greeted.on || game.mgrGameTimer.getHour() >= LATE) return;
  const host = findHost();
  const who = host === 'NPCBrother' ? world.brother : world.allNpcs[host ?? '']?.[0];
  if (!host || !who || !isBeside(world.role, who)) return;
  greeted.on = day;
  const words = firstWords[host];
  const call = host === 'NPCBrother' ? calledIn(day - 1) : undefined;
  who.playBubble(call ? afterCall[call.bPaid ? 'paid' : 'waits'].early : words[(day - 2) % words.length]!, 'normal', {
    seconds: SECONDS,
    bUpdate: true,
  });
}
