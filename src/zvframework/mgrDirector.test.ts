/*
 * Runs the director on a machine with two small files and checks loading, preloading and the
 * change of scenes. The roots are opened once and shared, as is the asset cache, so each test uses
 * paths or scenes of its own. Work is started first, then `settle` lets it run its course before
 * the results are compared.
 */
import { expect, it, vi } from 'vitest';
import { cfg } from '@/cfg';
import { ASSET, assets } from '@/engine/assets';
import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { MsgHandler } from './MsgHandler';
import { mgrDirector } from './mgrDirector';
import { registerPrefab, registerView } from './view/registry';
import { SceneBase } from './view/SceneBase';
import { ViewBase } from './view/ViewBase';

const machine = new NodePlatform({ files: { 'a.json': '{"bones":[],"slots":[]}', 'b.json': '{}' } });
usePlatform(machine);
assets.manifest.files = { 'spine/a': { kind: 'skeleton', url: 'a.json' }, 'cfg/b': { kind: 'json', url: 'b.json' } };
engine.start();
mgrDirector.openRoots();
/**
 * Promises and machine time take turns, since a load may wait for either.
 */
const settle = async () => {
  for (let i = 0; i < 20; i++) {
    await Promise.resolve();
    machine.pass(50);
  }
};

it('repeats a broken transfer, and reports a missing file at once', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // After two failures the spy falls back to the real `read`, which makes three calls in all. The
  // missing file never gets as far as a read.
  const read = vi.spyOn(machine, 'read').mockRejectedValueOnce(new Error('cut off')).mockRejectedValueOnce(new Error('cut off'));
  const answers: unknown[] = [];
  mgrDirector.loadRes('cfg/b', ASSET.json, (error, asset) => answers.push(error ?? asset!.data));
  mgrDirector.loadRes('cfg/nothing', ASSET.json, (error) => answers.push(error!.message));
  await settle();
  // The missing file answers first although it was asked for second, because it is not tried
  // again.
  expect(answers).toEqual(['there is no cfg/nothing of kind 1', {}]);
  expect(read).toHaveBeenCalledTimes(3);
  warn.mockRestore();
});

it('preloads by table id, and retains assets if asked to', async () => {
  cfg.setAllDbs({ spine_db: { npc_1: { id: 'npc_1', jsonFileName: 'spine/a' } } });
  const steps: string[] = [];
  const preload = () =>
    mgrDirector.preloadRess(
      [{ path: 'npc_1', assetType: ASSET.skeleton }],
      () => steps.push('done'),
      true,
      (done, total) => steps.push(`${done}/${total}`),
    );
  preload();
  await settle();
  preload();
  // The second call finds the asset in the cache, so it is done at once, without progress and
  // without `settle`.
  expect(steps).toEqual(['1/1', 'done', 'done']);
  // Preloading the same asset twice retains it once.
  expect(assets.cached('spine/a', ASSET.skeleton)?.refs).toBe(1);
});

it('no touch gets through while the scene changes, and the caller hears when the new one is ready', async () => {
  const log: string[] = [];
  let lift = () => {};
  // A curtain that is down at once and lifts when the test says so: `loadFinish` hands the
  // finishing callback to `lift` instead of calling it.
  class vWarpSceneNode extends ViewBase {
    private finish = () => {};
    setEnterCb(call: () => void): void {
      call();
    }
    setFinishCb(call: () => void): void {
      this.finish = call;
    }
    loadFinish(): void {
      lift = this.finish;
    }
  }
  registerView('vWarpSceneNode', vWarpSceneNode as never);
  registerView('vNextScene', class extends SceneBase {} as never);
  registerPrefab('vNextScene', async () => ({ build: () => new Node() }));
  MsgHandler.registerListeners(log, {
    MSG_WARP_SCENE_START: () => log.push('start'),
    MSG_WARP_SCENE_COMPLETED: ({ viewName }) => log.push(viewName),
  });
  mgrDirector.warpSceneWithEffect('vNextScene', {}, () => log.push('callback'));
  await settle();
  const { canvas, touches } = engine;
  const middle = canvas.toWorld();
  // The new scene is an empty node, so a touch that is taken here is taken by what covers the
  // scene.
  expect(touches.reaches(mgrDirector.getRoot(), middle)).toBe(true);
  lift();
  expect(touches.reaches(mgrDirector.getRoot(), middle)).toBe(false);
  expect(log).toEqual(['start', 'callback', 'vNextScene']);

  // Another scene is entered before the curtain has lifted.
  mgrDirector.warpSceneWithEffect('vNextScene', {}, () => log.push('too late'));
  const there = mgrDirector.enterScene('vNextScene');
  await settle();
  // `lift` is not called this time, so entering the other scene must itself remove the cover and
  // drop the waiting callback.
  expect([touches.reaches(mgrDirector.getRoot(), middle), mgrDirector.getSceneRoot().children]).toEqual([false, [there]]);
  expect(log).not.toContain('too late');
});
