import { expect, it } from 'vitest';
import { startHost } from '../../testHost';
import { type ZVAdvLoadCycle, ZVAdvShowCycle } from './adCycles';
import { ZVAdvBannerManager } from './ZVAdvBannerManager';
import { ZVAdvNativeManager } from './ZVAdvNativeManager';

/** A platform that answers when the test tells it to. */
const platform = { loads: [] as ZVAdvLoadCycle[], shows: [] as { style: object; cycle: ZVAdvShowCycle }[], closed: 0 };
class TestBanner {
  init(): void {}
  load(cycle: ZVAdvLoadCycle): void {
    platform.loads.push(cycle);
  }
  show(style: object, cycle: ZVAdvShowCycle): void {
    platform.shows.push({ style, cycle });
  }
  close(): void {
    platform.closed++;
  }
  destroy(): void {}
}
function start(settings: Record<string, unknown> = {}) {
  Object.assign(platform, { loads: [], shows: [], closed: 0 });
  const host = startHost({ settings });
  const told: string[] = [];
  const create = () => {
    const showCycle = new ZVAdvShowCycle();
    showCycle.onShow = () => void told.push('shown');
    showCycle.onShowFail = ({ msg }) => void told.push(msg);
    showCycle.onRefresh = () => void told.push('refreshed');
    showCycle.onClose = () => void told.push('closed');
    return ZVAdvBannerManager.createBannerAd(TestBanner, { arg: 'unit', showCycle });
  };
  return { ...host, told, create };
}

it('shows a banner when it has loaded, once for all who share its ad unit', () => {
  const host = start({ t_sdk_adv_banner_tags_style_setting: { '*': { y: 1 } } });
  const [first, second] = [host.create(), host.create()];
  first.show({ advId: '2' });
  second.show({ advId: '2' });
  platform.loads[0]!.onLoad();
  platform.shows[0]!.cycle.onShow();
  expect([host.told, platform.shows[0]!.style]).toEqual([['正在播放中', 'shown'], { x: 0.5, y: 1, width: 1, height: 1 }]);
  first.close();
  expect(host.told.at(-1)).toBe('closed');
});

it('gives up a load after 20 seconds, and never asks a platform more often than allowed', () => {
  const host = start({ i_sdk_adv_banner_cd: 40_000 });
  const banner = host.create();
  banner.show({});
  host.machine.pass(20_000);
  expect(host.told).toEqual(['加载超时']);
  platform.loads[0]!.onLoad();
  banner.show({});
  expect([host.told.at(-1), platform.loads.length]).toEqual(['加载超时', 1]);
  host.machine.pass(20_000);
  banner.show({});
  expect(platform.loads.length).toBe(2);
});

it('a banner that comes up after it was closed is closed again', () => {
  const host = start();
  const banner = host.create();
  banner.show({});
  platform.loads[0]!.onLoad();
  banner.close();
  platform.shows[0]!.cycle.onShow();
  expect([platform.closed, host.told]).toEqual([2, ['closed']]);
});

it('replaces a banner that was clicked', () => {
  const host = start({ i_sdk_banner_autoRefresh_mode: 1 });
  host.create().show({});
  platform.loads[0]!.onLoad();
  platform.shows[0]!.cycle.onShow();
  host.machine.pass(2000);
  expect(platform.loads.length).toBe(1);
  platform.shows[0]!.cycle.onClick();
  host.machine.pass(1000);
  platform.loads[1]!.onLoad();
  platform.shows[1]!.cycle.onShow();
  expect(host.told).toEqual(['shown', 'refreshed']);
});

it("a failed native ad gets the reason, and the platform isn't asked again too early", () => {
  const host = start();
  const loads: ZVAdvLoadCycle<object>[] = [];
  class TestNative {
    init(): void {}
    load(cycle: ZVAdvLoadCycle<object>): void {
      loads.push(cycle);
    }
    reportShow(): void {}
    reportClick(): void {}
    destroy(): void {}
  }
  const told: string[] = [];
  const ad = ZVAdvNativeManager.createNativeAd(TestNative, { arg: 'unit', type: 'inter', showType: 0 });
  ad.showCycle.onShowFail = ({ msg }) => void told.push(msg);
  ad.show({});
  loads[0]!.onLoadFail({ code: '7', msg: 'empty' });
  ad.show({});
  expect([told, loads.length]).toEqual([['empty', 'empty'], 1]);
  host.machine.pass(15_000);
  ad.show({});
  expect(loads.length).toBe(2);
});

it('the SDK draws native banners only for tags with a place', () => {
  start({ t_sdk_show_native_banner_autoRefresh_tags: ['home'], t_sdk_show_native_banner_autoRefresh_tags_style_setting: { '*': { y: '1' } } });
  expect(ZVAdvNativeManager.getBannerStyle({ tag: 'home' })).toEqual({ x: 0.5, y: 1, width: 1, height: 1 });
  expect(ZVAdvNativeManager.getBannerStyle({ tag: 'shop' })).toBeNull();
  expect(ZVAdvNativeManager.getBannerStyle({ tag: 'shop', layout: {} })).toEqual({ x: 0.5, y: 0, width: 1, height: 1 });
});
