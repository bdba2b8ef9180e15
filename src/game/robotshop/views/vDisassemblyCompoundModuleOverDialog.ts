import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDisassemblyCompoundModuleOverDialog.prefab';

const FIGURES = '零一两三四五六七八九十';

/** Shows the module that was put together, or after a failure the wisdom that is left of it. */
export class vDisassemblyCompoundModuleOverDialog extends dialog<typeof prefab, { itemId: number; amount: number }>() {
  override onResourceLoaded(): void {
    const { itemId, amount } = this.context;
    const module = cfg.get_vehicle_module_db(itemId);
    const { name, icon, desc } = cfg.get_item_template_db(itemId)!;
    this.labelTitle.string = module ? '做好了' : '散架了';
    this.nodeLight.active = module !== undefined;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = module ? name : `吃一堑，长${FIGURES[amount] ?? amount}智`;
    this.labelDesc.string = module ? (desc ?? '') : '零件回不来了，道理留下了。小光的店里能拿它换东西。';
    this.keeper.say(module ? '哔哔--它看着你。' : '哔……（它说，我也常这样）', module ? 'happy' : 'sad');
    this.nodeThing.scale = 0.1;
    tween(this.nodeThing).to(0.4, { scale: 1 }, ease.backOut).start();
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
