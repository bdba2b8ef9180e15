/*
 * Reads the marker nodes of the board back into text and writes them to the console, one block for
 * each kind of marker and one line for each stone. All of it happens once, while the dialog loads.
 */
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGambleStoneAllRawStonePrefab.prefab';

const spot = ({ x, y }: Node): number[] => [Math.round(x), Math.round(y)];
/**
 * Commas separate the values of a marker and semicolons the markers, so (3, -4) and (10, 8) become
 * `3,-4;10,8`.
 */
const spots = (node: Node, each: (marker: Node) => (number | string)[]): string => node.children.map((marker) => each(marker).join()).join(';');

/** For testers: prints where the markers of all stones lie, in the format of the columns of their table. */
export class vGambleStoneAllRawStonePrefab extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    game.mgrTip.showMsgTip('输出开始');
    // Keeps the order of the stones on the board, so the same line number means the same stone in
    // each block.
    const at = (path: string): Node[] => this.nodeStones.children.map((stone) => stone.getChildByPath(path)!);
    const groups = {
      '裂缝：': at('rock/crack').map((crack) => spot(crack).join(';')),
      瑕疵: at('rock/blemish').map((blemish) => spots(blemish, spot)),
      玉点: at('rock/jadeDot').map((dots) => spots(dots, spot)),
      翡翠裂痕: at('notch/crack').map((cracks) => spots(cracks, (crack) => [crack.name, ...spot(crack), crack.scaleX])),
    };
    for (const [heading, lines] of Object.entries(groups)) console.log(`${heading}\n${lines.join('\n')}`);
    game.mgrTip.showMsgTip('输出完了');
  }
}
