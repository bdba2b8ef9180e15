/*
 * Runs views and dialogs through their life, from opening over loading to closing, with the real
 * engine and director on a platform for Node.js. The tests share one engine, one director and one
 * registry, so what is open is cleared before each test, while registered names stay. Frames run
 * only while a test awaits `live`: what is checked before that has happened synchronously, and
 * what is checked after it includes loading and animations. Failing and slow loads are made from
 * promises that reject or that the test resolves itself.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ASSET, assets } from '@/engine/assets';
import { engine } from '@/engine/engine';
import { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { ScleableButton } from '../component/ScleableButton';
import { mgrDirector } from '../mgrDirector';
import { bind, keepTo } from './binding';
import { DialogBase } from './DialogBase';
import { CLIP_CLOSE, CLIP_OPEN } from './dialogClips';
import { isAtHand, registerLateDialog, registerPrefab, registerView, type ViewClass } from './registry';
import { requireResourceLoaded } from './requireResourceLoaded';
import { ViewBase } from './ViewBase';

/**
 * The machine is given no files, so the pictures and prefabs that the tests use are registered in
 * code.
 */
const machine = new NodePlatform({ files: {} });
usePlatform(machine);
engine.start();
mgrDirector.openRoots();
assets.register('2d/ui/_common/singleColor', ASSET.spriteFrame, () => ({ size: [4, 4] }));
// Fetched before the first test, so that the opening and closing of dialogs doesn't depend on when
// the clips arrive.
await Promise.all([CLIP_OPEN, CLIP_CLOSE].map((clip) => assets.fetch(clip, ASSET.clip)));

/**
 * Lets game time pass without real waiting: 0.5 seconds are 15 frames. The `await` in each round
 * lets promise callbacks that are already queued run before the frame, so loading goes on between
 * frames.
 */
const live = async (seconds = 0.5) => {
  for (let i = 0; i < seconds * 30; i++) {
    await Promise.resolve();
    engine.frame(1 / 30);
    // The same thirtieth of a second as in the line before, but the machine takes milliseconds and
    // the engine seconds.
    machine.pass(1000 / 30);
  }
};

/** A cell with a name and a button in the lower left corner. */
class vTestCell extends ViewBase<{ log: string[] }> {
  /**
   * These names must equal the `field` of the bindings in the prefab below. The fields have no
   * value until the prefab has loaded, which the `!` hides from the type check.
   */
  labelName!: Label;
  buttonGo!: ScleableButton;
  buttonStay!: ScleableButton;
  /**
   * The earliest place where the view can use its parts. `buttonStay` is bound as touchable, but
   * the class has no `onTouchButtonStay`, so the view wires it here.
   */
  override onResourceLoaded(): void {
    this.buttonStay.registerOnTouchCallback((touch) => this.context.log.push(`stays ${touch.name}`));
  }
  /**
   * Without this, a call before loading would fail, because `labelName` isn't there yet.
   */
  @requireResourceLoaded
  fillData(name: string): void {
    this.labelName.string = name;
  }
  /**
   * With the touch as parameter, the handler hears of the start and the end of a touch: a tap logs
   * `began`, then `tap`, because `isClick` isn't true at the start yet.
   */
  onTouchButtonGo(touch: Touch): void {
    this.context.log.push(touch.isClick() ? 'tap' : touch.name);
  }
  onTouchButtonBuy(): void {
    this.context.log.push('bought');
  }
}
registerView('vTestCell', vTestCell as never);
registerPrefab('vTestCell', async () => ({
  build: () => {
    const root = new Node();
    const name = root.addChild(new Node());
    bind(name, { field: 'labelName', part: name.addComponent(Label) });
    const button = root.addChild(new Node()).setContentSize(80, 40).setPosition(-400, -200);
    bind(button, { field: 'buttonGo', part: button.addComponent(ScleableButton), anchor: 'LLB', touchable: true });
    // From the middle of a screen of 1024 x 576, (400, 200) leads to (912, 488), the point that
    // the test taps. The class declares no field `buttonBuy`; the handler's name is enough.
    const buy = root.addChild(new Node()).setContentSize(80, 40).setPosition(400, 200);
    bind(buy, { field: 'buttonBuy', part: buy.addComponent(ScleableButton), touchable: true });
    const stay = root.addChild(new Node());
    bind(stay, { field: 'buttonStay', part: stay.addComponent(ScleableButton), touchable: true });
    // Has to stay the last child: it has no binding, so the test finds it with `children.at(-1)`.
    const clock = root.addChild(new Node()).setPosition(300, 200);
    keepTo(clock, 'LRT');
    return root;
  },
}));
class vTestDialog extends DialogBase<{ log?: string[]; next?: string }> {
  /**
   * The `beforeEach` below also closes dialogs by force, and most tests open them without a `log`,
   * hence the `?.`.
   */
  override onForcedClose(): void {
    this.context.log?.push(`pays ${this._viewName}`);
  }
}
registerView('vTestDialog', vTestDialog as never);
registerPrefab('vTestDialog', async () => ({ build: () => new Node() }));
registerView('vBrokenDialog', class extends DialogBase {} as never);
registerPrefab('vBrokenDialog', async () => ({
  build: () => {
    throw new Error('broken');
  },
}));

// Dialogs are closed first, so that they leave the list of open ones properly. Then whatever else
// a test has put under the root is removed.
beforeEach(() => {
  mgrDirector.closeAllViews();
  mgrDirector.getUIRoot().removeAllChildren();
});

it("a view gets its prefab's named parts, delays early calls, and keeps parts at the edges of the screen", async () => {
  const log: string[] = [];
  const cell = mgrDirector.createView('vTestCell', { log }) as unknown as vTestCell;
  // Both calls come before the prefab and wait. They are carried out in their order, so the second
  // name is the one that remains.
  cell.fillData('早点摊');
  cell.fillData('面馆');
  expect(cell.isResourceLoaded()).toBe(false);
  mgrDirector.getUIRoot().addChild(cell);
  await live();
  expect(cell.labelName.string).toBe('面馆');
  const at = cell.buttonGo.node.toWorld();
  engine.touches.began(1, at);
  engine.touches.ended(1, at);
  expect(log).toEqual(['began', 'tap']);
  // A handler without the touch as parameter is called once for a tap.
  const counter = { x: 912, y: 488 };
  engine.touches.began(1, counter);
  engine.touches.ended(1, counter);
  // `splice(2)` also removes the new entries, so that the log holds just the first two again.
  expect(log.splice(2)).toEqual(['bought']);
  // A button that the view wires itself can also be pressed by a method of the usual name.
  (Reflect.get(cell, 'onTouchButtonStay') as (touch: object) => void)({ name: 'ended' });
  expect(log.at(-1)).toBe('stays ended');
  // At 1224 the button moves by 100 to -500 and the clock to 400. The repeated width shows that
  // the shift doesn't add up, and the last one restores the size that later tests count on.
  for (const width of [1224, 1224, 1024]) {
    engine.resize(width, 576);
    expect(cell.buttonGo.node.x).toBe(-400 - (width - 1024) / 2);
    expect(cell.nodeResource!.children.at(-1)!.x).toBe(300 + (width - 1024) / 2);
  }
});

it('a view that is destroyed before its prefab has loaded releases it', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  registerPrefab('vLateCell', async () => ({ build: () => new Node() }));
  class vLateCell extends ViewBase {}
  registerView('vLateCell', vLateCell as never);
  const cell = mgrDirector.getUIRoot().addChild(mgrDirector.createView('vLateCell'));
  cell.destroy();
  await live();
  expect(cell.nodeResource).toBeNull();
  // Loading goes on after the view is gone, so the prefab must be in the cache, but held by
  // nobody. A missing entry would fail too, because undefined isn't 0.
  expect(assets.cached('view/node/vLateCell', ASSET.prefab)?.refs).toBe(0);
  warn.mockRestore();
});

it('open dialogs are known by name, and decide whether time passes', async () => {
  expect([DialogBase.isTimeLapse(), DialogBase.isDialogExist()]).toEqual([true, false]);
  const closed: string[] = [];
  const first = mgrDirector.openNamed('vTestDialog', { fOnDialogClose: () => closed.push('first') });
  expect(DialogBase.CUR_VIEWS.vTestDialog).toBe(first);
  expect(DialogBase.isTimeLapse()).toBe(false);
  const second = mgrDirector.openNamed('vTestDialog', { fOnDialogClose: () => closed.push('second') });
  // The first dialog still stops the time, but the newer one above it decides.
  second.bTimeLapse = true;
  expect(DialogBase.isTimeLapse()).toBe(true);
  await live();
  expect(second.bOpenCompleted).toBe(true);
  second.closeDialog();
  second.closeDialog();
  // The closing animation is still running, so the callback hasn't come yet. The second
  // `closeDialog` must not lead to a second callback, which the check after `live` shows.
  expect([second.bClosing, closed.length]).toEqual([true, 0]);
  await live();
  expect(closed).toEqual(['second']);
  // The older dialog of the same name is still open.
  expect(DialogBase.CUR_VIEWS.vTestDialog).toBe(first);
  // With `true` the dialog closes at once, so the result is checked without `live`.
  first.closeDialog(true);
  expect({ closed, openViews: Object.keys(DialogBase.CUR_VIEWS), anyOpen: DialogBase.hasDialogExists() }).toEqual({
    closed: ['second', 'first'],
    openViews: [],
    anyOpen: false,
  });
});

it.each([
  ['comes', true, false],
  ['never comes', false, false],
  ['comes, and that has an opening of its own,', true, true],
])("a dialog whose picture %s can't be touched until it opens", async (_, bComes, bOpensItself) => {
  vi.spyOn(machine, 'isBrowser', 'get').mockReturnValue(true as never);
  // Each row needs its own names, because `registerView` throws if a name comes twice.
  const [name, picture] = [`vPainted${bComes}${bOpensItself}`, `2d/slow${bComes}${bOpensItself}`];
  let arrive = () => {};
  // `arrive` does nothing until the picture is asked for, and only then gets the function that
  // delivers it. It must therefore be called after `live`.
  assets.register(picture, ASSET.spriteFrame, () => new Promise((done) => (arrive = () => done({ size: [4, 4] }))));
  const Dialog = class extends DialogBase {
    protected override readonly bOpensItself = bOpensItself;
  };
  registerView(name, Dialog as never);
  registerPrefab(name, async () => ({
    build: () => {
      const root = new Node();
      root.addComponent(Sprite).loadSpriteFrame(picture);
      // Covers the middle of the screen, (512, 288), so that `reaches` has something to hit there
      // once the dialog can be touched.
      root.addChild(new Node()).setContentSize(80, 40).blocksTouch = true;
      return root;
    },
  }));
  const dialog = mgrDirector.openNamed(name, { bImmediately: bOpensItself });
  const state = () => ({
    opacity: dialog.nodeResource!.opacity,
    canBeTouched: engine.touches.reaches(dialog.nodeResource!, { x: 512, y: 288 }),
    open: dialog.bOpenCompleted,
  });
  await live(2);
  expect(state()).toEqual({ opacity: 0, canBeTouched: false, open: false });
  if (bComes) arrive();
  // If the picture never comes, 2 + 3 = 5 seconds have passed by the check, and the dialog must
  // have opened without it.
  await live(bComes ? 0.5 : 3);
  expect(state()).toEqual({ opacity: 255, canBeTouched: true, open: true });
});

it('closes all dialogs, the newest first and new ones too, and hands over what was paid for', () => {
  const log: string[] = [];
  const open = (name: string, next?: string) =>
    mgrDirector.openNamed('vTestDialog', {
      log,
      // Runs while `closeAllViews` is still at work: closing `new` opens `follows`, which is then
      // the newest and goes before `old`.
      fOnDialogClose: () => {
        log.push(name);
        if (next) open(next);
      },
    });
  open('old');
  open('new', 'follows');
  mgrDirector.closeAllViews();
  expect(log).toEqual(['pays vTestDialog', 'new', 'pays vTestDialog', 'follows', 'pays vTestDialog', 'old']);
  expect(DialogBase.hasDialogExists()).toBe(false);
});

describe('a dialog whose class is still loading', () => {
  class vTestLate extends DialogBase {}
  let arrive: () => void;
  // Counts up for a fresh name in each test, because a class that has loaded once stays
  // registered.
  let made = 0;
  beforeEach(() => {
    const name = `vTestLate${++made}`;
    const load = new Promise<ViewClass>((done) => {
      // A class of its own for each name, because the registry finds a view's name by its class.
      // It is still an instance of `vTestLate`.
      arrive = () => done(class extends vTestLate {} as never);
    });
    registerLateDialog(name, () => load);
  });
  const open = (closed: () => void) => mgrDirector.openNamed(`vTestLate${made}`, { fOnDialogClose: closed });

  it('stops the clock at once, and lies below dialogs that were opened later', async () => {
    const closed = vi.fn();
    const opened = open(closed);
    const later = mgrDirector.openNamed('vTestDialog');
    await live();
    expect([DialogBase.isTimeLapse(), DialogBase.opened.length]).toEqual([false, 2]);
    arrive();
    await live();
    const dialog = DialogBase.CUR_VIEWS[`vTestLate${made}`]!;
    expect(dialog).toBeInstanceOf(vTestLate);
    // Though created after `later`, the dialog takes the place in which it was asked for, both in
    // the list and on the screen.
    expect({ complete: dialog.bOpenCompleted, opened: DialogBase.opened, orderedChildren: mgrDirector.getUIRoot().orderedChildren }).toEqual({
      complete: true,
      opened: [dialog, later],
      orderedChildren: [dialog, later],
    });
    // Closed by the code that opened it.
    opened.closeDialog(true);
    // `opened` was handed out before the class had loaded, yet closing it destroys the real
    // dialog.
    expect([dialog.isValid, closed.mock.calls.length]).toEqual([false, 1]);
  });

  it('still counts as opened when it has loaded, until it is closed', async () => {
    const before = mgrDirector.openNamed('vTestDialog');
    let opened!: DialogBase;
    // Follows only the dialog that the given function opens: at the end the answer is false,
    // although `before` is still open.
    const isOpen = DialogBase.openedBy(() => (opened = open(vi.fn())));
    const told = [isOpen()];
    arrive();
    await live();
    told.push(isOpen());
    opened.closeDialog(true);
    told.push(isOpen());
    expect([told, before.isValid]).toEqual([[true, true, false], true]);
  });

  it("doesn't appear if it was closed before", async () => {
    const closed = vi.fn();
    // The opener is told of the closing even though the dialog never appeared, and the class that
    // arrives later must not bring it up.
    open(closed).closeDialog();
    arrive();
    await live();
    expect([closed.mock.calls.length, DialogBase.hasDialogExists()]).toEqual([1, false]);
  });
});

registerView('vUnreachableDialog', class extends DialogBase {} as never);
registerPrefab('vUnreachableDialog', () => Promise.reject(new Error('no network')));

registerLateDialog('vUnfetchedDialog', () => Promise.reject(new Error('no network')));

// Four ways to fail: the prefab can't be built, the prefab can't be loaded, the class can't be
// loaded, and the name is registered nowhere. Each time `fOnDialogClose` must come exactly once,
// or code that waits for it would hang.
it.each(['vBrokenDialog', 'vUnreachableDialog', 'vUnfetchedDialog', 'vNobodyWroteThisDialog'])(
  '%s does not block the game for ever',
  async (name) => {
    for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
    let closed = 0;
    let finished = 0;
    mgrDirector.openNamed(name, { fOnDialogClose: () => closed++, fOnFinished: () => finished++ } as object);
    await live(12);
    if (name === 'vNobodyWroteThisDialog') {
      const middle = { x: engine.width / 2, y: engine.height / 2 };
      engine.touches.began(1, middle);
      engine.touches.ended(1, middle);
      expect(finished).toBe(1);
    }
    expect([closed, DialogBase.hasDialogExists()]).toEqual([1, false]);
    vi.restoreAllMocks();
  },
);

it('`isAtHand` is false until a dialog has loaded, and begins to load it', async () => {
  class vTestQuestion extends DialogBase {}
  registerLateDialog('vTestQuestion', async () => vTestQuestion as never);
  // The first call starts the loading but opens nothing. The class is registered as soon as it
  // arrives, which makes the later call true.
  expect([isAtHand('vTestQuestion'), DialogBase.hasDialogExists()]).toEqual([false, false]);
  await live();
  expect(isAtHand('vTestQuestion')).toBe(true);
});
