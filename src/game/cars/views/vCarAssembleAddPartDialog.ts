import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { lookLike } from '@/kit/words';
import type { ItemStack } from '@/world/items/ItemStack';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { gradeOf } from '../parts/grades';
import type prefab from './vCarAssembleAddPartDialog.prefab';
import type { vCarAssembleAddPartItem } from './vCarAssembleAddPartItem';

interface Context {
  /** Which of the three titles is shown. */
  bInstall?: boolean;
  bCompound?: boolean;
  bSelectFive?: boolean;
  /** Only parts that the player has. */
  bHave?: boolean;
  partLevel?: number;
  /** Parts chosen before. A part that was chosen twice is listed twice. */
  selectedPartIds?: readonly number[];
  selectCount: number;
  curCar?: ItemStack | null;
  fOnClick(partIds: number[]): void;
}
const [NOT_YET, ENOUGH] = [0x853131, 0x105b1c] as const;

/** Lets the player choose one car part, or several. */
export class vCarAssembleAddPartDialog extends dialog<typeof prefab, Context>() {
  private readonly selectPart = new Map<number, number>();
  private curSelectPartId = 0;

  override onResourceLoaded(): void {
    const { bInstall = false, bCompound = false, bSelectFive = false, bHave = false, partLevel, selectedPartIds = [], selectCount } = this.context;
    this.nodeTitleInstall.active = bInstall;
    this.nodeTitleCompound.active = bCompound;
    this.nodeTitleSelectFive.active = bSelectFive;
    this.nodeAmount.active = selectCount > 1;
    for (const id of selectedPartIds) this.selectPart.set(id, (this.selectPart.get(id) ?? 0) + 1);
    this.nodeList.setCells<number, vCarAssembleAddPartItem>('vCarAssembleAddPartItem', (cell, partId) => {
      cell.context.fOnClick = (chosen) => this.choose(chosen);
      cell.fillData(partId, this.curSelectPartId, this.selectPart);
    });
    const { mgrCarModification } = game;
    const parts = partLevel ? mgrCarModification.getAllPart(bHave, partLevel) : mgrCarModification.getAllPartBySort(bHave);
    this.nodeList.setDatas(parts);
    this.nodeNoPart.active = parts.length === 0;
    this.refresh();
  }
  private get total(): number {
    return [...this.selectPart.values()].reduce((sum, count) => sum + count, 0);
  }

  /** The parts that the player has chosen so far. */
  private get answer(): number[] {
    if (this.context.selectCount === 1) return [this.curSelectPartId].filter(Boolean);
    return [...this.selectPart].sort(([a], [b]) => a - b).flatMap(([id, count]) => Array<number>(count).fill(id));
  }

  private choose(partId: number): void {
    this.curSelectPartId = partId;
    this.refresh();
  }
  private refresh(): void {
    const part = cfg.get_car_part_db(this.curSelectPartId);
    this.nodeInfo.active = part !== undefined;
    this.nodeHint.active = part === undefined;
    this.nodeList.refreshActiveCells();
    this.labelSelectNum.string = String(this.selectPart.get(this.curSelectPartId) ?? 0);
    this.labelSelectedAmount.string = String(this.total);
    this.labelSelectedAmount.node.color = this.total < this.context.selectCount ? NOT_YET : ENOUGH;
    this.labelCanSelectAmount.string = String(this.context.selectCount);
    this.labelCanSelectAmount.node.color = color.ink;
    lookLike(this.buttonUse, this.answer.length > 0 ? 'main' : 'off');
    if (!part) return;
    const { says, ink } = gradeOf(part);
    this.labelPartName.string = part.name;
    this.labelQuality.string = says;
    this.labelQuality.node.color = ink;
    this.labelEff.string = part.desc;
    this.nodeNotEff.active = part.canUseCars.length > 0 && !game.mgrCarModification.isPartEff(this.context.curCar ?? null, part.id);
  }

  onTouchButtonRight(): void {
    const { curSelectPartId: partId, selectPart } = this;
    const count = selectPart.get(partId) ?? 0;
    if (!partId) game.mgrTip.showMsgTip('请先选择要添加的部件！');
    else if (this.total >= this.context.selectCount) game.mgrTip.showMsgTip('已达最大选择数量！');
    else if (count >= game.mgrBag.getItemAmount(partId)) game.mgrTip.showMsgTip('已选择该配件的最大数量！');
    else selectPart.set(partId, count + 1);
    this.refresh();
  }
  onTouchButtonLeft(): void {
    const { curSelectPartId: partId, selectPart } = this;
    if (!partId) game.mgrTip.showMsgTip('请先选择要添加的部件！');
    else selectPart.set(partId, Math.max(0, (selectPart.get(partId) ?? 0) - 1));
    this.refresh();
  }
  onTouchButtonUse(): void {
    if (this.bClosing) return;
    const { answer, context } = this;
    if (answer.length === 0) {
      game.mgrTip.showMsgTip('至少选择一个道具哦');
      return;
    }
    this.closeDialog();
    context.fOnClick(answer);
  }
}
