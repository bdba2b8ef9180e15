/*
 * Lays out the editor's screen: a backdrop, an empty spot for the map, a row of buttons, a hint
 * and a spot for the panel. The scene class reaches these parts by name, as with `nodeStage` and
 * `onTouchButtonSave`, so names must change together.
 */
import { color } from '@/kit/style';
import { area, blueButton, dangerButton, flat, mainButton, plainButton, row, say, spot } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  flat(color.leaf, { width: 2560, height: 1160, opacity: 90 }),
  spot('nodeStage', { x: 0, y: 0 }),
  row(
    [
      mainButton('buttonSave', '保存', { width: 90 }),
      blueButton('buttonCopy', '复制', { width: 90 }),
      dangerButton('buttonRemove', '删除', { width: 90 }),
      plainButton('buttonImport', '还原', { width: 90 }),
      plainButton('buttonPicture', '截图', { width: 90 }),
      plainButton('buttonWays', '地面', { width: 90 }),
    ],
    { x: -190, y: -256, anchor: 'LLB' },
  ),
  say('拖动地图，滚轮缩放；点一个东西，再拖动它', 'note', { x: 0, y: 272, color: color.white, outline: { color: color.ink, width: 3 } }),
  spot('nodePanelPlace', { x: 330, y: 30, anchor: 'LR' }),
]);
