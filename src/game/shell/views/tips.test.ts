import { beforeEach, expect, it, vi } from 'vitest';
import { gameInPieces } from '@/headless';
import type { vGotItemDialog } from './vGotItemDialog';
import type { vMsgTip } from './vMsgTip';
import type { vPromptDialog } from './vPromptDialog';

const { machine, game, engine, assets, ASSET, Node, DialogBase } = gameInPieces();
vi.spyOn(console, 'warn').mockImplementation(() => {});
engine.start();
game.mgrDirector.openRoots();
// Loaded in advance, so that a dialog is complete as soon as it opens.
for (const name of ['vPromptDialog', 'vGotItemDialog']) await assets.fetch(`view/dialog/${name}`, ASSET.prefab);
await assets.fetch('view/node/vMsgTip', ASSET.prefab);

const tap = (node: InstanceType<typeof Node>) => {
  const { x, y, width, height } = node.worldBounds;
  const at = { x: x + width / 2, y: y + height / 2 };
  engine.touches.began(1, at);
  engine.touches.ended(1, at);
};
const live = (seconds: number) => {
  for (let i = 0; i < seconds * 30; i++) engine.frame(1 / 30);
};
beforeEach(() => {
  game.mgrDirector.closeAllViews();
  // Waits until taps of the previous test can't have an effect any more.
  live(2.1);
});

it('a question has two buttons or one', () => {
  const said: string[] = [];
  const ask = (...buttons: string[]) => {
    const [left = '', right = ''] = buttons;
    const prompt =
      buttons.length === 2
        ? game.mgrTip.alertPrompt2('提示', '?', left, right, null, () => said.push(right))
        : game.mgrTip.alertPrompt('提示', '?', left, () => said.push(left));
    live(0.3);
    return prompt as unknown as vPromptDialog;
  };
  tap(ask('否', '是').button2.node);
  tap(ask('否', '是').button1.node);
  const one = ask('知道了');
  expect([one.button1.node.active, one.labelBtn2.string]).toEqual([false, '知道了']);
  tap(one.button2.node);
  expect([said, DialogBase.isDialogExist()]).toEqual([['是', '知道了'], false]);
});

it('a question about a loss highlights the answer that keeps everything', () => {
  const lost = vi.fn();
  const ask = game.mgrTip.alertLoss('提示', '?', '再想想', '领取', lost) as unknown as vPromptDialog;
  live(0.3);
  const inks = ({ labelBtn1, labelBtn2 }: vPromptDialog) => [labelBtn1.node.color, labelBtn2.node.color];
  const usual = game.mgrTip.alertPrompt2('提示', '?', '取消', '确定') as unknown as vPromptDialog;
  live(0.3);
  expect(inks(ask)).toEqual(inks(usual).toReversed());
  usual.closeDialog(true);
  tap(ask.button2.node);
  expect(lost).toHaveBeenCalledOnce();
});

it('the answer to a question can open the next one', () => {
  game.mgrTip.alertPrompt('一', '?', '好', () => game.mgrTip.alertPrompt('二', '?', '好', undefined, 'left'));
  live(0.3);
  const first = DialogBase.CUR_VIEWS.vPromptDialog as unknown as vPromptDialog;
  tap(first.button2.node);
  const second = DialogBase.CUR_VIEWS.vPromptDialog as unknown as vPromptDialog;
  expect({ valid: first.isValid, title: second.labelTitle.string, align: second.labelContent.align }).toEqual({
    valid: false,
    title: '二',
    align: 'left',
  });
});

it('an item that came into the bag is shown until the player closes it', () => {
  const seen = vi.fn();
  game.mgrTip.addGotItemTip(2, 50, undefined, { fOnDialogClose: seen });
  live(0.3);
  const dialog = DialogBase.CUR_VIEWS.vGotItemDialog as unknown as vGotItemDialog;
  expect([dialog.labelAmount.string, seen.mock.calls.length]).toEqual(['×50', 0]);
  tap(dialog.buttonSure.node);
  live(0.3);
  expect(seen).toHaveBeenCalledTimes(1);
});

it('items that come together are shown in one dialog', () => {
  game.mgrTip.addGotItemTip(2, 50);
  game.mgrTip.addGotItemTip(2, 30);
  live(0.3);
  game.mgrTip.addGotItemsTip([{ itemId: 1, amount: 4 }]);
  live(0.3);
  const open = DialogBase.opened.filter(({ _viewName }) => _viewName === 'vGotItemDialog') as unknown as vGotItemDialog[];
  expect(open).toHaveLength(1);
  expect(open[0]!.nodeList.getDatas()).toEqual([
    { itemId: 2, amount: 80 },
    { itemId: 1, amount: 4 },
  ]);
  // Waits, because taps that may still be meant for the dialog before have no effect.
  live(2);
  tap(open[0]!.buttonSure.node);
  live(0.3);
  expect(DialogBase.hasDialogExists()).toBe(false);
});

it('a tip makes way for the title of a dialog that opens', () => {
  machine.pass(3000);
  game.mgrTip.showMsgTip('今天的面特别长，请慢慢吃');
  live(0.3);
  const tip = game.mgrTip.getTipRootNode().children.at(-1)!;
  const before = tip.y;
  const long = Array.from({ length: 8 }, () => '一行').join('\n');
  const { labelTitle } = game.mgrTip.alertPrompt('面', long, '好') as unknown as vPromptDialog;
  live(0.3);
  machine.pass(300);
  const title = labelTitle.node.worldBounds.y - engine.height / 2;
  expect([Math.abs(title - before) < 40, tip.y - title > 40]).toEqual([true, true]);
});

it('a tip makes way again when a dialog that was still growing has its full size', () => {
  const { nodeTitlePlate } = game.mgrTip.alertPrompt('面', '一行', '好') as unknown as vPromptDialog;
  live(0.6);
  machine.pass(3000);
  game.mgrTip.showMsgTip('肉包+1');
  live(0.3);
  const tip = game.mgrTip.getTipRootNode().children.at(-1)!;
  const far = () => tip.worldBounds.y - nodeTitlePlate.worldBounds.y - nodeTitlePlate.height / 2;
  game.mgrTip.makeRoom();
  nodeTitlePlate.y += far();
  const before = Math.abs(far());
  live(0.3);
  machine.pass(300);
  expect([before < 1, Math.abs(far()) > 40]).toEqual([true, true]);
});

it('a tip moves to where the dialog that opens wants its tips', () => {
  machine.pass(3000);
  game.mgrTip.showMsgTip('自动存档成功');
  live(0.3);
  const tip = game.mgrTip.getTipRootNode().children.at(-1)!;
  Object.assign(game.mgrTip.alertPrompt('黄历', '宜搬砖', '好'), { tipsAt: 254 });
  live(0.3);
  machine.pass(300);
  expect(tip.y).toBe(254);
});

it("a long tip doesn't cover a title on the left, and a short one hangs beside it", () => {
  const long = Array.from({ length: 8 }, () => '一行').join('\n');
  const { nodeTitlePlate } = game.mgrTip.alertPrompt('面', long, '好') as unknown as vPromptDialog;
  live(0.3);
  nodeTitlePlate.x -= 220;
  const title = nodeTitlePlate.worldBounds;
  const covers = ['等会儿', '带场记板的都白拿，有时先放一段片子。一天就几次，中间得歇歇。'].map((says) => {
    machine.pass(3000);
    game.mgrTip.getTipRootNode().removeAllChildren();
    game.mgrTip.showMsgTip(says);
    live(0.3);
    const { x, y, width, height } = (game.mgrTip.getTipRootNode().children[0] as vMsgTip).labelText.node.worldBounds;
    return [x < title.x + title.width && x + width > title.x, y < title.y + title.height && y + height > title.y];
  });
  expect(covers).toEqual([
    [false, true],
    [true, false],
  ]);
});

it("a tip waits until the player has closed a neighbour's thanks, whichever came first", () => {
  const thank = () =>
    game.mgrTip.showThanks({ name: '汤婶', who: 'NPCTang', face: 'happy', says: '这锅汤，你也有一勺。' }, [{ itemId: 2, amount: 20 }]);
  const told = () => game.mgrTip.showMsgTip('膏药+1');
  const hanging = () => game.mgrTip.getTipRootNode().children.map((tip) => (tip as vMsgTip).text);
  for (const [first, second] of [
    [thank, told],
    [told, thank],
  ] as const) {
    machine.pass(5000);
    game.mgrTip.getTipRootNode().removeAllChildren();
    game.mgrDirector.closeAllViews();
    for (const one of [first, second]) {
      one();
      live(0.3);
      machine.pass(300);
    }
    machine.pass(2000);
    const beside = hanging();
    DialogBase.opened.at(-1)!.closeDialog(true);
    machine.pass(2000);
    expect([beside, hanging()]).toEqual([[], ['膏药+1']]);
  }
});

it("a tip in a shop comes again after a reward was closed, and a refusal doesn't", () => {
  const hanging = () => game.mgrTip.getTipRootNode().children.map((tip) => (tip as vMsgTip).text);
  machine.pass(5000);
  game.mgrTip.getTipRootNode().removeAllChildren();
  game.mgrTip.alertPrompt('小店', '?', '好');
  live(0.3);
  game.mgrTip.showMsgTip('这回白送');
  game.mgrTip.refuse('余额不足!');
  live(0.3);
  game.mgrTip.addGotItemTip(2, 50);
  live(0.3);
  const beside = hanging();
  DialogBase.opened.at(-1)!.closeDialog(true);
  machine.pass(2000);
  expect([beside, hanging(), DialogBase.opened.length]).toEqual([[], ['这回白送'], 1]);
});

it('a tip that is told in passing waits for the end of a scene, and others are dropped', () => {
  const hanging = () => game.mgrTip.getTipRootNode().children.map((tip) => (tip as vMsgTip).text);
  machine.pass(5000);
  game.mgrTip.getTipRootNode().removeAllChildren();
  let bPerforming = true;
  game.mgrPerform = { isPerforming: () => bPerforming } as typeof game.mgrPerform;
  game.mgrTip.tellInPassing('柴叔加进了街坊聊');
  game.mgrTip.showMsgTip('余额不足!');
  machine.pass(2000);
  const during = hanging();
  bPerforming = false;
  machine.pass(2000);
  expect([during, hanging()]).toEqual([[], ['柴叔加进了街坊聊']]);
});

it('a long tip breaks into lines before it reaches the task card, and a newer one hangs below it', () => {
  machine.pass(3000);
  game.mgrTip.getTipRootNode().removeAllChildren();
  game.mgrTip.showMsgTip('地上有碎砖，捡了留着，以后建材厂收。捡一次费点力：饱腹-3，健康-2');
  live(0.3);
  machine.pass(1500);
  game.mgrTip.showMsgTip('早');
  live(0.3);
  const [long, short] = game.mgrTip.getTipRootNode().children.map((tip) => (tip as vMsgTip).labelText.node.worldBounds);
  const CARD = 222;
  expect(long!.x - 26).toBeGreaterThan(engine.width / 2 - CARD);
  expect(long!.height).toBeGreaterThan(1.5 * short!.height);
  const GROUNDS = 2 * 12;
  expect(long!.y - short!.y - short!.height, 'also where one is higher than the other').toBeGreaterThan(GROUNDS);
});

it('of several refusals only the last stays, and a screen with room for one tip shows the newest', () => {
  const hanging = () => game.mgrTip.getTipRootNode().children.map((tip) => (tip as vMsgTip).text);
  machine.pass(3000);
  game.mgrTip.getTipRootNode().removeAllChildren();
  game.mgrTip.showMsgTip('膏药+1');
  for (const why of ['没位置咯', '余额不足!']) game.mgrTip.refuse(why);
  live(0.3);
  const inTown = hanging();
  Object.assign(game.mgrTip.alertPrompt('摊子', '?', '好'), { tipsAt: -8 });
  machine.pass(2000);
  game.mgrTip.showMsgTip('快十点了！');
  live(0.3);
  expect([inTown, hanging()]).toEqual([['膏药+1', '余额不足!'], ['快十点了！']]);
});
