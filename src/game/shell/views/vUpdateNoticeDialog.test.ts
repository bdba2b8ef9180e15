import { beforeEach, expect, it, vi } from 'vitest';
import { SCROLL, type ScrollView } from '@/engine/scrollView';
import { gameInPieces } from '@/headless';
import type { UpdateNoticeRow } from '../rows';
import type { vHubScene } from './vHubScene';
import type { vUpdateNoticeDialog } from './vUpdateNoticeDialog';

const { game, cfg, engine, assets, ASSET, Label } = gameInPieces();
for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
engine.start();
game.mgrDirector.openRoots();
for (const view of ['dialog/vUpdateNoticeDialog', 'scene/vHubScene', 'node/vMark']) await assets.fetch(`view/${view}`, ASSET.prefab);
beforeEach(() => game.mgrDirector.closeAllViews());

const row = (noticeId: number, texts: Partial<UpdateNoticeRow> = {}) => ({ noticeId, year: 2026, month: 1, day: noticeId, ...texts });
function open(rows: object[]): vUpdateNoticeDialog {
  cfg.setAllDbs({ update_notice_db: Object.fromEntries(rows.map((each, i) => [i + 1, each])) });
  game.mgrUpdateNotice.onLoad();
  return game.mgrDirector.openDialog('vUpdateNoticeDialog') as unknown as vUpdateNoticeDialog;
}
const lines = (list: ScrollView) => list.content.children.map((node) => node.getComponentInChildren(Label)!.string);
const dashes = '-'.repeat(28);

it('a notice lists each kind of change under its heading', () => {
  const dialog = open([row(1), row(2, { update: '新店', bug: '门' }), row(2, { update: '新路', optimize: '更快' })]);
  expect(lines(dialog.listCurrent)).toEqual([`${dashes}最近更新${dashes}`, '[内容更新]', '新店', '新路', '更快', '[bug修复]', '门']);
});

it('older notices are loaded by pulling the list, newest first, until there are no more', () => {
  const dialog = open(Array.from({ length: 10 }, (_, i) => row(i + 1)));
  const days = () => lines(dialog.listHistory).map((line) => Number(line.replaceAll(dashes, '').split('-')[2]));
  expect(days()).toEqual([]);
  dialog.tabsPages.choose(2);
  expect(days()).toEqual([9, 8]);
  const pull = () => dialog.listHistory.node.emit(SCROLL.pastEnd);
  pull();
  expect(days()).toEqual([9, 8, 7, 6, 5, 4, 3]);
  pull();
  pull();
  expect(days()).toEqual([9, 8, 7, 6, 5, 4, 3, 2, 1]);
});

it('the news of a version are marked only until the player has opened them', () => {
  const button = () => (game.mgrDirector.enterScene('vHubScene') as unknown as vHubScene).buttonUpdateNotice;
  const first = button();
  expect(game.mgrTip.getBadge(first.node)).toBeDefined();
  const { x, y, width, height } = first.node.worldBounds;
  game.mgrDirector.closeAllViews();
  engine.touches.began(1, { x: x + width / 2, y: y + height / 2 });
  engine.touches.ended(1, { x: x + width / 2, y: y + height / 2 });
  expect(game.mgrTip.getBadge(first.node)).toBeUndefined();
  expect(game.mgrTip.getBadge(button().node)).toBeUndefined();
});
