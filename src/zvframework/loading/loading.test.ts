/*
 * Checks the loading queue and the recording and preloading of assets, on a machine that each test
 * gets anew, with its own storage and alerts. `queueOf` builds queues whose tasks end on command,
 * so the order of starts can be watched step by step. The last test follows one list all the way:
 * a first run records it, and the next loads it in advance.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { ASSET, assets } from '@/engine/assets';
import { engine, FRAME } from '@/engine/engine';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { game } from '../game';
import { PreloadAllResource } from './PreloadAllResource';
import { TaskMgr } from './TaskMgr';

let machine: NodePlatform;
const params = { i_preload_res: 1, i_preload_sound: 0 };
// The host counts as having answered, so preloading does not wait for it.
Object.assign(game, {
  mgrCop: { isReceivedSdkCop: () => true, getNumberValue: () => params.i_preload_res, getBooleanValue: () => params.i_preload_sound === 1 },
});
beforeEach(() => {
  machine = new NodePlatform({ files: {} });
  usePlatform(machine);
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

/** Builds a queue of tasks that end when the test calls them. */
function queueOf(tasks: Record<string, 'parallel' | 'serial'>) {
  const queue = new TaskMgr();
  const open = new Map<string, () => void>();
  for (const [name, kind] of Object.entries(tasks)) queue.addCall((finish) => open.set(name, finish), name, kind === 'parallel');
  const end = (name: string) => {
    // Throws if the task has not started, so ending a task also proves that it was running.
    open.get(name)!();
    open.delete(name);
    // What follows may start at once or in the queue's next tick, so time has to move on before
    // the test looks.
    machine.pass(20);
  };
  return { queue, end, running: () => [...open.keys()] };
}

it('a serial task runs alone, and later ones wait for it', () => {
  const { queue, end, running } = queueOf({ a: 'parallel', b: 'parallel', c: 'serial', d: 'parallel' });
  const done = vi.fn();
  queue.start(done);
  expect(running()).toEqual(['a', 'b']);
  end('b');
  expect(running()).toEqual(['a']);
  end('a');
  expect(running()).toEqual(['c']);
  end('c');
  end('d');
  expect(done).toHaveBeenCalledTimes(1);
});

it('runs ten tasks at a time, counts a failed one as done, and ends at once without any', () => {
  const names = Array.from({ length: 12 }, (_, i) => `t${i}`);
  const { queue, end, running } = queueOf(Object.fromEntries(names.map((name) => [name, 'parallel' as const])));
  queue.start();
  expect(running()).toHaveLength(10);
  end('t3');
  expect(running()).toContain('t10');
  const broken = new TaskMgr();
  const done = vi.fn();
  broken.addCall(() => {
    throw new Error('broken');
  });
  // Both queues end inside `start`, the first through its error and the second for lack of tasks,
  // so no time needs to pass before the check.
  broken.start(done);
  new TaskMgr().start(done);
  expect(done).toHaveBeenCalledTimes(2);
});

it('a queue whose node is gone never calls back', () => {
  const { queue, end } = queueOf({ a: 'parallel' });
  const node = new Node();
  const done = vi.fn();
  queue.start(done, node);
  node.destroy();
  end('a');
  machine.pass(100);
  expect([done.mock.calls.length, queue.isDestroyed()]).toEqual([0, true]);
});

it('Ctrl + P starts to record for testers only, so that players can print', () => {
  PreloadAllResource.registerKey();
  const asked = (tester: boolean): string[] => {
    Object.assign(game, { mgrDebug: { hasTesterButtons: () => tester } });
    machine.alerts.length = 0;
    for (const key of ['control', 'p']) engine.emit(FRAME.keyDown, key);
    // Releasing any key lets go of control, so the second round begins without it.
    engine.emit(FRAME.keyUp, 'p');
    // A copy, because the next round empties the same array.
    return [...machine.alerts];
  };
  // The player comes first: the tester's press sets the storage key, and from then on Ctrl + P
  // saves the record for anyone.
  expect([asked(false), asked(true)]).toEqual([[], ['刷新浏览器后开始记录资源!']]);
});

it('records which assets a run loads, and loads them in advance in the next run', async () => {
  const loaded: string[] = [];
  const files = [
    ['a', ASSET.json],
    ['b', ASSET.text],
    ['song', ASSET.audio],
  ] as const;
  for (const [path, kind] of files) assets.register(path, kind, () => loaded.push(path));
  PreloadAllResource.openRecorder();
  PreloadAllResource.init();
  // The first file is loaded twice but must appear once in the list.
  for (const [path, kind] of [...files, files[0]]) assets.load(path, kind, () => {});
  PreloadAllResource.saveRecord();
  const { res_log } = JSON.parse(machine.offered['res_log.json']!);
  expect(res_log).toEqual(files.map(([url, type]) => ({ url, type })));

  // Empties the cache for the next run.
  for (const [path, kind] of files) (await assets.fetch(path, kind)).addRef().decRef();
  loaded.length = 0;
  assets.register('cfg/res_log', ASSET.json, () => ({ res_log }));
  const done = vi.fn();
  PreloadAllResource.preLoadRes(done);
  // Loads finish in promises and the queue goes on in machine time, so each try moves the time on
  // as well.
  await vi.waitFor(() => {
    machine.pass(20);
    expect(done).toHaveBeenCalledTimes(1);
  });
  // Sounds load only when they are asked for.
  expect(loaded).toEqual(['a', 'b']);
  for (const [path, kind] of files) assets.load(path, kind, () => {});
  // The setting for sounds is 0, so the song was left out although the list names it, and it alone
  // is not in the cache.
  expect(vi.mocked(console.warn).mock.calls).toEqual([['unpreload:song']]);
  PreloadAllResource.preLoadRes(done);
  expect(done).toHaveBeenCalledTimes(2);
});
