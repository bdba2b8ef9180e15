// `npm run life` plays both lives with three kinds of players each, and prints how they fare: the son's life until the town has given its thanks, and
// a hundred days of the sister's, which has no flood.
// `npm run life -- debts` prints how much of each of the first three debts three kinds of savers have on the evening when it is due.
// `npm run life -- wages 10` plays each job that is open on day 10 with steady hands, and prints what an hour of it brings. `wages 10 2 搬砖` does so
// in the sister's life, for that job alone. `test/hands.ts` knows how each job is played.
// `npm run life -- closed` closes the page during each kind of activity, and prints what that has changed. `closed 1 30` plays the son's first thirty
// days, `closed 1 60 0.2-life1` goes on from a stored save.
// `npm run life -- keep 0.2` stores a save of both lives after thirty days, which every later version has to open.
import { execFile } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import { build } from 'vite';
import { sisterDebts } from '#content/tables/story/sister.story';
import { sonDebts } from '#content/tables/story/son.story';
import { ClosedDweller } from '../test/ClosedDweller';
import { Dweller, type Evening, savers, type Temper, tempers, uses } from '../test/Dweller';
import { earnInAnHour, hands, learnedBy } from '../test/hands';
import { belongings, keep, openKept, wakeUp } from '../test/keptSave';
import { levelAt, trades, usualPay } from '../test/trades';
import { root } from './prepare.mjs';

type Life = 1 | 2;
const DAYS = { 1: 140, 2: 100 } as const;
const SEEN = [1, 3, 7, 14, 21, 28, 35, 42, 49, 56, 60, 70, 80, 90, 100, 110, 120, 130, 140];
/** Days' pay that a player may carry about without a purpose. */
const IDLE_DAYS_PAY = 8;
/** A wish that costs between two and five days' pay is listed as worth saving for. */
const [CHEAP, DEAR] = [2, 5];
const STRETCH = 10;
const FIRST_DEBTS = 3;
/** 元 in hand at the start of a shift: enough for its goods. */
const PURSE = 500;
const out = `${root}/node_modules/.cache/game-life`;

/** Returns the bundled game, and a function to print, because the game's own output is switched off. */
async function openGame() {
  const headless = (await import(`${out}/game.mjs`)) as typeof import('@/headless');
  const say = console.log;
  for (const voice of ['log', 'warn', 'error', 'info'] as const) console[voice] = () => {};
  return { headless, say };
}

async function live(life: Life, name: keyof typeof tempers): Promise<void> {
  const { headless, say } = await openGame();
  const one = new Dweller(await headless.newGame({ fps: 20 }), life, tempers[name] as Temper);
  let end = '';
  try {
    await one.arrive();
    await one.liveUntil(DAYS[life] + 1);
  } catch (error) {
    end = (error as Error).message;
  }
  say(JSON.stringify({ diary: one.diary, end }));
  process.exit(0);
}

interface SavedFor {
  day: number;
  amount: number;
  gold: number;
  paid: number;
  flow: Record<string, number>;
}
/** Prints for the evenings of the first three debts what the player had, and what was due. */
async function save(life: Life, name: keyof typeof savers): Promise<void> {
  const { headless, say } = await openGame();
  const one = new Dweller(await headless.newGame({ fps: 20 }), life, savers[name] as Temper);
  await one.arrive();
  const first = (life === 1 ? sonDebts : sisterDebts).slice(0, FIRST_DEBTS);
  await one.liveUntil(first.at(-1)!.day + 1);
  let since = 0;
  const evenings: SavedFor[] = first.map(({ day, amount }) => {
    const { gold, paid } = one.diary[day - 1]!;
    const flow = one.flowBetween(since, day);
    since = day;
    return { day, amount, gold, paid, flow };
  });
  say(JSON.stringify(evenings));
  process.exit(0);
}
async function compareDebts(): Promise<void> {
  await buildGame();
  const all = ([1, 2] as const).flatMap((life) => (Object.keys(savers) as (keyof typeof savers)[]).map((name) => ({ life, name })));
  const told = await Promise.all(all.map(({ life, name }) => startAnother(['saveOne', String(life), name])));
  console.log('| Life | Saver | Evening of day | Wanted | There | Of the sum | Paid | From and for |\n|---|---|---|---|---|---|---|---|');
  for (const [i, { life, name }] of all.entries())
    for (const { day, amount, gold, paid, flow } of JSON.parse(told[i]!) as SavedFor[]) {
      const flows = Object.entries(flow).flatMap(([use, sum]) => (Math.round(sum) ? [`${use} ${Math.round(sum)}`] : []));
      console.log(`| ${life} | ${name} | ${day} | ${amount} | ${gold} | ${Math.round((100 * gold) / amount)} % | ${paid} | ${flows.join(', ')} |`);
    }
}

const SHIFTS = 4;
/** Jobs that are played at the same time. */
const AT_ONCE = 3;
async function earn(life: Life, day: number, name: string): Promise<void> {
  const { headless, say } = await openGame();
  const exp = learnedBy(day, trades.find((trade) => trade.name === name)!.fromDay);
  const hand = hands.find(({ trade }) => trade === name)!;
  const pays: number[] = [];
  for (let seed = 1; seed <= SHIFTS; seed++)
    pays.push(await earnInAnHour(await headless.newGame({ slot: life, day, hour: 7, gold: PURSE, seed }), hand, exp));
  say(JSON.stringify(pays));
  process.exit(0);
}
async function compareWages(life: Life, day: number, name: string): Promise<void> {
  await buildGame();
  const open = trades.filter((trade) => trade.fromDay <= day && trade.name.includes(name));
  const told: { name: string; pays: number[]; usual: number }[] = [];
  const waiting = [...open];
  const workOff = async () => {
    for (let trade = waiting.shift(); trade; trade = waiting.shift()) {
      const bPlayed = hands.some((hand) => hand.trade === trade!.name);
      const pays = bPlayed ? (JSON.parse(await startAnother(['earnOne', String(life), String(day), trade.name])) as number[]) : [];
      told.push({ name: trade.name, pays, usual: usualPay(trade, levelAt(learnedBy(day, trade.fromDay))) });
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, workOff));
  const mean = ({ pays, usual }: (typeof told)[number]) => (pays.length > 0 ? pays.reduce((sum, pay) => sum + pay, 0) / pays.length : usual);
  told.sort((a, b) => mean(b) - mean(a));
  console.log(`| Day ${day} of life ${life} | 元 an hour | The page says | Shift by shift |\n|---|---|---|---|`);
  for (const one of told) {
    const shifts = one.pays.map(Math.round).join(', ') || 'not played';
    console.log(`| ${one.name} | ${Math.round(mean(one))} | ${Math.round(one.usual)} | ${shifts} |`);
  }
  if (told.length > 2) console.log(`\nThe best pays ${(mean(told[0]!) / mean(told[2]!)).toFixed(1)} times as much as the third.`);
}

/** Plays a life in which the page is closed again and again. */
async function liveClosed(life: Life, days: number, save?: string): Promise<void> {
  const { headless, say } = await openGame();
  const play = save ? await wakeUp(openKept(save), headless) : await headless.newGame();
  const one = new ClosedDweller(play, life, tempers.diligent, headless);
  if (!save) await one.arrive();
  one.closer.onChange = ({ kind, day, hour, aim, greeted, gained, unlike }) => {
    if (unlike.length === 0) return;
    say(`Day ${day}, ${hour.toFixed(1)}, ${kind}${aim && ` (${aim})`}`);
    say(`  greeted by ${greeted.join(', ') || 'nobody'}; since then: ${gained.join('; ') || 'nothing'}`);
    say(`  and not as if the game had ended it: ${unlike.join('; ')}`);
  };
  one.begin();
  let end = '';
  try {
    await one.liveUntil(days + 1);
  } catch (error) {
    end = ` Ended early: ${(error as Error).message}`;
  }
  say(`\nLife ${life}: closed ${one.closer.times} times in ${one.diary.length} days.${end}\n`);
  process.exit(0);
}
async function closeLives(lives: readonly Life[], days?: string, ...save: string[]): Promise<void> {
  await buildGame();
  for (const life of lives) console.log(await startAnother(['closeOne', String(life), days ?? String(DAYS[life]), ...save]));
}

/** Stores a save after thirty days of a life, as it would be on a player's device. */
async function keepLife(version: string, life: Life): Promise<void> {
  const { headless } = await openGame();
  const play = await headless.newGame({ fps: 20 });
  const one = new Dweller(play, life, tempers.diligent);
  await one.arrive();
  await one.liveUntil(31);
  play.closeAll();
  play.game.mgrRecord.forceRecord();
  keep(`${version}-life${life}`, { life, now: play.machine.now(), texts: [...play.storage], belongings: belongings(play) });
  process.exit(0);
}
async function keepLives(version: string): Promise<void> {
  await buildGame();
  await Promise.all(([1, 2] as const).map((life) => startAnother(['keepOne', version, String(life)])));
}

/** Plays all lives, each in a process of its own, and prints them. */
async function compare(): Promise<void> {
  await buildGame();
  const all = ([1, 2] as const).flatMap((life) => (Object.keys(tempers) as (keyof typeof tempers)[]).map((name) => ({ life, name })));
  const told = await Promise.all(all.map(({ life, name }) => tell(life, name)));
  for (const [i, { life, name }] of all.entries()) print(`Life ${life}, ${name}`, told[i]!);
}
async function buildGame(): Promise<void> {
  process.env.GAME_OUT = out;
  await build({ configFile: `${root}/vite.headless.config.ts` });
}
const startAnother = (what: readonly string[]) =>
  new Promise<string>((resolve, reject) => {
    const args = ['--import', 'tsx', fileURLToPath(import.meta.url), ...what];
    execFile(process.execPath, args, { maxBuffer: 1e8, cwd: root }, (error, stdout) => (error ? reject(error) : resolve(stdout)));
  });
const tell = async (life: Life, name: string) => JSON.parse(await startAnother(['liveOne', String(life), name])) as { diary: Evening[]; end: string };

function print(title: string, { diary, end }: { diary: Evening[]; end: string }): void {
  console.log(`\n${title}\n`);
  console.log('| Evening of day | Money | Earned that day | Debts paid so far | Roof | Wish |\n|---|---|---|---|---|---|');
  for (const { day, gold, earned, roof, wish } of diary.filter((evening) => SEEN.includes(evening.day))) {
    const paid = diary.filter((evening) => evening.day < day).reduce((sum, evening) => sum + evening.paid, 0);
    console.log(`| ${day} | ${gold} | ${earned} | ${paid} | ${roof} | ${wish} |`);
  }
  printBooks(diary);
  const days = (fits: (evening: Evening) => boolean) => diary.filter(fits).map(({ day }) => day);
  console.log(`\nAsked: ${diary.flatMap(({ day, asked }) => asked.map((what) => `${day} ${what}`)).join(' · ')}`);
  console.log(
    `Without a wish: ${days(({ wish }) => !wish).join(', ') || 'never'}. On a bench: ${days(({ roof }) => roof === 'bench').join(', ') || 'never'}.`,
  );
  // On the evening of a debt the task card has no wishes.
  const idle = days(({ gold, earned, dream, paid }) => dream === 0 && paid === 0 && gold > IDLE_DAYS_PAY * earned && earned > 0);
  console.log(`More than ${IDLE_DAYS_PAY} days' pay in the purse, and nothing to save for: ${idle.join(', ') || 'never'}.`);
  const houses = diary.flatMap(({ day, rebuilt }, i) => (rebuilt > (diary[i - 1]?.rebuilt ?? 0) ? [`${rebuilt} on day ${day}`] : []));
  if (houses.length > 0) console.log(`Houses that stand again: ${houses.join(', ')}.`);
  console.log(`Treated himself to: ${diary.flatMap(({ day, bought }) => bought.map((what) => `${what} on day ${day}`)).join(', ') || 'nothing'}.`);
  const trusted = [...new Set(diary.flatMap((evening) => evening.trusted))];
  if (trusted.length > 0) console.log(`Counted without having been done by hand: ${trusted.join(', ')}`);
  const trouble = [...new Set(diary.flatMap((evening) => evening.trouble))];
  if (trouble.length > 0) console.log(`Could not: ${trouble.join(' · ')}`);
  if (end) console.log(`Ended early: ${end}`);
}

/** Prints for each ten days where money came from and went to on an average day, and which wishes cost some days' pay. */
function printBooks(diary: readonly Evening[]): void {
  console.log(`\n| Days | earned | ${uses.join(' | ')} | for ${CHEAP} to ${DEAR} days' pay |\n|${'---|'.repeat(uses.length + 3)}`);
  for (let from = 0; from < diary.length; from += STRETCH) {
    const stretch = diary.slice(from, from + STRETCH);
    const mean = (of: (evening: Evening) => number) => Math.round(stretch.reduce((sum, evening) => sum + of(evening), 0) / stretch.length);
    const earned = mean(({ flow }) => flow.work + flow.town);
    const longed = new Map(stretch.flatMap(({ longs }) => longs.map(({ title, price }) => [title, price] as const)));
    const worth = [...longed].filter(([, price]) => price >= CHEAP * earned && price <= DEAR * earned).map(([title, price]) => `${title} ${price}`);
    const flows = uses.map((use) => mean(({ flow }) => flow[use]));
    console.log(`| ${stretch[0]!.day}–${stretch.at(-1)!.day} | ${earned} | ${flows.join(' | ')} | ${worth.join(', ')} |`);
  }
}

const lifeOf = (word?: string): Life => (word === '2' ? 2 : 1);
const commands: Record<string, (...words: string[]) => Promise<void>> = {
  compare,
  debts: compareDebts,
  wages: (day = '5', life, name = '') => compareWages(lifeOf(life), Number(day), name),
  closed: (life, ...rest) => closeLives(life ? [lifeOf(life)] : [1, 2], ...rest),
  keep: (version = '') => keepLives(version),
  // Started by the commands above, each in a process of its own.
  liveOne: (life, temper) => live(lifeOf(life), temper as keyof typeof tempers),
  saveOne: (life, name) => save(lifeOf(life), name as keyof typeof savers),
  earnOne: (life, day, name = '') => earn(lifeOf(life), Number(day), name),
  closeOne: (life, days, save) => liveClosed(lifeOf(life), Number(days), save),
  keepOne: (version = '', life) => keepLife(version, lifeOf(life)),
};
const [command = 'compare', ...words] = process.argv.slice(2);
const run = commands[command];
if (!run || (command === 'keep' && words.length === 0))
  throw new Error(`npm run life -- debts, -- wages [day] [life] [work], -- closed [life] [days] [save], or -- keep <version>; not ${command}`);
await run(...words);
