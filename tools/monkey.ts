// `npm run monkey` plays on at random from many mornings of both lives, and prints what broke, with the seed that repeats it. `npm run monkey -- 60`
// does so for an hour, `npm run monkey -- 1 45 7` plays seed 7 from the morning of day 45 of the son's life once more.
// The mornings are played once, which takes some minutes. Delete node_modules/.cache/mornings to have them played anew.
import { execFile } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import { build } from 'vite';
import { Dweller, tempers } from '../test/Dweller';
import { type KeptSave, wakeUp } from '../test/keptSave';
import { Broken, Monkey } from '../test/Monkey';
import { root } from './prepare.mjs';

type Life = 1 | 2;
type Morning = Omit<KeptSave, 'belongings'>;
/** Days whose mornings are starting points. The son's life has more of them, because of the flood and what comes after it. */
const DAYS: Readonly<Record<Life, readonly number[]>> = { 1: [2, 6, 10, 17, 30, 45, 60, 90, 110, 130, 170], 2: [2, 6, 10, 17, 30, 45, 70, 100, 130] };
const ACTS = 200;
const MINUTES = 5;
const cache = `${root}/node_modules/.cache`;
const mornings = `${cache}/mornings`;
const out = `${cache}/game-monkey`;
const fileOf = (life: number, day: number): string => `${mornings}/life${life}-day${day}.json`;

/** Returns the bundled game. Errors that it logs are collected until `complaints` is called. */
async function openGame() {
  const headless = (await import(`${out}/game.mjs`)) as typeof import('@/headless');
  const say = console.log;
  const errors: string[] = [];
  for (const voice of ['log', 'warn', 'info'] as const) console[voice] = () => {};
  console.error = (...words) => void errors.push(words.map((word) => (word instanceof Error ? word.stack : String(word))).join(' '));
  return { headless, say, complaints: () => errors.splice(0) };
}

async function grow(life: Life): Promise<void> {
  const { headless } = await openGame();
  const play = await headless.newGame({ fps: 20 });
  const one = new Dweller(play, life, tempers.diligent);
  await one.arrive();
  for (const day of DAYS[life]) {
    await one.liveUntil(day);
    play.game.mgrRecord.forceRecord();
    writeFileSync(fileOf(life, day), JSON.stringify({ life, now: play.machine.now(), texts: [...play.storage] } satisfies Morning));
  }
  process.exit(0);
}

async function romp(life: Life, day: number, seed: number): Promise<void> {
  const { headless, say, complaints } = await openGame();
  const morning = JSON.parse(readFileSync(fileOf(life, day), 'utf8')) as Morning;
  const monkey = new Monkey(await wakeUp(morning, headless, seed), life, headless, complaints, seed);
  try {
    await monkey.romp(ACTS);
  } catch (error) {
    say(error instanceof Broken ? error.message : (error as Error).stack);
  }
  if (process.env.SEEN) say(monkey.done.join('\n'));
  process.exit(0);
}

const startAnother = (...what: (string | number)[]) =>
  new Promise<string>((resolve) => {
    const args = ['--import', 'tsx', fileURLToPath(import.meta.url), ...what.map(String)];
    execFile(process.execPath, args, { maxBuffer: 1e8, cwd: root }, (error, stdout, stderr) =>
      resolve(stdout || (error ? stderr || error.message : '')),
    );
  });

async function rompFor(minutes: number): Promise<void> {
  const end = Date.now() + 60_000 * minutes;
  const all = readdirSync(mornings).map((file) => /life(\d)-day(\d+)/.exec(file)!.slice(1).map(Number) as [Life, number]);
  let next = 0;
  let broken = 0;
  const hands = Array.from({ length: Math.max(1, Math.floor(availableParallelism() / 2)) }, async () => {
    while (Date.now() < end) {
      const seed = 1 + Math.floor(next / all.length);
      const [life, day] = all[next++ % all.length]!;
      const told = await startAnother('romp', life, day, seed);
      if (told) console.log(`✗ ${life} ${day} ${seed}: ${told}`);
      if (told) broken++;
    }
  });
  await Promise.all(hands);
  console.log(`${next} rounds of ${ACTS} acts from ${all.length} mornings, ${broken} of them broken`);
  process.exitCode = broken ? 1 : 0;
}

const [first = '', ...rest] = process.argv.slice(2);
const numbers = rest.map(Number);
if (first === 'grow') await grow(numbers[0] as Life);
else if (first === 'romp') await romp(numbers[0] as Life, numbers[1]!, numbers[2]!);
else {
  process.env.GAME_OUT = out;
  await build({ configFile: `${root}/vite.headless.config.ts`, logLevel: 'warn' });
  mkdirSync(mornings, { recursive: true });
  const lives = ([1, 2] as const).filter((life) => DAYS[life].some((day) => !existsSync(fileOf(life, day))));
  if (lives.length > 0) console.log('Living up to the mornings from which it begins');
  await Promise.all(lives.map((life) => startAnother('grow', life)));
  if (rest.length === 2) console.log((await startAnother('romp', first, ...rest)) || 'nothing broke');
  else await rompFor(Number(first) || MINUTES);
}
