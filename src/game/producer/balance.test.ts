import { beforeAll, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const RUNS = 500;
const SHARE = 0.022;
let play: Play;
type Who = Parameters<Play['game']['mgrProducer']['practise']>[1];

beforeAll(async () => {
  play = await newGame({ slot: 1, day: 40 });
});
/** Returns 元 per game hour, and the percentage of projects that lose money. */
function wage(who: Who, level: number, typeId?: number): { wage: number; losses: number } {
  const runs = Array.from({ length: RUNS }, () => play.game.mgrProducer.practise(level, who, typeId));
  const sum = (of: (run: (typeof runs)[number]) => number) => runs.reduce((all, run) => all + of(run), 0);
  return {
    wage: sum(({ info }) => Math.max(0, (info.profit - info.input) * SHARE)) / sum(({ seconds }) => seconds / 60),
    losses: sum(({ info }) => Number(info.profit < info.input)) / (RUNS / 100),
  };
}

it('a thoughtful producer earns 100 元 an hour, a careless one half of it, and a stubborn one less', () => {
  const [thoughtful, careless, miser, spender] = (['thoughtful', 'careless', 'miser', 'spender'] as const).map((who) => wage(who, 1));
  expect(thoughtful!.wage).toBeGreaterThan(80);
  expect(thoughtful!.wage).toBeLessThan(120);
  expect(thoughtful!.losses).toBeLessThan(12);
  expect(careless!.wage / thoughtful!.wage).toBeGreaterThan(0.35);
  expect(careless!.wage / thoughtful!.wage).toBeLessThan(0.6);
  expect(careless!.losses).toBeGreaterThan(25);
  expect(miser!.wage).toBeLessThan(careless!.wage);
  expect(spender!.wage).toBeLessThan(careless!.wage);
});

it('larger budgets pay up to 400 元 an hour, and no kind of game is much better than the others', () => {
  expect(wage('thoughtful', 2).wage).toBeGreaterThan(105);
  expect(wage('thoughtful', 5).wage).toBeLessThan(400);
  const kinds = [1, 2, 3, 4, 5].map((typeId) => wage('thoughtful', 1, typeId).wage);
  expect(Math.max(...kinds) / Math.min(...kinds)).toBeLessThan(1.45);
});

it('practice projects change neither the level nor the purse', () => {
  const { mgrProducer, mgrBag } = play.game;
  const gold = mgrBag.getItemAmount(2);
  wage('thoughtful', 2);
  expect({ level: mgrProducer.getLv(), info: mgrProducer.getInfo(), gold: mgrBag.getItemAmount(2) }).toEqual({ level: 0, info: null, gold });
});
