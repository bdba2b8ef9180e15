/*
 * Checks that the encyclopedia on the phone quotes the sums the game really uses. The test starts
 * a game on day 3, reads wages, prices and fees from tables, constants and managers, spells them
 * in Chinese words and looks for them in the `desc2` of the entry with the same name. A price
 * changed on one side alone makes it fail.
 */
import { expect, it } from 'vitest';
import { GUESTS } from '#content/goods/oddHours';
import { FIRST_PAY } from '@/game/bricks/brickWage';
import { newGame } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';

const DIGITS = '零一二三四五六七八九';
/** A number in Chinese: 625 is 六百二十五. */
function inWords(whole: number): string {
  // For 625 this writes 六百 and gets 二十五 from the call with 25. A round 600 stops after 百, because
  // a rest of 0 would add 零.
  if (whole >= 100) return `${DIGITS[Math.floor(whole / 100)]}百${whole % 100 ? inWords(whole % 100) : ''}`;
  if (whole < 10) return DIGITS[whole]!;
  const tens = Math.floor(whole / 10);
  // The tens digit is left out when it is 1: 12 is 十二, but 25 is 二十五.
  return `${tens > 1 ? DIGITS[tens] : ''}十${whole % 10 ? DIGITS[whole % 10] : ''}`;
}
/** A sum as people say it: 五毛, 一块二, 两块. */
function yuan(amount: number): string {
  // Rounding keeps a product just below a whole number from losing a tenth.
  const [whole, tenths] = [Math.floor(amount), Math.round(10 * amount) % 10];
  if (whole === 0) return `${DIGITS[tenths]}毛`;
  return `${whole === 2 ? '两' : inWords(whole)}块${tenths ? DIGITS[tenths] : ''}`;
}

it("the encyclopedia names today's prices and wages", async () => {
  const play = await newGame({ slot: 1, day: 3, gold: 100 });
  const { mgrHotel, mgrPlayerState, mgrRentHouse } = play.game;
  const items = play.table('item_template_db');
  const dish = (name: string) => Object.values(play.table('npc_shop_db')).find((good) => good.name === name)?.price ?? Number.NaN;
  play.body.healthy = 10;
  const upTo = (least: number, most: number) => `${inWords(least)}到${yuan(most)}`;
  const hourAs = (job: 'netManager' | 'bathReception' | 'disFlyer') => {
    const { pay, tip } = play.table('odd_job_db')[E_JOB_ID[job]]!;
    return [yuan(pay), `最多${yuan(pay + tip * GUESTS)}`];
  };
  const sums: Record<string, string[]> = {
    搬砖: [`保底${yuan(FIRST_PAY)}`],
    捡废品: [101, 102, 103, 104].map((id) => yuan(items[id]!.sellItemAmount!)),
    看网吧: hourAs('netManager'),
    看澡堂: hourAs('bathReception'),
    发传单: hourAs('disFlyer'),
    医院: [yuan(Math.max(...mgrPlayerState.getCurStyle().map(({ money }) => money)))],
    宾馆: [upTo(mgrHotel.getTodayPriceByType(1), mgrHotel.getTodayPriceByType(4))],
    出租屋: [yuan(mgrRentHouse.getRentConsume(1))],
    ...Object.fromEntries(['馒头', '肉包', '锅盔', '汤面', '盒饭'].map((name) => [name, [yuan(dish(name))]])),
  };
  // Entries without sums are passed over. The others must contain all of theirs, so one absent sum
  // is enough to list an entry.
  const wrong = Object.values(play.table('phone_qiandu_db')).filter(({ name, desc2 }) => sums[name]?.some((sum) => !desc2.includes(sum)));
  expect(wrong.map(({ name, desc2 }) => `${name}: ${desc2}; in truth ${sums[name]}`)).toEqual([]);
});
