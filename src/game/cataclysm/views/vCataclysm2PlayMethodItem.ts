import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCataclysm2PlayMethodItem.prefab';

export class vCataclysm2PlayMethodItem extends view<typeof prefab>() {
  fOnClick: (playMethodId: number) => void = () => {};
  private playMethodId = 0;

  @requireResourceLoaded
  fillData(playMethodId: number, selectedId: number): void {
    this.playMethodId = playMethodId;
    const { name, icon, unlockCondition } = cfg.get_play_method_db(playMethodId)!;
    const { mgrCataclysm2 } = game;
    this.labelName.string = name;
    if (icon) show(this.spriteIcon, icon);
    this.labelLevel.string = `Lv.${mgrCataclysm2.getPlayMethodLevel(playMethodId)}`;
    this.nodeActive.active = playMethodId === selectedId;
    this.nodeLock.active = !Condition.holds(unlockCondition, `play_method_db ${playMethodId}`);
    const bTop = mgrCataclysm2.isPlayMethodLevelMax(playMethodId);
    const [exp, need] = [mgrCataclysm2.getPlayMethodExp(playMethodId), mgrCataclysm2.getPlayMethodCurNeedExp(playMethodId)];
    this.nodeMaxLevel.active = bTop;
    this.progressBarExp.node.active = !bTop;
    this.labelExp.string = bTop ? '' : `${Math.floor(exp)}/${need}`;
    if (!bTop) this.progressBarExp.progress = exp / need;
  }
  onTouchButtonItem(): void {
    this.fOnClick(this.playMethodId);
  }
}
