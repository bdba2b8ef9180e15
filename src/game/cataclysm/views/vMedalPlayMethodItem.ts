import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMedalPlayMethodItem.prefab';

const [HAVE, MISSING] = [255, 90];

export class vMedalPlayMethodItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(playMethodId: number): void {
    const { name, icon } = cfg.get_play_method_db(playMethodId)!;
    show(this.spriteIcon, icon);
    this.labelName.string = name;
    this.labelLevel.string = `Lv.${game.mgrCataclysm2.getPlayMethodLevel(playMethodId)}`;
    const medals = game.mgrCataclysm2.getMedalIds(playMethodId);
    for (const n of [1, 2, 3, 4] as const) {
      const [sprite, medalId = 0] = [this[`spriteMedal${n}`], medals[n - 1]];
      const bHave = game.mgrBag.getItemAmount(medalId) > 0;
      sprite.node.active = medalId > 0;
      if (medalId > 0) show(sprite, cfg.get_item_template_db(medalId)!.icon);
      sprite.material = bHave ? 'normal' : 'grey';
      sprite.node.opacity = bHave ? HAVE : MISSING;
    }
  }
}
