import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type MedalPlace, wayToNext } from '../work/medalTrack';
import type prefab from './vCataclysm2PlayMethodMedalItem.prefab';

const CELL = 76;
const [SEWN_ON, MISSING] = [255, 90];

export class vCataclysm2PlayMethodMedalItem extends view<typeof prefab>() {
  fOnClick: (medalId: number) => void = () => {};
  private medalId = 0;

  @requireResourceLoaded
  fillData(place: MedalPlace): void {
    const { medalId, level, bLast } = place;
    this.medalId = medalId;
    const bHave = game.mgrBag.getItemAmount(medalId) > 0;
    this.labelLevel.string = `Lv.${level}`;
    show(this.spriteIcon, cfg.get_item_template_db(medalId)!.icon);
    this.spriteIcon.material = bHave ? 'normal' : 'grey';
    this.spriteIcon.node.opacity = bHave ? SEWN_ON : MISSING;
    const way = wayToNext(place);
    this.nodeProgressBg.active = !bLast;
    this.nodeProgress.active = way > 0;
    this.nodeProgress.scaleX = way;
    this.nodeProgress.x = (CELL * way) / 2;
  }
  onTouchButtonItem(): void {
    this.fOnClick(this.medalId);
  }
}
