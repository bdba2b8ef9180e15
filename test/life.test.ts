import { expect, it } from 'vitest';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { newGame, type Play } from '@/headless';
import { Dweller, type Evening, tempers } from './Dweller';

/** Days that a life lasts here: the first three debts fall due in them. */
const DAYS = 21;
/**
 * On the evening on which a debt is due, the purse holds less than this many times the debt, because a diligent player spends the rest on lessons and
 * pleasures.
 */
const MAX_TIMES_DEBT = 1.85;
/** By life: its debts, and the day on which each invitation comes. */
const lives = {
  1: { debts: sonDebts, asks: { 地摊: 4, 骑手: 6, 下地: 7, 灶台: 8, 学车: 11, 河边: 12, 驿站: 13, 带队: 16 } },
  2: { debts: sisterDebts, asks: { 灶台: 4, 地摊: 6, 下地: 7, 学车: 8, 骑手: 11, 银行: 12, 海边: 14, 驿站: 16 } },
} as const;

/** Records that change while the town opens: people walk, plants grow, tutorials end. Mussels and the last visit follow the device's clock. */
const CHANGING_RECORDS = /_(mgrGame|mgrFarm|guide|mgrMussel|mgrOpening)_/;
/** Returns all records of a life, as its managers would write them now. */
function written({ game }: Play): Record<string, unknown> {
  for (const manager of Object.values(game) as { saveRecord?(): void; onStart?(): void }[]) if ('onStart' in manager) manager.saveRecord?.();
  return JSON.parse(game.mgrGameTimer.outputCurRecord()) as Record<string, unknown>;
}
async function expectToFindAll(play: Play, slot: 1 | 2): Promise<void> {
  play.closeAll();
  const { mgrAchievement, mgrPlot } = play.game;
  // Announces new achievements now, because otherwise the next start would do it.
  mgrAchievement.tryShowAchievementTip();
  // Only the last line of each person's unread chats counts as new at the next start.
  for (const npcId of mgrPlot.getHaveChatNpcIds()) mgrPlot.readChats(npcId);
  const before = written(play);
  play.game.mgrRecord.forceRecord();
  const next = await newGame({ storage: play.machine.storage, now: play.machine.now() });
  await next.tap(`vGameRoleSelectDialog/buttonContinue${slot}`);
  await next.appears('vHud', 60);
  const after = written(next);
  // Fields without a value may have got their first one.
  expect(after).toMatchObject(Object.fromEntries(Object.entries(before).filter(([key]) => !CHANGING_RECORDS.test(key))));
}

it.each([1, 2] as const)(
  'a diligent player in life %i pays each debt, always has a wish, and finds everything in the save',
  async (slot) => {
    const play = await newGame({ fps: 20 });
    const one = new Dweller(play, slot, tempers.diligent);
    await one.arrive();
    await one.liveUntil(DAYS + 1);
    const { diary } = one;
    for (const [series, day] of Object.entries(lives[slot].asks)) {
      const asked = diary.find((evening) => evening.asked.some((title) => title.startsWith(series)));
      // An invitation that finds no quiet moment comes again three days later, if no other one comes first.
      expect(Math.abs((asked?.day ?? 0) - day), `${series} on day ${asked?.day}`).toBeLessThanOrEqual(4);
    }
    const paid = diary.filter((evening) => evening.paid > 0).map(({ day, paid: amount }: Evening) => ({ day, amount }));
    const owed = lives[slot].debts.filter(({ day }) => day <= DAYS);
    expect(paid).toEqual(owed.map(({ day, amount }) => ({ day, amount })));
    for (const { day, amount } of owed) expect(diary[day - 1]!.gold / amount).toBeLessThan(MAX_TIMES_DEBT);
    expect(diary.filter(({ wish }) => !wish).map(({ day }) => day)).toEqual([]);
    expect(diary.some(({ roof }) => roof === 'bench')).toBe(false);
    expect(diary.findIndex(({ roof }) => roof === 'room')).toBeLessThan(10);
    // Shifts and an exam were only counted for this player, so their results are set here.
    play.game.mgrPlate.setCurExp(500);
    play.game.mgrContracter.finishTest(1);
    // Mushrooms first grow around the player.
    await play.live({ seconds: 2 });
    await expectToFindAll(play, slot);
  },
  400_000,
);
