/*
 * Drives the testers' panel, the dialogs and the ads the way a finger would: start builds a host,
 * nodes are found by the exact text of their label, and taps go to their world position. Results
 * are read from the labels on the canvas, or from callbacks and messages that were recorded. All
 * tests share one running engine, so its canvas is emptied before each of them.
 */
import { beforeEach, expect, it } from 'vitest';
import { EditBox } from '@/engine/editBox';
import { engine } from '@/engine/engine';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { ScrollView } from '@/engine/scrollView';
import { startHost } from '../testHost';
import { CMD } from '../ZVConsts';

usePlatform(new NodePlatform());
engine.start();
beforeEach(() => engine.canvas.removeAllChildren());

const start = (settings = {}) => {
  const host = startHost({ settings });
  const tap = (x: number, y: number) => {
    engine.touches.began(1, { x, y });
    engine.touches.ended(1, { x, y });
  };
  const find = (text: string): Node | undefined => {
    const found: Node[] = [];
    engine.canvas.walk((node) => {
      if (node.getComponent(Label)?.string === text) found.push(node);
    });
    // Takes the match visited last when a text occurs several times; without a match the result is
    // undefined, and tapText throws.
    return found.at(-1);
  };
  return {
    ...host,
    checker: host.sdk.moduleCheckerManager,
    find,
    tapText: (text: string) => {
      const { x, y } = find(text)!.toWorld();
      tap(x, y);
    },
    // An l taps 50 units from the left edge, an r 50 from the right and any other character the
    // middle, all 50 below the top. Time passes after each tap.
    code: (code: string, between = 100) => {
      for (const side of code) {
        tap(side === 'l' ? 50 : side === 'r' ? engine.width - 50 : engine.width / 2, engine.height - 50);
        host.machine.pass(between);
      }
    },
  };
};

it('opens the panel only for its code, which a pause or a touch elsewhere resets', () => {
  const host = start();
  const open = () => Boolean(host.find('小游戏模块调试器'));
  host.code('lrrlrrlr', 2000);
  host.code('lrrl-rrlr');
  expect(open()).toBe(false);
  host.machine.pass(2000);
  host.code('lrrlrrlr');
  expect(open()).toBe(true);
  host.tapText('关闭');
  expect(open()).toBe(false);
});

it('shows what every part of the SDK adds, and updates a setting that is changed there', () => {
  const host = start();
  host.checker.showPanel(host.checker.collectionConfig());
  for (const text of ['COP:', '渠道信息:', 'cConfig:', '广告cd限制:', 'SDK log 开关：(已关闭)']) expect(host.find(text), text).toBeTruthy();
  // The tap goes to a world position, so the switch has to be scrolled into view first.
  engine.canvas.getComponentInChildren(ScrollView)!.scrollToBottom();
  host.tapText('切换状态');
  expect(host.find('SDK log 开关：(已开启)')).toBeTruthy();
  // Flips the flag back, since it lives on ZVLog.console and not in the panel that this test
  // opened.
  host.tapText('切换状态');
});

it('sends the game at once the parameters that a tester has chosen', () => {
  const host = start({ t_sdk_cop_strategy_setting: { generous: { s_gift: 'much' } } });
  host.begin();
  host.checker.showPanel(host.checker.collectionConfig());
  host.tapText('COP策略');
  host.tapText('generous');
  const told = host.answers.find(({ cmd }) => cmd === CMD.CMD_COP_INFO_RESULT);
  expect(JSON.parse(told?.data.copInfo ?? '{}')).toMatchObject({ s_gift: 'much' });
});

it('returns what was typed, and moves other items when a text grows', () => {
  const { checker, find } = start();
  checker.panel.show([
    { type: 'label', name: 'one', text: 'a' },
    { type: 'button', text: 'b' },
    { type: 'inputBox', name: 'input', text: '7' },
  ]);
  expect(checker.getItemText('input')).toBe('7');
  engine.canvas.getComponentInChildren(EditBox)!.type('8');
  // Measured before 300 characters wrap the label into more lines. y grows upwards, so a smaller y
  // means that the button moved down.
  const before = find('b')!.toWorld();
  checker.setItemText('one', 'long '.repeat(60));
  expect([checker.getItemText('input'), find('b')!.toWorld().y < before.y]).toEqual(['8', true]);
});

// With the end mark and the quotes from JSON.stringify these give 243 and 5003 characters, one on
// each side of the 250 at which showConfig changes from a prompt to a picker.
it.each([
  { setting: 'short', length: 240 },
  { setting: 'long', length: 5000 },
])('a $setting setting can be read to its end', ({ length }) => {
  const host = start({ a_text: `${'设'.repeat(length)}龘` });
  host.checker.collectionConfig().find(({ text }) => text === '显示cConfig')!.onClick!();
  // The row is cut after 62 characters, 13 before the value's own text and 49 of it. The end mark
  // is therefore not in the list behind, and only the opened text can match below.
  host.tapText(`[a_text] = ["${'设'.repeat(49)}..`);
  const read: Label[] = [];
  engine.canvas.walk((node) => {
    const label = node.getComponent(Label);
    if (label?.string.includes('龘')) read.push(label);
  });
  expect(read.map(({ lines }) => lines.join('').includes('龘'))).toEqual([true]);
  expect(read[0]!.node.height).toBeLessThanOrEqual(160);
});

it('keeps a prompt open while its callback returns true, and brings it back after a change of scene', () => {
  const host = start();
  let stay = true;
  host.checker.alertPrompt('题', '文', '好的', () => stay);
  host.tapText('好的');
  expect(host.find('文')).toBeTruthy();
  // Destroys the prompt without a button, which makes it schedule its own return.
  engine.canvas.removeAllChildren();
  host.machine.pass(200);
  stay = false;
  host.tapText('好的');
  host.machine.pass(200);
  expect(host.find('文')).toBeUndefined();
});

it('draws one ad of a kind, follows only taps on it, and says who closed it', () => {
  const { checker, tapText } = start();
  const told: unknown[] = [];
  const request = {
    nationData: { title: '钓鱼' },
    onShow: () => told.push('shown'),
    onError: (text: string) => told.push(text),
    onClick: () => told.push('followed'),
    onClose: (byUser: boolean) => told.push(byUser),
  };
  checker.showNationInter(request);
  checker.showNationInter(request);
  // Without a desc the title is written below the ad, outside the picture and the button, so this
  // tap must not count as a click.
  tapText('钓鱼');
  tapText('点击查看');
  checker.closeNationInter();
  checker.showNationBanner(request);
  const { x, y } = engine.canvas.getChildByName('native-banner')!.getChildByName('close')!.toWorld();
  engine.touches.began(1, { x, y });
  engine.touches.ended(1, { x, y });
  expect(told).toEqual(['shown', '已经有 inter 正在展示中', 'followed', false, 'shown', true]);
});

it('lists on the screen what testers have switched on, in that order', () => {
  const { checker, find } = start();
  checker.addDebugInfo('a', '一');
  checker.addDebugInfo('b', '二');
  // A key that is added again gets the new text but keeps its place, so 三 comes before 二.
  checker.addDebugInfo('a', '三');
  expect(find('三\n二')).toBeTruthy();
  checker.removeDebugInfo('a');
  checker.removeDebugInfo('b');
  expect(find('二')).toBeUndefined();
});
