import './firstFeatures';
import { expect, it, vi } from 'vitest';
import { assets } from './engine/assets';
import { engine } from './engine/engine';
import { NodePlatform } from './engine/platform/nodePlatform';
import { usePlatform } from './engine/platform/platform';
import { game } from './zvframework/game';
import { DialogBase } from './zvframework/view/DialogBase';
import { viewClass } from './zvframework/view/registry';

it('the title and its dialogs open before any other feature is loaded', async () => {
  const machine = new NodePlatform();
  usePlatform(machine);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const complaints = [vi.spyOn(console, 'warn'), vi.spyOn(console, 'error')];
  // Stops the loading of the other features.
  vi.spyOn(game.mgrGameRole, 'prepareLife').mockImplementation(() => {});
  await assets.start();
  engine.start();
  game.mgrDirector.openRoots();
  const frames = async (count: number) => {
    for (let i = 0; i < count; i++) {
      machine.pass(1000 / 60);
      engine.frame(1 / 60);
      await new Promise((next) => setImmediate(next));
    }
  };
  game.mgrDirector.enterScene('vLoadingScene');
  await frames(300);
  expect(DialogBase.opened.map((dialog) => dialog._viewName)).toEqual(['vGameRoleSelectDialog']);
  for (const name of ['vSettingDialog', 'vAgeTipDialog', 'vUpdateNoticeDialog']) {
    const dialog = game.mgrDirector.openNamed(name);
    await frames(60);
    dialog.closeDialog();
    await frames(60);
  }
  expect(viewClass('vPhoneDialog')).toBeUndefined();
  for (const complained of complaints) expect(complained.mock.calls).toEqual([]);
});
