/*
 * Checks how a guard on patrol deals with a car parked in front of the hospital: the ticket, the
 * bribe, a car that drives away, and the hint that leads him there. The car is put in place by
 * hand, and the bribe is fixed where a test depends on it, so that chance doesn't decide the
 * result.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { DrivingCar } from './world/DrivingCar';

let play: Play;
const guard = () => play.game.mgrSecurityGuard;
/** The car that stops before the hospital. */
const car = () => [...play.world.dynamicActors.values()].find(({ name }) => name === '谭司机_车') as DrivingCar;

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 48, hour: 10 });
  await play.closeAll();
});

/** Puts the car at this point of its street, and the player beside it. */
async function stands(point: string): Promise<void> {
  const { x, y } = play.game.mgrGame.getPathPointData(point)!;
  car().setPosition(x, y);
  // Called directly, so that the parking check has run for the new position before the player
  // arrives.
  car().checkIsInNoParkingArena();
  play.world.transmitToPos(x, y - 30);
  await play.live({ seconds: 2 });
  // The town may have opened a dialog.
  await play.closeAll();
}

it('a guard on patrol can write one ticket for a car in front of the hospital', async () => {
  await stands('carMain3');
  // No job has been accepted yet, so the same car must not offer the ticket.
  expect(play.texts()).not.toContain('开罚单');
  // With no bribe offered, the tap leads straight to the ticket without a prompt.
  vi.spyOn(guard(), 'offeredBribe').mockReturnValue(0);
  guard().acceptJob(1);
  await play.live({ seconds: 1 });
  await play.closeAll();
  await play.tap('开罚单');
  await play.live({ seconds: 4 });
  expect({ finished: guard().getPatrolNormalTaskFinishCount(), ticket: car().bTicket, canTicketAgain: play.texts().includes('开罚单') }).toEqual({
    finished: 1,
    ticket: true,
    canTicketAgain: false,
  });
});

// Here now is the gold gained at once, and pay what is added to the patrol's wage at the end. In
// the last row the bribe of 15 brings nothing and costs 20, which leaves 10 of the 30.
it.each([
  { answer: '照写', seen: 0, tickets: 1, now: 0, pay: 10 },
  { answer: '收下', seen: 0.9, tickets: 0, now: 15, pay: 0 },
  { answer: '收下', seen: 0, tickets: 0, now: 0, pay: -20 },
])('a driver offers a bribe, and $answer changes the pay by $pay 元', async ({ answer, seen, tickets, now, pay }) => {
  vi.spyOn(guard(), 'offeredBribe').mockReturnValue(15);
  guard().acceptJob(1);
  await stands('carMain3');
  const before = play.gold;
  await play.tap('开罚单');
  await play.appears('vPromptDialog', 5);
  // Queues the same number 99 times, so that it doesn't matter how many draws come before the one
  // that counts.
  play.machine.force(...Array<number>(99).fill(seen));
  await play.tap(`vPromptDialog/${answer}`);
  expect({ finished: guard().getPatrolNormalTaskFinishCount(), ticket: car().bTicket, goldGained: play.gold - before }).toEqual({
    finished: tickets,
    ticket: tickets === 1,
    goldGained: now,
  });
  // An hour on a bench doesn't count as patrol.
  play.game.mgrGameTimer.trySkipTime(3600);
  play.game.mgrGameTimer.updateTimer(3600, true);
  guard().tryFinishJob();
  // Kept now, because the next hour ends the patrol and the answer changes.
  const bStillWalks = guard().isWorking();
  play.game.mgrGameTimer.updateTimer(3600, true);
  guard().tryFinishJob();
  expect([bStillWalks, guard().isWorking()]).toEqual([true, false]);
  // 30 元 for the patrol itself.
  expect(play.gold - before - now).toBe(30 + pay);
  // Reward and punishment are kept apart and neither is negative: a pay of -20 gives 0 and 20, a
  // pay of 10 gives 10 and 0.
  expect([guard().getTaskReard(), guard().getBribePunish()]).toEqual([Math.max(0, pay), Math.max(0, -pay)]);
});

it('a car that drives off in time gets no ticket', async () => {
  guard().acceptJob(1);
  await stands('carMain3');
  await play.tap('开罚单');
  // Sends the car off after the tap, while the ticket is still being written.
  car().database!.setData('target', { x: 3000, y: car().y });
  await play.live({ seconds: 4 });
  expect([guard().getPatrolNormalTaskFinishCount(), car().bTicket]).toEqual([0, false]);
});

it('the guard is told of a wrongly parked car, and led there', async () => {
  guard().acceptJob(1);
  await stands('carMain3');
  // Stands 400 to the left of the car, far enough away that the guard has to be led back to it.
  play.world.transmitToPos(car().x - 400, car().y - 30);
  await play.live({ seconds: 1 });
  await play.closeAll();
  expect(play.texts()).toContain('谭司机的车停错了地方');
  await play.tap('vHudGuard/前往');
  await play.until('he stands beside it', () => play.texts().includes('开罚单'), 10);
});
