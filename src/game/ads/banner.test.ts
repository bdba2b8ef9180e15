/*
 * Plays one game from start to end and checks when ads that the game draws itself appear, react to
 * taps and go away. The tests share `play`, the clock and the log `said`, so their order matters:
 * the second expects an empty log before its first click. `deliver` plays the host's part by
 * calling `mgrNative` directly, and the wrapped `mgrSdk` methods note what the game reports back.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const play = await newGame({ slot: 1, day: 3 });
const { mgrBannerInt, mgrCop, mgrDirector, mgrNative, mgrSdk } = play.game;

const said: string[] = [];
/**
 * Taken out before the methods are replaced, so that the wrappers below can still pass each call
 * on.
 */
const { clickNativeAdv, closeNativeAdv } = mgrSdk;
mgrSdk.clickNativeAdv = (...ad) => {
  said.push(`click ${ad[0]}`);
  clickNativeAdv(...ad);
};
mgrSdk.closeNativeAdv = (...ad) => {
  said.push(`close ${ad[0]} ${(JSON.parse(ad[1]) as { bByPlayer: boolean }).bByPlayer}`);
  closeNativeAdv(...ad);
};
const later = (seconds: number) => play.machine.setDate(play.machine.now() + seconds * 1000);
/** Delivers an ad from the host that the game draws itself. */
async function deliver(advId: string, adEventId: string, more: object = {}): Promise<void> {
  // `more` is spread last, so a test can add a field such as `url` or replace a default.
  const nativeData = { title: '来一局', targetTitle: '去玩', adSource: '隔壁镇', ...more };
  mgrNative.onNativeCallback({ cmd: '/c/openNativeAdvResult', data: { code: 1, advId, userData: JSON.stringify({ adEventId }), nativeData } });
  await play.step(0.5);
}
async function openBag(): Promise<void> {
  await play.closeAll();
  mgrDirector.openDialog('vBagDialog');
  await play.settle();
}

it('shows no banner if the host has none', async () => {
  await openBag();
  expect([play.shows('vNativeBanner'), mgrBannerInt.isNativeBannerShowing()]).toEqual([false, false]);
});

it('shows a banner on screens that have one, until the player closes it', async () => {
  mgrCop.setRemoteValue('ad_banner_ratios', '100');
  await openBag();
  expect(mgrBannerInt.isNativeBannerShowing(), 'nothing has come yet').toBe(false);
  await deliver('2', 'banner_dialog');
  expect(play.shows('vNativeBanner/来一局')).toBe(true);
  await play.tap('vNativeBanner/buttonGo');
  expect(said, 'who meant to tap what stood there before').toEqual([]);
  // The same tap counts only after this second: the first came half a second after delivery and
  // reported nothing.
  await play.step(1);
  await play.tap('vNativeBanner/buttonGo');
  expect(said).toEqual(['click 2']);
  await play.tap('vNativeBanner/buttonClose');
  expect([said.at(-1), play.shows('vNativeBanner')]).toEqual(['close 2 true', false]);
  later(59);
  await openBag();
  expect(mgrBannerInt.currShowingBannerEventId, 'he does not want it').toBe('');
  // The jumps add up: 59 seconds after the close the banner is still held back, at 59 + 61 = 120
  // it returns.
  later(61);
  await openBag();
  expect(mgrBannerInt.currShowingBannerEventId).toBe('banner_dialog');
  await play.closeAll();
  expect(mgrBannerInt.currShowingBannerEventId, 'the town has none').toBe('');
});

it('draws an ad over the screen only when its picture has loaded', async () => {
  await deliver('1', 'int_vPhoneDialog');
  expect(play.shows('vNativeDialog')).toBe(false);
  await deliver('1', 'int_vPhoneDialog', { url: 'icon/star' });
  await play.appears('vNativeDialog/去玩');
  await play.tap('vNativeDialog/buttonClose');
  await play.step(1);
  expect([play.dialogs(), said.at(-1)]).toEqual([[], 'close 1 true']);
});

it('a question beside a banner stays open while its callback returns true', async () => {
  mgrCop.setRemoteValue('b_native_banner_button_show11', '1');
  let answers = 0;
  // The first answer tests 0 < 1 and returns true, the second 1 < 1 and returns undefined, which
  // lets the dialog close.
  play.game.mgrTip.alertCloseablePrompt('提示', '再来一次？', '不了', '再来', () => answers++ < 1 || undefined);
  await play.settle();
  for (const open of [true, false]) {
    await play.tap('vPromptDialogWithNativeBannerButton/再来');
    await play.step(1);
    expect(play.shows('vPromptDialogWithNativeBannerButton')).toBe(open);
  }
});
