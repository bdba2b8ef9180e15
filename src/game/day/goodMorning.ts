import { afterCall, firstWords } from '#content/goods/goodNight';
import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { pDistance } from '@/zvframework/tools/geometry';
import { calledIn } from './calledIn';

/** Hour until which people say good morning, their distance to the player in map units, and the seconds that the words stay. */
const [LATEST_HOUR, NEAR, SECONDS] = [8, 260, 4];
/** The last day with a greeting. Begins at 1, because on the day of arrival the player knows no one. */
const greeted = slot.memory(() => ({ on: 1 }));

/** Whether this person is visible, completely loaded and close enough to greet the player. */
const isBeside = (role: Readonly<Point>, one: Actor): boolean =>
  one.opacity > 0 && one.isResLoaded() && !one.resNode?.spine?.skeleton.isComing && pDistance(role, one) < NEAR;

/** Returns who greets the player in the morning: the little brother, or the keeper of the hotel or of the benches they slept on. */
function findHost(): keyof typeof firstWords | undefined {
  const { staysAt, hasBed } = game.mgrNight;
  if (game.mgrBrother.isWithHer()) return 'NPCBrother';
  if (staysAt === live_type.hotel) return 'NPCHotel';
  return staysAt || hasBed() ? undefined : 'NPCChessCommunicationPart';
}

/** Lets the person beside the player say good morning, once a day and before anybody else talks to them. Called regularly. */
export function sayGoodMorning(): void {
  const world = GameController.ins;
  const day = game.mgrGameTimer.getCurDayIndex();
  if (!world?.role || day <= 1 || day === greeted.on || game.mgrGameTimer.getHour() >= LATEST_HOUR) return;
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
