import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it.each([
  { width: 740, height: 360, bLarger: true },
  { width: 740, height: 304, bLarger: true },
  { width: 1280, height: 720, bLarger: false },
])('a window is larger on a small screen, and stays on it with any text: $width × $height', async ({ width, height, bLarger }) => {
  const play = await newGame({ slot: 1, day: 1 });
  play.resize(width, height);
  const lines = (length: number, line: string) => Array.from({ length }, () => line).join('\n');
  for (const content of ['走吗？', lines(9, '路上有水，鞋会湿，饭会凉，人会晚。'), lines(15, '羊还在外面。')]) {
    play.game.mgrTip.alertPrompt2('提示', content, '取消', '确定', null, null);
    await play.step(1);
    const { nodePanel, nodeTitlePlate } = play.view('vPromptDialog');
    if (content.length < 9) expect(nodePanel.scale > 1).toBe(bLarger);
    const title = nodeTitlePlate.worldBounds;
    expect([nodePanel.worldBounds.y >= 0, title.y + title.height <= 576]).toEqual([true, true]);
    play.closeAll();
    await play.step(0.5);
  }
});

it('a window that is too high for a phone is made smaller, and grows again with less text', async () => {
  const play = await newGame({ slot: 1, day: 1 });
  play.resize(740, 304);
  await play.open('vPurseDialog');
  const { nodePanel, nodeTitlePlate, labelSources } = play.view('vPurseDialog');
  const scales: number[] = [];
  for (const lines of [24, 3]) {
    labelSources.string = Array.from({ length: lines }, () => '搬砖').join('\n');
    await play.step(0.5);
    const [plate, panel] = [nodeTitlePlate.worldBounds, nodePanel.worldBounds];
    expect([plate.y + plate.height <= 577, panel.y >= 0]).toEqual([true, true]);
    scales.push(nodePanel.scale);
  }
  expect([scales[0]! < 1, scales[1]! >= 1]).toEqual([true, true]);
});
