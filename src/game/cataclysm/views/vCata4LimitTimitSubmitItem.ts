import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vCata4LimitTimitSubmitItem.prefab';

export class vCata4LimitTimitSubmitItem extends view<typeof prefab>() {
  fOnClick: (submitId: number) => void = () => {};
  private submitId = 0;

  @requireResourceLoaded
  fillData(submitId: number): void {
    this.submitId = submitId;
    const { needItem, value, name } = cfg.get_influence_limit_time_submit_db(submitId)!;
    const [itemId, amount] = needItem;
    const held = Math.floor(game.mgrBag.getItemAmount(itemId));
    const bDone = game.mgrCataclysm2.isLimitTimeSubmited(submitId);
    show(this.spriteIcon, cfg.get_item_template_db(itemId)!.icon);
    this.labelName.string = name;
    this.labelValue.string = `+${value}`;
    this.labelHave.string = bDone ? '' : String(held);
    this.labelHave.node.color = held < amount ? color.tomato : color.leafDark;
    this.labelNeed.string = bDone ? `x${amount}` : `/${amount}`;
    this.buttonSubmit.node.active = !bDone;
    lookLike(this.buttonSubmit, held < amount ? 'off' : 'ok');
    this.nodeDone.active = bDone;
  }
  onTouchButtonSubmit(): void {
    this.fOnClick(this.submitId);
  }
}
