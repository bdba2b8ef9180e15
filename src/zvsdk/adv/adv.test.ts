/*
 * Plays ad requests through the whole SDK on a simulated host, with `TestAd` in place of a
 * platform's ads. `start` resets the shared records, sets up two slots with the same templates and
 * returns helpers that send the game's commands and collect the answers. What an ad does on
 * `showAdv` is chosen per argument in `behaviour`, and time passes only through
 * `host.machine.pass`, so pauses and timeouts can be checked exactly. The last test reads
 * conditions directly, without a host.
 */
import { expect, it, vi } from 'vitest';
import { ZVChannelModuleWebmobileBase } from '../modules/ZVChannelModuleWebmobileBase';
import type { ZVModuleBase } from '../modules/ZVModuleBase';
import { startHost } from '../testHost';
import { CMD } from '../ZVConsts';
import { ADV_PRELOAD_STATE, type AdvData, type AdvSetting, type AdvTemplate, type AdvType } from './advConsts';
import { ZVAdvExpManager } from './ZVAdvExpManager';
import { ZVAdvObjectBase } from './ZVAdvObjectBase';

/**
 * 'skips' hands over to the next template, 'fails' and 'breaks' end the request, 'silent' does
 * nothing, and 'plays' reports only the beginning of a video, so the test sends the later events
 * itself.
 */
type Behaviour = 'shows' | 'skips' | 'fails' | 'silent' | 'plays' | 'breaks';
/** What each ad unit does when it is asked to show. */
const behaviour: Record<string, Behaviour> = {};
/**
 * Arguments in the order of the `showAdv` calls. Templates that the slot refuses beforehand don't
 * appear.
 */
const asked: string[] = [];

class TestAd extends ZVAdvObjectBase {
  readonly className = 'TestAd';
  loadAdv(): void {
    // Ready at once, so the draw in the slot finds loaded ads without any waiting.
    this.preLoadState = ADV_PRELOAD_STATE.READY;
    this.manager.onAdvObjectLifeCycleRequestSuccess(this.advKey);
  }
  showAdv(data: AdvData): void {
    asked.push(this.arg);
    const error = { code: 'E1', msg: `${this.arg} can't` };
    const act = behaviour[this.arg] ?? 'shows';
    if (act === 'skips') this.advSkip(data, error);
    if (act === 'fails') this.manager.onAdvObjectLifeCycleFail(this.advKey, error, data);
    if (act === 'breaks') throw new Error('expected by the test');
    if (act === 'plays') this.manager.reportVideoPlayStart(this.advKey, data);
    if (act !== 'shows') return;
    // Set before the show event, because the slot refuses to close an ad whose `isOpened` is
    // false.
    this.isOpened = true;
    this.showData = data;
    this.manager.onAdvObjectLifeCycleShow(this.advKey, 'shown', data);
  }
  closeAdv(data: AdvData): void {
    this.isOpened = false;
    // The close event frees the slot before the game gets its answer.
    this.manager.onAdvObjectLifeCycleClose(this.advKey, data);
    this.manager.responseCloseAdvResult(data, 1, 'closed');
  }
  getMainClassName(): string {
    return '';
  }
  receiveInitState(): void {}
}
class TestChannel extends ZVChannelModuleWebmobileBase {
  override readonly className = 'TestChannel';
  override getSubAdModuleClassName(): string[] {
    return ['TestAd'];
  }
  override createSubAdObj(_name: string, arg: string, type: AdvType, advKey: string): ZVAdvObjectBase {
    return new TestAd(arg, type, advKey);
  }
}

/**
 * The template's id doubles as its only argument, so `asked` reads as a list of templates, and the
 * ad of template 'a' has the key 'TestAd_a'.
 */
const template = (templateId: string, more: Partial<AdvTemplate> = {}): AdvTemplate => ({
  templateId,
  type: 'video',
  moduleName: 'TestAd',
  args: [templateId],
  argWeights: [1],
  ...more,
});
function start(templates: AdvTemplate[], settings: Record<string, unknown> = {}, before: Parameters<typeof startHost>[0] = {}) {
  // Emptied in place, since `TestAd` keeps writing to this same array.
  asked.length = 0;
  for (const key of Object.keys(behaviour)) delete behaviour[key];
  const tids = templates.map(({ templateId }) => templateId);
  // The first template always wins the draw, then the next one.
  const slot = { type: 'video' as const, schemes: [{ weight: 100, tids, tidWeights: tids.map(() => 100) }] };
  const setting: AdvSetting = {
    slots: [
      { advId: '4', ...slot },
      { advId: '5', ...slot },
    ],
    templates,
  };
  // `before` is spread last, so a test can set the clock or hand over the storage of an earlier
  // host.
  const host = startHost({ settings: { t_sdk_adv_setting: setting, ...settings }, modules: (): ZVModuleBase[] => [new TestChannel()], ...before });
  host.begin();
  // Returns only answers that arrive during the command itself; later ones are read from
  // `host.answers`, which the next `open` empties.
  const open = (advId = '4') => {
    host.answers.length = 0;
    host.send(CMD.CMD_OPEN_ADV, { advId, userData: 'u' });
    return host.answers.map(({ data }) => data);
  };
  const close = (advId = '4') => host.send(CMD.CMD_CLOSE_ADV, { advId });
  return { ...host, open, close };
}

it('shows an ad, keeps its slot busy until it is closed, and pauses between two of a type', () => {
  const host = start([template('a')], { i_sdk_adv_type_video_cd: 30_000 });
  expect(host.open()).toEqual([{ code: 1, msg: 'shown', advId: '4', userData: 'u', tag: '', type: 'video', rewardType: '' }]);
  expect(host.open()[0].msg).toBe('广告位4已有广告请求中或正在展示');
  host.close();
  expect(host.answers.at(-1)!.data).toMatchObject({ code: 1, msg: 'closed' });
  host.machine.pass(30_000);
  // Exactly 30 s after the ad the pause still holds, because the slot compares with `<=`; half a
  // second more ends it.
  expect(host.open()[0].code).toBe(0);
  host.machine.pass(500);
  expect(host.open()[0].code).toBe(1);
});

it('counts shown ads against the daily limit, after restarts too and until midnight', () => {
  const limit = { i_sdk_adv_type_video_daily_limit: 2 };
  // 23:00 local time, one hour before the daily count starts anew.
  const now = new Date(2024, 4, 6, 23).getTime();
  const host = start([template('a')], limit, { now });
  // The counts before the three requests are 0, 1 and 2, and the third one reaches the limit of 2.
  for (const code of [1, 1, 0]) {
    expect(host.open()[0].code).toBe(code);
    host.close();
  }
  // The second host shares only the clock's start and the storage with the first, so the count can
  // come only from what was stored.
  const next = start([template('a')], limit, { now, storage: host.machine.storage });
  expect(next.open()[0].code).toBe(0);
  next.machine.pass(3_600_000);
  expect(next.open()[0].code).toBe(1);
});

it('tries the next template when one skips, and names the reason when none is left', () => {
  // The ad that throws further down makes `showNextAdv` log an error, which would clutter the
  // output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const host = start([template('a'), template('b'), template('c')]);
  behaviour.a = behaviour.b = 'skips';
  expect([host.open()[0].code, asked]).toEqual([1, ['a', 'b', 'c']]);
  host.close();
  behaviour.c = 'skips';
  expect(host.open()).toMatchObject([{ code: 0, msg: "c can't" }]);
  // A failure, unlike a skip, ends the request: b and c aren't asked, and the message is that of
  // a.
  behaviour.a = 'fails';
  expect(host.open()).toMatchObject([{ code: 0, msg: "a can't" }]);
  behaviour.a = 'breaks';
  expect(host.open()).toMatchObject([{ code: 0 }]);
  expect(host.open('5')).toHaveLength(1);
});

it("ends a request that a platform never answers, and a late answer doesn't touch the next request", () => {
  // The condition holds only until a has been requested once, so the second request goes to b and
  // the two can be told apart.
  const host = start([template('a', { exp: 'template_a_rc < 1' }), template('b')]);
  const { advManager } = host.sdk;
  behaviour.a = behaviour.b = 'silent';
  expect(host.open()).toEqual([]);
  host.machine.pass(30_000);
  expect(host.answers.map(({ data }) => [data.code, data.msg])).toEqual([[0, '广告请求超时']]);
  host.open();
  // These events name 'TestAd_a' while the open request waits for 'TestAd_b', so they must neither
  // answer nor end it.
  advManager.onAdvObjectLifeCycleFail('TestAd_a', { code: '', msg: 'late' }, { advId: '4' });
  advManager.onAdvObjectLifeCycleClose('TestAd_a', { advId: '4' });
  advManager.onAdvObjectLifeCycleShow('TestAd_b', 'seen', { advId: '4' });
  expect([asked, host.answers.map(({ data }) => data.msg)]).toEqual([['a', 'b'], ['seen']]);
});

it('lets a long video play to its end, and also answers when it is closed early', () => {
  const host = start([template('a')]);
  const { advManager } = host.sdk;
  behaviour.a = 'plays';
  host.open();
  // Twice as long as the wait that ended the silent ad in the previous test; a video that has
  // begun must not time out.
  host.machine.pass(60_000);
  advManager.onAdvObjectLifeCycleShow('TestAd_a', 'seen', { advId: '4' });
  advManager.onAdvObjectLifeCycleClose('TestAd_a', { advId: '4' });
  // The close after a full view only frees the slot and adds no second answer.
  expect(host.answers.map(({ data }) => data.code)).toEqual([1]);
  host.open();
  // Closed without a show event before it, so the close itself produces the answer 0.
  advManager.onAdvObjectLifeCycleClose('TestAd_a', { advId: '4' });
  expect(host.answers.map(({ data }) => data.code)).toEqual([0]);
});

it('shows one ad of a type at a time, and can close it after the settings have changed', () => {
  const host = start([template('a', { type: 'interstitial' }), template('b')]);
  behaviour.a = 'skips';
  expect(host.open()[0].type).toBe('video');
  // In slot 5 a skips again, and b is refused because slot 4 is already showing a video.
  expect(host.open('5')[0].code).toBe(0);
  behaviour.a = 'shows';
  expect(host.open('5')[0].type).toBe('interstitial');
  // The new setting has no slots or templates. The close below works only because `initAdv` keeps
  // the busy slot and the object of its ad.
  host.sdk.copManager.serverCop = { t_sdk_adv_setting: '{}' };
  host.sdk.copManager.processCop();
  host.close();
  expect(host.answers.at(-1)!.data).toMatchObject({ code: 1, msg: 'closed' });
});

it('the conditions of templates can count what was shown so far', () => {
  // The condition counts shown videos of any template: it holds at 0, and after the first ad the
  // count is 1, so both later requests go to the other template.
  const host = start([template('once', { exp: 'type_video_sc < 1' }), template('later')]);
  for (let i = 0; i < 3; i++) {
    host.open();
    host.close();
  }
  expect(asked).toEqual(['once', 'later', 'later']);
});

// An empty text sets no condition and holds. An unknown name or broken syntax makes the whole
// condition false, even where the left side of `||` is true, as in 'shown == 3 || nobody'.
it.each([
  ['', true],
  ['2 > 1 && !(3 <= 2)', true],
  ['shown == 3 || nobody', false],
  ['shown == 3 || 0', true],
  ['0 || shown != 3', false],
  ['1 1', false],
  ['(1', false],
  ['globalThis.ran = 1', false],
  ['alert(1)', false],
])('reads "%s" as %s and runs nothing', (text, holds) => {
  // Any key that is looked up has the value 3; `updateExpKeys` makes the name 'shown' known to the
  // reader.
  const manager = new ZVAdvExpManager(() => 3);
  manager.updateExpKeys(['shown']);
  expect(manager.calcExp(text)).toBe(holds);
});
