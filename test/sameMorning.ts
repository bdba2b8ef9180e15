import { onTestFailed } from 'vitest';
import { newGame, type Play } from '@/headless';

type Options = Parameters<typeof newGame>[0] & { slot: 1 | 2 };
type Functions = Map<object, [name: string, own: PropertyDescriptor][]>;

/** Returns the functions that belong to the managers themselves. Tests often replace them. */
function functionsOf(play: Play): Functions {
  const all: Functions = new Map();
  for (const manager of Object.values(play.game)) {
    const own = Object.entries(Object.getOwnPropertyDescriptors(manager));
    all.set(
      manager,
      own.filter(([, { value, writable }]) => typeof value === 'function' && writable),
    );
  }
  return all;
}
function restore(functions: Functions): void {
  for (const [manager, own] of functions)
    for (const [name, descriptor] of own) if (Reflect.get(manager, name) !== descriptor.value) Object.defineProperty(manager, name, descriptor);
}

/**
 * Returns a function that begins the same morning before each test. The town is built only once and the saved life is loaded again, which takes a
 * tenth of the time. People in the street aren't reset, so tests of people or places have to begin a game of their own.
 */
export function mornings(options: Options): () => Promise<Play> {
  const { slot, day = 1, hour = 7, gold = 0 } = options;
  let again: (() => Play) | undefined;
  return async () => {
    // A town in which a test has failed isn't used again.
    onTestFailed(() => {
      again = undefined;
    });
    if (again) return again();
    const play = await newGame(options);
    const { mgrRecord, mgrGameRole, mgrGameTimer } = play.game;
    const life = JSON.stringify(mgrRecord.rolePart(slot));
    const functions = functionsOf(play);
    const rows = { ...mgrGameRole.allCfg };
    const now = play.machine.now();
    again = () => {
      restore(functions);
      play.closeAll();
      Object.assign(mgrGameRole.allCfg!, rows);
      play.machine.force();
      play.machine.setDate(now);
      mgrRecord.replaceRolePart(slot, JSON.parse(life));
      mgrGameRole.loadRoleManagers();
      mgrGameTimer.setDayAndTime(day, hour * 3600);
      play.gold = gold;
      play.tips.length = 0;
      return play;
    };
    return play;
  };
}
