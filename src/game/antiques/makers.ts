import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { drawByWeight, random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { changeOf, expectedValueOf, QUESTIONS, repairAddOf, repairChance } from './deals';
import type { Offer } from './mgrAntique';

/* Tools for the testers' page. Their results are written to the console. */

/** Marks that the simulated player picks at least, also if fewer are usually bad. */
const MIN_QUESTIONS = 3;

/** Offers things of any level, however little money the player has. */
export function _debugGenerateAntiqueInfo(): void {
  const levels = Object.values(cfg.get_antique_item_level_db_map());
  game.mgrAntique.showLevel(drawByWeight(levels.map(({ id, weight }) => [id, weight] as const))!);
}

/** Adds an identified antique that can be repaired. */
export function _debugAddRepairInfos(): void {
  const { mgrAntique, mgrSalvage } = game;
  const { id } = randomOne(Object.values(cfg.get_antique_item_db_map()))!;
  const { uuid } = mgrSalvage.addItem(id)!.param;
  mgrSalvage.identifyTreasureItem(id, uuid);
  mgrAntique.getAllRepairUid();
}

/** The price after all questions, for a player who asks first about marks that are usually bad. */
function priceByTheBook({ antiqueId, goodFlawIds, badFlawIds }: Offer): number {
  const all = [...goodFlawIds, ...badFlawIds];
  const [usual, others] = [false, true].map((bGood) => all.filter((id) => cfg.get_antique_flaw_db(id)!.bGood === bGood));
  const asked = [...usual!, ...randomGotArrayDatas(others!, Math.max(0, MIN_QUESTIONS - usual!.length))];
  const fee = random(...cfg.get_antique_item_db(antiqueId)!.bossPriceRange);
  return asked.slice(0, Math.min(QUESTIONS, badFlawIds.length)).reduce((price, id) => price + changeOf(fee, id, goodFlawIds.includes(id)), fee);
}
/** Simulates buying each offer whose number of bad marks is in this range. */
function analogSelectFlaw(least: number, most: number): { plays: number; income: number } {
  const offers = game.mgrAntique.getCurAntiqueInfo().filter(({ badFlawIds }) => badFlawIds.length >= least && badFlawIds.length <= most);
  return { plays: offers.length, income: offers.reduce((sum, offer) => sum - (priceByTheBook(offer) - offer.price), 0) };
}
/** Draws new offers `times` times, and logs how often each level came and what it earned. */
export function _analogData(times: number, least: number, most: number): void {
  const levels = Object.values(cfg.get_antique_item_level_db_map()).map(({ id }) => ({ id, count: 0, plays: 0, income: 0 }));
  for (let i = 0; i < times; i++) {
    _debugGenerateAntiqueInfo();
    const shown = cfg.get_antique_item_db(game.mgrAntique.getCurAntiqueInfo()[0]!.antiqueId)!.level;
    const level = levels.find(({ id }) => id === shown)!;
    const { plays, income } = analogSelectFlaw(least, most);
    level.count++;
    level.plays += plays;
    level.income += income;
  }
  console.log('查看刷新', times, '次各场次出现的次数', Object.fromEntries(levels.map(({ id, count }) => [id, count])));
  for (const { id, plays, income } of levels)
    console.log(`场次${id} 购买次数为`, plays, '最终收入为', income, '平均每次', plays > 0 ? Math.ceil(income / plays) : 0);
}

/** The chance of the first repair, for a random mark on a thing of a random price. */
function anyChance(): number {
  const { id } = randomOne(Object.values(cfg.get_antique_flaw_db_map()))!;
  const price = random(...randomOne(Object.values(cfg.get_antique_item_db_map()))!.bossPriceRange);
  return repairChance({ price, add: repairAddOf(id, price), worth: expectedValueOf(id, price), lastAdd: 0 });
}
/** Logs how many samples, from 0 to 100, fall into each ten. */
export function _debugCalcConsole(sample = anyChance, times = 10_000): void {
  const samples = Array.from({ length: times }, sample);
  for (let to = 10; to <= 100; to += 10) {
    const count = samples.filter((value) => value < to && value >= to - 10).length;
    console.log('小于', to, '百分比 个数', count, '概率', count / times);
  }
  console.log('详细数据', samples);
}
